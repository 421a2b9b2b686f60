using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A part of the alien ship, which is fired once it is charged.</summary>
internal sealed class ModuleInfo(LMRezozozidModuleType type) : OrbitInfo
{
    private readonly RezozozidModule module = LMGame.InfoForModuleType(type)!;

    public override object About => type;
    protected override object Kind => (Game.HasUnlockedModule(type), State, TellsOfArtifact);

    private RezozozidState State => Game.StateOfModule(type);

    /// <summary>Only this module can delay it.</summary>
    private bool TellsOfArtifact => type == LMRezozozidModuleType.Warrior && Game.IsArtifactArmed();

    protected override void Build()
    {
        Panel.AddButton(StringForKey(State switch
        {
            RezozozidState.Ready => "ACTIVATE",
            RezozozidState.Charging => "REZOZOZID CHARGING",
            RezozozidState.LabsNotEngaged => "LABS NOT ENGAGED",
            _ => "UNAVAILABLE",
        }), Fire).SetEnabled(State == RezozozidState.Ready);

        if (!Game.HasUnlockedModule(type))
        {
            Panel.Title = StringForKey("(empty slot)");
            ShowSign("Icon_Rezozozid", isLocked: true);
            return;
        }

        Panel.Title = StringForKey(module.Name);
        Describe(StringForKey(module.Summary), $"Rezozozid_{(int)type}", StringForKey(module.Effect), AddCountdowns());
    }

    /// <returns>Where they begin.</returns>
    private Length AddCountdowns()
    {
        var bottom = Panel.Foot;
        if (State == RezozozidState.Charging)
        {
            AddCountdown("Available in @time", Game.RezozozidTimer, bottom);
            bottom -= CountdownHeight;
        }

        if (!TellsOfArtifact) return bottom;
        AddCountdown("Artifact Fires in @time", Game.TrappistTimer, bottom);
        return bottom - CountdownHeight;
    }

    private void Fire()
    {
        if (Game.Paused) Stage.ShowPausedPopup();
        else Game.FireRezozozid((int)type);
    }
}
