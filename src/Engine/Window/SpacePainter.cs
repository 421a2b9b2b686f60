using System.Numerics;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Draws what the cameras see, camera by camera, from far to near.</summary>
internal sealed class SpacePainter(Stage stage, CardShaders shaders)
{
    private readonly List<Camera> cameras = [];
    private readonly List<Scenery> things = [];
    private long version = -1;
    private int places;

    /// <summary>A drawing would show something else than the last one.</summary>
    public bool LooksNew()
    {
        if (version != stage.TreeVersion || places != Places()) return true;
        foreach (var camera in cameras)
        {
            var view = camera.Look();
            foreach (var thing in things)
                if (camera.Shows(thing.Node) && thing.LooksNewGuarded(view)) return true;
        }

        return false;
    }

    /// <param name="isPhoto">What spares slow cards otherwise takes its time for it.</param>
    public void Draw(bool isPhoto)
    {
        Refresh();
        places = Places();
        foreach (var camera in cameras)
        {
            var view = camera.Look();
            (view.Shaders, view.IsPhoto) = (shaders, isPhoto);
            Sort(camera);
            Open(camera, view);
            for (var i = FirstSeen(camera, view); i < things.Count; i++)
            {
                if (!camera.Shows(things[i].Node)) continue;

                // The one before may have left others.
                Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
                Rlgl.SetTexture(Rlgl.GetTextureIdDefault());
                things[i].DrawGuarded(view);
            }

            Close();
        }
    }

    private int FirstSeen(Camera camera, View view)
    {
        for (var i = things.Count - 1; i > 0; i--)
            if (camera.Shows(things[i].Node) && things[i].HidesAllBehind(view)) return i;
        return 0;
    }

    /// <summary>Changes when a camera moves.</summary>
    private int Places()
    {
        var all = new HashCode();
        foreach (var camera in cameras) all.Add(camera.Look().State);
        return all.ToHashCode();
    }

    private void Refresh()
    {
        if (version == stage.TreeVersion) return;
        version = stage.TreeVersion;
        cameras.Clear();
        cameras.AddRange(stage.All<Camera>().Where(c => c.IsEnabled).OrderBy(c => c.Order));
        things.Clear();
        things.AddRange(stage.All<Scenery>().Where(s => s.IsEnabled));
    }

    /// <summary>Keeps the order of equals, and costs nothing when it still holds.</summary>
    private void Sort(Camera camera)
    {
        var pose = camera.Node.Pose;
        var (eye, ahead) = (pose.InWorld, Vector3.Transform(Vector3.UnitZ, pose.TurnInWorld));
        foreach (var thing in things) thing.Depth = Vector3.Dot(thing.Node.Pose.InWorld - eye, ahead);
        for (var i = 1; i < things.Count; i++)
        {
            var thing = things[i];
            var at = i;
            for (; at > 0 && things[at - 1].Depth < thing.Depth; at--) things[at] = things[at - 1];
            things[at] = thing;
        }
    }

    private static void Open(Camera camera, View view)
    {
        if (camera.Part == new Rect(0, 0, 1, 1)) return;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)view.Pixels.X, (int)view.Pixels.Y, (int)view.Pixels.Width, (int)view.Pixels.Height);
    }

    private static void Close()
    {
        Raylib.EndBlendMode();
        Rlgl.DisableScissorTest();
    }
}
