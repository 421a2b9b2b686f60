using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the two screens of a village have in common. It may be lost while they are open.</summary>
public abstract class NativesViewController : SiteViewController, IHearsBack
{
    /// <summary>Unseen, to measure second lines with.</summary>
    private Label? sample;

    /// <summary>Night, so that the bright planet doesn't shine through the words.</summary>
    protected static readonly Tint PanelShade = Tint.Hex(0x060D17, 0.72f);

    public abstract LMVillage Village { get; }

    public abstract void GoBack();

    /// <summary>Open popups hear of it first.</summary>
    public bool OnBack()
    {
        if (Game.HasCompletedTutorial) GoBack();
        return true;
    }

    /// <summary>What comes of a mission may take two lines.</summary>
    /// <param name="width">Of the list.</param>
    protected ListRow WithWholeLine(ListRow mission, float width)
    {
        if (sample is null)
        {
            sample = UIKit.AddLabel(0, 0, 0, 0, SafeArea, Lettering.RowLine);
            (sample.BestFit, sample.Wraps, sample.Node.IsOn) = (false, false, false);
        }

        return mission.WithWholeLine(width, sample);
    }

    /// <summary>Tells why no mission can be sent now, if there is a reason. From a ghost town the player goes home.</summary>
    protected bool Refuses()
    {
        if (Game.Paused) Stage.ShowPausedPopup();
        else if (Village.Refusal(Game) is not { } reason) return false;
        else if (!Village.IsLost(Game)) Stage.Show(reason);
        else Stage.Show(reason with { ClosesBeside = false, Buttons = [new PopupButton(StringForKey("Ok"), Leave)] }, LMColors.LMColorBlueGlow);
        return true;
    }
}
