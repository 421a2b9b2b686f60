using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Four camps side by side. The first tap brings one into the light, its button asks.</summary>
public sealed class CampSelection : FleetPanel
{
    private const float Left = 88.5f, Step = 157.5f, Width = 148.5f, Height = SarShipScene.Foot - SarShipScene.Top;
    private const float GuideWidth = 218, GuideHeight = 467, GuideTop = 47, SignSize = 20, Margin = 8;
    private const float NameTop = 228, NameHeight = 38, ButtonTop = 273, ButtonHeight = 32;

    private static readonly Lettering Name = new("Montserrat-Light", 13.5f);

    private static readonly Drawing Depth = new("CampDepth", (canvas, size) =>
    {
        var night = new SKColor(2, 5, 11);
        using var fall = SKShader.CreateLinearGradient(default, new SKPoint(0, size.Y),
            [night.WithAlpha(0), night.WithAlpha(0), night.WithAlpha(235), night], [0, 0.52f, 0.8f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fall };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    private readonly List<(Image Shade, TRButton Choose, Node Frame)> cards = [];

    protected override GlobePlace Place => GlobePlace.Horizon;

    protected override void Build()
    {
        Scene.SetTitle(LMLocalization.Language.Upper(StringForKey("Choose the Camp")), Left + (3 * Step + Width) / 2, 460);
        foreach (var camp in FleetCampRules.All) AddCard(camp, Left + cards.Count * Step);
        Light(0);
    }

    /// <summary>Three living worlds and a dead one; the last lies in its night.</summary>
    internal static SkyScene SkyOf(FleetCamp camp, Vector2 globe, float radius) => new()
    {
        World = camp == FleetCamp.UNSA ? "Earth" : "Mars",
        Levels = camp is FleetCamp.Gaians or FleetCamp.Horizon ? WorldPreset.Of("Mars")?.AtPercentOfIdeal(1) : null,
        Sun = camp == FleetCamp.Horizon ? GlobeLook.SunFrom(-135, 30) : GlobeLook.SunFrom(-30, 55),
        Latitude = -35, Longitude = camp == FleetCamp.UNSA ? -60 : -20, Globe = globe, Radius = radius,
    };

    private void AddCard(FleetCampRule camp, float x)
    {
        var number = cards.Count;
        var card = UIKit.AddIconButton(x, SarShipScene.Top, Width, Height, Node);
        card.Node.Name = $"{camp.Camp}";
        card.Node.Add<Clip>();
        card.Clicked += () => Light(number);
        var night = UIKit.AddImage(0, 0, Width, Height, card.Node);
        night.Colour = Tint.Hex(0x03060D);
        AddSky(0, 0, Width, Height, card.Node).Show(SkyOf(camp.Camp, new Vector2(Width / 2 / Height, 0.62f), 0.6f));

        var guide = UIKit.AddImage((Width - GuideWidth) / 2, GuideTop, GuideWidth, GuideHeight, card.Node);
        guide.PictureName = $"FactionCharacter_{(int)camp.Faction}";
        var depth = UIKit.AddImage(0, 0, Width, Height, card.Node);
        (depth.Drawing, depth.KeepsAspect) = (Depth, false);
        var sign = UIKit.AddImage(11, 11, SignSize, SignSize, card.Node);
        (sign.PictureName, sign.Shadow) = ($"Faction_{(int)camp.Faction}", new Shadow(Tint.Black.WithAlpha(0.7f), Blur: 2));

        var name = AddWords(StringForKey(camp.Faction.Rule()!.Name), Margin, NameTop, Width - 2 * Margin, NameHeight, Name, card.Node, Align.Centre);
        name.Colour = Tint.White;
        var shade = UIKit.AddImage(0, 0, Width, Height, card.Node);
        shade.Colour = Tint.Black.WithAlpha(0.5f);
        foreach (var part in new[] { night, guide, depth, sign, shade }) part.TakesTouches = false;

        var choose = UIKit.AddLMButton(Margin, ButtonTop, Width - 2 * Margin, ButtonHeight, card.Node);
        choose.Text = StringForKey(camp.Choose);
        choose.Clicked += () => CampSelec(camp);
        var frame = card.Node.AddChild("Frame");
        frame.Frame.FillParent();
        cards.Add((shade, choose, frame));
    }

    private void Light(int chosen)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var (shade, choose, frame) = cards[i];
            shade.Node.IsOn = i != chosen;
            choose.Node.IsOn = i == chosen;
            frame.RemoveOutline();
            frame.AddOutline(LMColors.LMColorBlueGlow.WithAlpha(i == chosen ? 1 : 0.5f));
        }
    }

    /// <summary>Once and for all, so he reads first what it changes.</summary>
    private void CampSelec(FleetCampRule camp) => Stage.Show(new Popup(
        StringForKey(camp.Faction.Rule()!.Name), $"{StringForKey(camp.Effect)}\n\n{StringForKey(camp.Question)}",
        $"Faction_{(int)camp.Faction}", null,
        new PopupButton(StringForKey("Confirm"), () =>
        {
            Fleet.Join(camp.Camp);
            Scene.Open(FleetMenuEntry.Camp);
        }),
        new PopupButton(StringForKey("Cancel"))));
}
