using Raylib_cs;

namespace Oravine.Engine;

/// <summary>What the graphics card holds of a mesh. Needs the window's thread.</summary>
public sealed unsafe class CardMesh : IDisposable
{
    private readonly int window = CardTexture.Window;
    private readonly uint arrays;
    private readonly uint corners;
    private readonly uint triangles;
    private readonly int count;

    private CardMesh(Mesh mesh)
    {
        count = mesh.Triangles.Length;
        arrays = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(arrays);
        fixed (Corner* data = mesh.Corners)
            corners = Rlgl.LoadVertexBuffer(data, mesh.Corners.Length * sizeof(Corner), false);

        // The places at which shaders expect position, part of the texture and normal.
        Feed(0, 3, 0);
        Feed(1, 2, 6);
        Feed(2, 3, 3);
        fixed (ushort* data = mesh.Triangles)
            triangles = Rlgl.LoadVertexBufferElement(data, count * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public static CardMesh Of(Mesh mesh)
    {
        if (mesh.OnCard is CardMesh card && card.window == CardTexture.Window) return card;
        card = new CardMesh(mesh);
        mesh.OnCard = card;
        return card;
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(arrays);
        Rlgl.DrawVertexArrayElements(0, count, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        if (window != CardTexture.Window || !GameWindow.IsHere) return;
        Rlgl.UnloadVertexArray(arrays);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(triangles);
    }

    private static void Feed(uint place, int numbers, int after)
    {
        Rlgl.SetVertexAttribute(place, numbers, Rlgl.FLOAT, false, sizeof(Corner), after * sizeof(float));
        Rlgl.EnableVertexAttribute(place);
    }
}
