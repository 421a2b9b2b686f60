/*
 * Lays out a workshop for the open game: on the left an input field for each entry of
 * TesterValue.All and a switch for victory, on the right a list of random events that can be set
 * off by a tap. Changes go straight into Game. The reading, checking and writing of a value are
 * left to TesterValue, so a new entry there appears here without further work.
 */
using System.Text.RegularExpressions;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// The makers' workshop: sets what the open game is made of, and lets anything befall it. Players never see it, so its texts
/// are in English only.
/// </summary>
public sealed partial class PropertyEditorViewController : ViewController, IHearsBack
{
    private const float Margin = 14, Top = 44, LineHeight = 36, FieldHeight = 28, NameWidth = 130, FieldWidth = 120, SetWidth = 50, EventsLeft = 344;

    /// <summary>Its own: the game's deck and countdown stay as they are.</summary>
    private readonly LMEris eris = new();

    protected override bool HasFixedPlaces => true;

    public bool OnBack()
    {
        Leave();
        return true;
    }

    protected override void OnStarted()
    {
        AddWords("Workshop", Margin, 8, EventsLeft, Lettering.PanelTitle);
        var top = Top;
        foreach (var value in TesterValue.All)
        {
            AddValue(value, top);
            top += LineHeight;
        }

        // One line below the last value: with eight values, 44 + 8 * 36 = 332.
        AddVictory(top);
        var height = SafeArea.Height() - Top - Margin;
        RowsTable.Add(new Rect(EventsLeft, Top, SafeArea.Width() - EventsLeft - Margin, height), SafeArea, () => [[.. RandomEvents.All.Select(Row)]]);
        Roads.AddCloseButton(SafeArea, Leave);
    }

    /// <summary>
    /// The key stays the plain name; the title gets a space at each place Camel finds, so
    /// "disasterVolcanicEruption" reads "disaster Volcanic Eruption". Capitals in a row stay
    /// together.
    /// </summary>
    private ListRow Row(RandomEvent happening) => new(Camel().Replace(happening.Name, " "))
    {
        Key = happening.Name,
        Length = 30,
        Tapped = () => eris.Fire(Game, happening),
    };

    private void AddValue(TesterValue value, float top)
    {
        AddWords(value.Name, Margin, top, NameWidth, Lettering.SectionLine);
        var field = Prefabs.InputField(SafeArea);
        UIKit.SetToRect(Margin + NameWidth, top, FieldWidth, FieldHeight, field.Node);
        // Read here and after each Take, but not in between, should the game change the value
        // meanwhile.
        field.Text = value.Written(Game);
        var set = UIKit.AddLMButton(Margin + NameWidth + FieldWidth + 6, top, SetWidth, FieldHeight, SafeArea);
        (set.Text, set.Node.Name) = ("Set", $"Set {value.Name}");
        set.Clicked += Take;
        field.Submitted += Take;

        void Take()
        {
            value.Take(Game, field.Text);
            // Shows what the game now holds. After a refused entry such as "abc" this brings back
            // the old value, which is the one sign that it was not taken.
            field.Text = value.Written(Game);
        }
    }

    private void AddVictory(float top)
    {
        AddWords("Has won", Margin, top, NameWidth, Lettering.SectionLine);
        var victory = UIKit.AddToggleButton(Margin + NameWidth, top, FieldWidth, FieldHeight, SafeArea);
        victory.IsGenericText = true;
        victory.SetIsToggled(Game.HasBeenVictorious);
        // Victory and independence are set together, 1 with it and 0 without. The handler relies
        // on the switch having turned before Clicked is raised.
        victory.Clicked += () => (Game.HasBeenVictorious, Game.Independence) = (victory.IsToggled, victory.IsToggled ? 1 : 0);
    }

    private void AddWords(string text, float x, float y, float width, Lettering lettering)
    {
        var label = UIKit.AddLabel(x, y, width, FieldHeight, SafeArea, lettering);
        (label.Text, label.Align, label.Colour) = (text, Align.MiddleLeft, Tint.White);
    }

    /// <summary>Where a word begins in "disasterVolcanicEruption".</summary>
    [GeneratedRegex("(?<=[^A-Z ])(?=[A-Z])")]
    private static partial Regex Camel();
}
