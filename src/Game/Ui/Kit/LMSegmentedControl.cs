using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

public interface LMSegmentedControlDelegate
{
    void SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index);
}

/// <summary>Toggles side by side, of which one is on, each with a line below.</summary>
public sealed class LMSegmentedControl : Component
{
    private const float CaptionSize = 13, Gap = 5;

    public int SelectedIndex { get; private set; } = -1;

    /// <summary>From the left.</summary>
    public List<LMToggleButton> Buttons { get; } = [];
    public List<Label> Sublabels { get; } = [];

    /// <summary>Of those that are still to be added.</summary>
    public float SublabelHeight { get; set; } = 25;

    /// <summary>Told what the player chooses, not what code sets.</summary>
    public LMSegmentedControlDelegate? ControlDelegate { get; set; }

    public LMToggleButton AddButton(string title, string sublabel) => AddButtonAtIndex(title, sublabel, Buttons.Count);

    public LMToggleButton AddButtonAtIndex(string title, string sublabel, int index)
    {
        var button = UIKit.AddToggleButton(0, 0, Frame.Width, Frame.Height, Node);
        UIKit.SetLabelSize(button.TextLabel, CaptionSize);
        button.TextLabel.Spacing = 5;
        button.Text = LMLocalization.StringForKey(title);
        button.Node.AddOutline(isWhite: false);
        if (index > 0) button.Node.FindChild("Outline-Left")?.DestroyNow();
        button.Clicked += () => ControlChanged(Buttons.IndexOf(button));
        Buttons.Insert(index, button);

        var line = UIKit.AddLabel(0, 0, Frame.Width, SublabelHeight, Node);
        line.Text = LMLocalization.StringForKey(sublabel);
        line.TakesTouches = false;
        Lettering.SectionLine.SetOn(line);
        Sublabels.Insert(index, line);

        LayOut();
        return button;
    }

    public void ControlChanged(int index)
    {
        SetIndex(index);
        ControlDelegate?.SegmentedControlIndexChanged(this, index);
    }

    /// <summary>An index without a segment turns all off.</summary>
    public void SetIndex(int index)
    {
        SelectedIndex = index;
        for (var i = 0; i < Buttons.Count; i++) Buttons[i].SetIsToggled(i == index);
    }

    /// <summary>No star shows among the words.</summary>
    protected override void OnCreated()
    {
        var ground = Node.GetOrAdd<Image>();
        (ground.Colour, ground.TakesTouches) = (Glass.Ground, false);
    }

    private void LayOut()
    {
        var width = Frame.Width / Buttons.Count;
        for (var i = 0; i < Buttons.Count; i++)
        {
            Buttons[i].IntTag = i;
            UIKit.SetToRect(width * i, 0, width, Frame.Height, Buttons[i].Node);
            UIKit.SetToRect(width * i + Gap, Frame.Height + Gap, width - 2 * Gap, SublabelHeight, Sublabels[i].Node);
        }

        Lettering.MakeEven([.. Buttons.Select(button => button.TextLabel)]);
        Lettering.MakeEven([.. Sublabels.Where(label => label.Text != "")]);
    }
}
