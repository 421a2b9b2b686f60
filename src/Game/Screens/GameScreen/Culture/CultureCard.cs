using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A plate of the culture panel. Its frame breathes as long as a tap on it can spend a point.</summary>
public abstract class CultureCard(LMGame game) : Component
{
    protected const float Margin = 15;

    private const float SecondsToBreatheIn = 1.35f;

    private static readonly Glass
        Touched = new("TouchedCard", Tint.Hex(0x24557A, 0.6f), Tint.Hex(0x0C2234, 0.6f), LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow),
        Calling = new("CallingCard", Tint.Clear, Tint.Clear, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow);

    private static readonly ButtonLook Look = new(Shapes.Band(Glass.Row), Shapes.Band(Touched), Shapes.Band(Glass.Row));

    private TRButton button = null!;
    private Image light = null!;

    protected LMGame Game => game;

    /// <summary>Whether a tap leads to anything now.</summary>
    protected abstract bool Calls { get; }

    /// <summary>Whether a tap is heard at all.</summary>
    protected virtual bool Answers => Calls;

    /// <summary>Of the part that can be tapped, from the top.</summary>
    protected virtual Length TapHeight => Frame.Height;

    protected override void OnCreated()
    {
        var plate = Node.Add<Image>();
        light = AddImage(0, 0, Frame.Width, Frame.Height);
        (light.Drawing, light.Shadow) = (Shapes.Band(Calling), new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.6f), Blur: 6));
        Run(UIKit.AnimateAlphaBackAndForth(light.Node, SecondsToBreatheIn));

        // Below what else can be touched on the card.
        var place = UIKit.AddImage(0, 0, Frame.Width, Frame.Height, Node);
        place.Colour = Tint.Clear;
        button = place.Node.Add<TRButton>();
        Look.SetOn(button, plate);
        button.Clicked += Tap;

        Build();
        Node.EachMoment(Follow);
    }

    protected abstract void Build();
    protected abstract void Tap();

    /// <summary>Four times a second: what is no text.</summary>
    protected virtual void Follow()
    {
        light.Node.IsOn = Calls;
        button.CanPress = Answers;
        button.Node.SetHeight(TapHeight);
    }

    protected Image AddImage(Length x, Length y, Length width, Length height)
    {
        var image = UIKit.AddImage(x, y, width, height, Node);
        (image.KeepsAspect, image.TakesTouches) = (false, false);
        return image;
    }

    protected Label AddLabel(Length x, Length y, Length width, Length height, Lettering lettering, Align align)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node, lettering);
        (label.Align, label.TakesTouches) = (align, false);
        return label;
    }
}
