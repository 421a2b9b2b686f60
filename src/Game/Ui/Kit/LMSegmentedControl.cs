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
    private const float CaptionSize = 13, SublabelHeight = 25, Gap = 5;

    public int selectedIndex { get; private set; } = -1;

    /// <summary>From the left.</summary>
    public List<LMToggleButton> buttons { get; } = [];
    public List<Label> sublabels { get; } = [];

    /// <summary>Told what the player chooses, not what code sets.</summary>
    public LMSegmentedControlDelegate? controlDelegate { get; set; }

    public LMToggleButton AddButton(string title, string sublabel) => AddButtonAtIndex(title, sublabel, buttons.Count);

    public LMToggleButton AddButtonAtIndex(string title, string sublabel, int index)
    {
        var button = UIKit.addToggleButton(0, 0, Frame.Width, Frame.Height, Node);
        UIKit.setLabelSize(button.textLabel, CaptionSize);
        button.textLabel.Spacing = 5;
        button.Text = LMLocalization.stringForKey(title);
        button.Node.addOutline(isWhite: false);
        if (index > 0) button.Node.FindChild("Outline-Left")?.DestroyNow();
        button.Clicked += () => ControlChanged(buttons.IndexOf(button));
        buttons.Insert(index, button);

        var line = UIKit.addLabel(0, 0, Frame.Width, SublabelHeight, Node);
        line.Text = LMLocalization.stringForKey(sublabel);
        Lettering.SectionLine.SetOn(line);
        sublabels.Insert(index, line);

        LayOut();
        return button;
    }

    public void ControlChanged(int index)
    {
        SetIndex(index);
        controlDelegate?.SegmentedControlIndexChanged(this, index);
    }

    /// <summary>An index without a segment turns all off.</summary>
    public void SetIndex(int index)
    {
        selectedIndex = index;
        for (var i = 0; i < buttons.Count; i++) buttons[i].setIsToggled(i == index);
    }

    private void LayOut()
    {
        var width = Frame.Width / buttons.Count;
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].intTag = i;
            UIKit.setToRect(width * i, 0, width, Frame.Height, buttons[i].Node);
            UIKit.setToRect(width * i + Gap, Frame.Height + Gap, width - 2 * Gap, SublabelHeight, sublabels[i].Node);
        }

        Lettering.MakeEven([.. buttons.Select(button => button.textLabel)]);
        Lettering.MakeEven([.. sublabels.Where(label => label.Text != "")]);
    }
}
