namespace Oravine.Model;

// What the program itself switches on and off.
public static partial class Tuning
{
    public sealed class Cinematics : ResourceGroup
    {
        public bool OpeningCinematicEnabled { get; init; } // not read yet
    }

    public sealed class CloudSave : ResourceGroup
    {
        public bool CloudSaveEnabled { get; init; } = true;
        public int CloudSyncInterval { get; init; } = 60;
        public int MaxUploadSize { get; init; } = 25; // not read yet
    }

    public sealed class Graphics : ResourceGroup
    {
        /// <summary>Behind popups.</summary>
        public bool BlurEnabled { get; init; } = true;
    }

    /// <summary>The support desk.</summary>
    public sealed class Solvane : ResourceGroup
    {
        public bool SolvaneEnabled { get; init; } = true; // not read yet

        /// <summary>In seconds.</summary>
        public float ThreadCreationCooldown { get; init; } = 30;
    }

    public sealed class Performance : ResourceGroup
    {
        public bool LanguageCaching { get; init; } = true; // not read yet
        public bool SaveErrorDebugMessages { get; init; } // not read yet
    }

    /// <summary>The event log.</summary>
    public sealed class Lanternis : ResourceGroup
    {
        public bool LanternisEnabled { get; init; } // not read yet
    }

    public sealed class TesterMode : ResourceGroup
    {
        public bool PropertyEditor { get; init; }
        public bool TutorialKillswitchEnabled { get; init; } // not read yet
    }
}
