using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What the colonists and the village know of each other.
public sealed partial class LMVillage
{
    private const float FirstImpression = 0.05f;
    private const float CustomsPerFamiliarity = 0.1f;
    private const float ShareOfSettlers = 0.1f, FewestSettlers = 10;

    /// <param name="waits">Until the player has read how it came about.</param>
    public void FirstContact(LMGame game, bool waits = false)
    {
        if (HasBeenContacted) return;

        HasBeenScouted = HasBeenContacted = true;
        ChangeFamiliarity(FirstImpression);
        FirstContacted = game.CurrentYear();
        game.AddNotificationPopup(StringForKey("First Contact"), StringForKey(
            "Your citizens have made first contact with the natives of %@!\n\nNothing is certain, of course, but we hope to establish a "
            + "good relationship with this new and fascinating society.", Name),
            "Icon_Natives", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true, waits: waits);
        Effects.AddEntryWithEffects(game, StringForKey("First Contact: %@", StoredText.Of(FirstContacted)), new LMDictionary());
        game.Surroundings.Events.LogCustom("NATIVES: First Contact");
    }

    /// <summary>A running mission counts, whatever may come of it.</summary>
    /// <param name="title">In English, as in the catalogue.</param>
    public bool HasHadMission(string title, bool mustBeSuccessful) =>
        CurrentMission?.Title == title
        || Missions.Exists(mission => mission.Title == title && (mission.DidSucceed || !mustBeSuccessful));

    /// <summary>Why no mission can be sent here, as the player reads it; nothing when one can.</summary>
    public Popup? Refusal(LMGame game)
    {
        if (game.Cities.Count == 0 || game.Population() < 1)
        {
            return new Popup(StringForKey("Boots on the Ground"), StringForKey(
                "Before we can contact the natives, we need to establish a presence on %@.\n\nFound a city, and give people a reason to "
                + "live in it. Then we can think about reaching out to the natives of %@.",
                game.LocalizedPlanetName(), Name), game.FactionCharacter());
        }

        return IsLost(game) ? new Popup(StringForKey("Village Abandoned"), AbandonedText(), "Icon_Natives") : null;
    }

    /// <summary>Some of its people begin anew elsewhere, and think as they did at home. None of them is missed there.</summary>
    /// <param name="ground">From <see cref="LMNatives.FindGround"/>.</param>
    public LMVillage FoundChildVillage(LMGame game, (double X, double Y) ground, string? name = null)
    {
        var child = game.Natives.AddVillage(game, ground, name);
        TeachCulture(child);
        child.BaseHappiness = BaseHappiness;
        child.Population = child.OriginalPopulation = MathF.Max(ShareOfSettlers * (float)Population, FewestSettlers);
        child.Effects.AddEntryWithEffects(
            game, StringForKey("%@: Founded by %@", StoredText.Of(game.CurrentYear()), Name), new LMDictionary());
        return child;
    }

    /// <summary>The same village before anybody came, for another game.</summary>
    internal LMVillage FreshCopy(Chance chance)
    {
        var copy = new LMVillage
        {
            SiteID = chance.StringOfLength(32), Name = Name, X = X, Y = Y, Elevation = Elevation,
            Population = OriginalPopulation, OriginalPopulation = OriginalPopulation,
        };
        TeachCulture(copy);
        return copy;
    }

    private void TeachCulture(LMVillage other) =>
        (other.TechLevel, other.AggressionLevel, other.ReligionType, other.SocialStructure, other.GovernmentStructure) =
        (TechLevel, AggressionLevel, ReligionType, SocialStructure, GovernmentStructure);
}
