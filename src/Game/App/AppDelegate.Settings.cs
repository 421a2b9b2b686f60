using Oravine.Core;

namespace Oravine.Game;

// What the player chooses for all his games.
public sealed partial class AppDelegate
{
    /// <summary>Lets go of pictures that no world needs any more; none as long as nothing does that.</summary>
    public Action? ClearCache { get; set; }

    /// <summary>How finely planets are drawn.</summary>
    public GlobeDetail GlobeDetail => Services.Planets.Detail;

    public void ToggleMusic()
    {
        Toggle(LMConstants.LMMusicPreferenceUDKey);
        music.PlayNextSong();
    }

    /// <summary>For a screen with music of its own, which ends with <see cref="PlayNextSong"/>.</summary>
    public void PlayAgainAndAgain(string piece) => music.PlayAgainAndAgain(piece);

    public void PlayNextSong() => music.PlayNextSong();

    public void ToggleBeeps() => Toggle(LMConstants.LMBeepsPreferenceUDKey);

    /// <summary>Those that pass the planet.</summary>
    public void ToggleShips() => Toggle(LMConstants.LMSpaceshipsEnabledUDKey);

    /// <summary>One level finer, and after the finest the coarsest.</summary>
    public void ChangeGlobeDetail()
    {
        Archive.Save(((int)GlobeDetail + 1) % Enum.GetValues<GlobeDetail>().Length, LMConstants.LMGlobeDetail);
        ApplyGlobeDetail();
    }

    private void ApplyGlobeDetail() => Services.Planets.Detail = (GlobeDetail)Archive.LoadInt(LMConstants.LMGlobeDetail);

    private void Toggle(string setting) => Archive.Save(!Archive.LoadBool(setting), setting);
}
