using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>How large texts and buttons are: the fewer units the screen is wide, the larger.</summary>
internal static class InterfaceSize
{
    private const int Step = 100, Largest = (int)Screen.FewestUnits, Smallest = (int)Screen.MostUnits;
    private const float PanelWidth = 420, PanelHeight = 150;

    /// <summary>None: the window decides. Every new player has the usual size in his settings, so that alone is no choice.</summary>
    public static float? Chosen(SettingsStore settings)
    {
        var units = settings.LoadInt(LMConstants.LMScreenResolution);
        return units != Screen.UsualUnits || settings.LoadBool(LMConstants.HasChosenInterfaceSize) ? units : null;
    }

    public static void Ask(Stage stage)
    {
        var units = (int)stage.Screen.Units.X;
        stage.Show(new Popup(
            StringForKey("Resolution"), StringForKey("How would you like to change the size of the User Interface?"), "", null,
            new PopupButton(StringForKey("Larger"), () => Change(stage, Math.Max(units - Step, Largest))) { IsOff = units <= Largest },
            new PopupButton(StringForKey("Smaller"), () => Change(stage, Math.Min(units + Step, Smallest))) { IsOff = units >= Smallest },
            new PopupButton(StringForKey("Done")))
        {
            Size = (PanelWidth, PanelHeight), IsCentred = true,
        });
    }

    /// <summary>Builds the screen anew and asks again: the player sees what he has chosen, and may take another step.</summary>
    private static void Change(Stage stage, int units)
    {
        var settings = AppDelegate.Instance.Archive;
        settings.SaveTogether(() =>
        {
            settings.Save(units, LMConstants.LMScreenResolution);
            settings.Save(true, LMConstants.HasChosenInterfaceSize);
        });
        stage.Screen.WantedUnits = units;
        stage.Scenes.Load(stage.Scenes.Active);
        stage.Scenes.Loaded += AskAgain;

        void AskAgain(string scene)
        {
            stage.Scenes.Loaded -= AskAgain;
            AppDelegate.Instance.After(0, () => Ask(stage), nameof(InterfaceSize));
        }
    }
}
