using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class LanguageSelectionTests : IDisposable
{
    private readonly string folder = SmallMars.InNewFolder();

    public void Dispose()
    {
        LMLocalization.Open("", () => "English", _ => { });
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_confirmed_language_is_kept_and_builds_the_open_screen_anew()
    {
        using (var ui = Start(out var built))
        {
            LanguageSelectionTable.SelectLanguageTapped(ui.Stage);
            ui.Hand.Wait(1);
            ui.Hand.Tap("Français");
            ui.Hand.Wait(1);
            Assert.True(ui.Hand.Shows("Voulez-vous vraiment changer la langue du jeu"));

            ui.Hand.Strike(Key.Escape);
            ui.Hand.Wait(1);
            Assert.Single(ui.Stage.All<TRPopupView>());
            Assert.Equal("English", LMLocalization.CurrentLanguage());
            Assert.Single(built);

            ui.Hand.Tap("Français");
            ui.Hand.Wait(1);
            ui.Hand.Tap("Confirmer");
            ui.Hand.Wait(1);
            Assert.Equal(["English", "French"], built);
            Assert.False(ui.Hand.Shows("Français"));
        }

        using var next = Start(out var again, language: null);
        Assert.Equal(["French"], again);
    }

    [Fact]
    public void Texts_of_an_event_are_read_where_the_language_has_none()
    {
        File.WriteAllText(Path.Combine(folder, "event.txt"), """
            event_id = spring
            start_date = 2030_01_01_00_00_00
            end_date = 2030_02_01_00_00_00
            planet_name = Mars
            milestones = Air/More of it/Done/ChangePressure_900/LP.1
            lte_localization = "Two" = "Dos"; "Cancel" = "Anular"
            """);
        using var ui = Start(out _, "French");
        Assert.Equal(("Dos", "Annuler"), (LMLocalization.StringForKey("Two"), LMLocalization.StringForKey("Cancel")));
    }

    private Headless Start(out List<string> built, string? language = "English")
    {
        var languages = built = [];
        var ui = new Headless();
        AppDelegate.Open(ui.Stage, folder, language);
        ui.Stage.Scenes.Add("GameViewController", root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            languages.Add(LMLocalization.CurrentLanguage());
        });
        ui.Hand.Wait(0.5);
        return ui;
    }
}
