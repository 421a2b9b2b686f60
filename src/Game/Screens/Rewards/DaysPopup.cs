using System.Text.RegularExpressions;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Days side by side, each with its gift: what was received is sunk, today is lit, what is to come has a thin frame.</summary>
public abstract partial class DaysPopup : LMPopup
{
    protected const float CellWidth = 92;

    private const float CloseSize = 30, Faded = 0.45f;

    private static readonly Tint Glow = LMColors.LMColorBlueGlow;

    private static readonly Drawing Sunk = Shapes.Band(new Glass("Day_Received",
            Tint.Hex(0x1D3F5C, 0.5f), Tint.Hex(0x10202F, 0.5f), Tint.Clear, Tint.Clear)),
        Lit = Shapes.Band(new Glass("Day_Today", Tint.Hex(0x34709E, 0.6f), Tint.Hex(0x0B1C2C, 0.6f), Glow, Glow)),
        Thin = Shapes.Band(new Glass("Day_ToCome", Tint.Hex(0x1D3F5C, 0.5f), Tint.Hex(0x060F1A, 0.5f), Glow.WithAlpha(0.5f), Glow.WithAlpha(0.4f)));

    private TRButton close = null!;
    private Node? days;

    protected static AppDelegate App => AppDelegate.Instance;
    protected static LMData Account => App.Services.Surroundings.Account;
    protected static string Today => App.Services.Surroundings.Epoch.CurrentDateString();

    protected override TRButton? BackButton => close;

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        RemoveContent();
        close = UIKit.AddSignButton("X", width - CloseSize, 4, CloseSize, PopupView, DismissPopup);
        SetTitle(StringForKey(Heading));
        Fill();
    }

    protected static bool HasFilms => App.Services.Surroundings.Films.CanPlay;

    /// <summary>In English, to be looked up.</summary>
    protected abstract string Heading { get; }

    /// <summary>The popup goes with the screen, and is there again after the film.</summary>
    /// <param name="open">Shows it anew.</param>
    /// <param name="earned">Only if the player has seen the film to its end; before that nothing is used up.</param>
    protected static void Watch(Func<DaysPopup> open, Action earned) => App.Services.Surroundings.Films.Play(isSeen =>
    {
        var popup = open();
        if (!isSeen) return;

        earned();
        popup.Fill();
    });

    /// <summary>Lays the days anew.</summary>
    protected void Fill()
    {
        days?.DestroyNow();
        days = PopupView.AddChild("Days");
        UIKit.SetToRect(0, 0, PopupView.Width(), PopupView.Height(), days);
        AddDays(days);
    }

    protected abstract void AddDays(Node days);

    protected static Node AddCell(float x, float y, float height, SignInState state, Node parent)
    {
        var cell = UIKit.AddImage(x, y, CellWidth, height, parent);
        (cell.KeepsAspect, cell.TakesTouches) = (false, false);
        cell.Drawing = state switch { SignInState.Received => Sunk, SignInState.Today => Lit, _ => Thin };
        return cell.Node;
    }

    /// <summary>Coins, cards and parcels have colours of their own.</summary>
    protected static void AddPicture(string picture, float centre, float size, SignInState state, Node cell)
    {
        var image = UIKit.AddImage((CellWidth - size) / 2, centre - size / 2, size, size, cell);
        (image.PictureName, image.TakesTouches) = (picture, false);
        image.Colour = Tint.White.WithAlpha(state == SignInState.Received ? Faded : 1);
    }

    /// <summary>Its caption is half as high as the button.</summary>
    protected static TRButton AddButton(string caption, ButtonLook look, Rect place, Node parent)
    {
        var button = Prefabs.LMButton(parent, look);
        UIKit.SetToRect(place.X, place.Y, place.Width, place.Height, button.Node);
        UIKit.SetLabelSize(button.Label!, place.Height / 2);
        button.Text = StringForKey(caption);
        return button;
    }

    protected static void AddTick(float x, float y, float size, Node cell)
    {
        var tick = UIKit.AddImage(x, y, size, size, cell);
        (tick.PictureName, tick.Colour, tick.TakesTouches) = (ListRow.Tick, Glow, false);
    }

    protected static Label AddText(string text, Lettering lettering, Tint colour, Rect place, Node cell)
    {
        var label = UIKit.AddLabel(place.X, place.Y, place.Width, place.Height, cell, lettering);
        (label.Text, label.Colour, label.TakesTouches) = (text, colour, false);
        return label;
    }

    /// <summary>What stands in the glow of its unit.</summary>
    protected static string WithWhiteFigures(string text) => Figures().Replace(text, "<color=#FFFFFF>$0</color>");

    [GeneratedRegex(@"\d[\d.,\s]*\d|\d")]
    private static partial Regex Figures();
}
