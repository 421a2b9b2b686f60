/*
 * Builds the closing text of a won game from string keys, choosing passages by the planet's name,
 * its state and the player's past victories. Of is the entry point and takes one of two paths. A
 * historical Earth gets a heading and a Report, which on Ultima becomes a letter drawn from the
 * whole series. Other worlds get up to five passages in a fixed order. Nothing is stored here, so
 * the result follows the game's state at the moment of the call.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;
using static Oravine.Model.VictoryPassages;

namespace Oravine.Model;

/// <summary>The last page of a game: how the world was won, what became of it, and what follows.</summary>
public static class VictoryText
{
    /// <summary>To be asked once the victory stands in the history.</summary>
    public static string Of(LMGame game)
    {
        if (game.IsInBundle(LMWorldBundle.HistoricalEarths)) return StringForKey("Simulation Complete.") + "\n\n" + Report(game);

        string[] passages =
            [Opening(game), Planet(game), Outlook(game), game.Natives.VictoryPassage(game), StringForKey(Close, game.LocalizedPlanetName())];
        // A passage that doesn't apply comes back as "" and is dropped here, so no double gap is
        // left in the text.
        return string.Join("\n\n", passages.Where(passage => passage != ""));
    }

    private static string Opening(LMGame game)
    {
        var (world, people) = (game.LocalizedPlanetName(), LMConstants.LMFormatPopulation(game.Population()));
        // Named worlds are matched first, then the Trappist worlds, and the rest share
        // Independence. Its arguments fill the placeholders in order, which is why the world's
        // name is handed over repeatedly.
        return game.PlanetName switch
        {
            "Earth" => StringForKey(Unity, people),
            "Lethe" => StringForKey(Salvation, people),
            "Huanca" => StringForKey(Aliens, people),
            "Ostara" => StringForKey(Home, people),
            _ when game.IsTrappistWorld() => StringForKey(Decrypted, people),
            _ => StringForKey(Independence, world, people, world, world, world),
        };
    }

    private static string Planet(LMGame game)
    {
        var world = game.LocalizedPlanetName();
        // Flora is asked about only where fauna can't live. A Trappist world must have an entry in
        // RezozozidModules.All, or First throws.
        return game.PlanetName switch
        {
            "Earth" => StringForKey(game.CanSupportFauna() ? EarthRestored : EarthLost),
            "Lethe" => StringForKey(game.CanSupportFauna() ? LetheAlive : LetheLost),
            "Huanca" => StringForKey(Ship),
            "Ostara" => StringForKey(LastVerse),
            _ when game.IsTrappistWorld() => StringForKey(RezozozidModules.All.First(module => module.World == game.PlanetName).Summary),
            _ when game.CanSupportFauna() => StringForKey(OpenAir),
            _ => StringForKey(StillClosed) + StringForKey(game.CanSupportFlora() ? FirstPlants : BareRock, world, world),
        };
    }

    /// <summary>
    /// Zero falls on a fixed side of each scale: four zeros read democratic, ecological, scientific
    /// and encouraging.
    /// </summary>
    private static string Outlook(LMGame game) => game.PlanetName switch
    {
        "Huanca" => StringForKey(Launch),
        "Ostara" => StringForKey(NeverEnds),
        _ when game.IsTrappistWorld() => StringForKey(Installing),
        _ => StringForKey(Leadership,
            game.LocalizedFactionName(),
            StringForKey(game.Politics <= 0 ? "democratic" : "plutocratic"),
            StringForKey(game.Economy <= 0 ? "ecological" : "industrial"),
            StringForKey(game.Values < 0 ? "economic" : "scientific"),
            StringForKey(game.Environmentalism < 0 ? "discouraging" : "encouraging")),
    };

    private static string Report(LMGame game)
    {
        if (game.PlanetName == "Ultima") return StringForKey(LastLetter(game));

        return StringForKey(
            game.IsParadiseForFaction(LMFaction.Gaians) ? ReportParadise
            : game.IsParadiseForFaction(LMFaction.Sons) ? ReportUnchanged
            : ReportInconclusive,
            game.LocalizedPlanetName());
    }

    /// <summary>What the seven simulations have taught together.</summary>
    private static string LastLetter(LMGame game)
    {
        // The count must exceed this, so 3 worlds don't decide the letter and 4 do.
        const int most = 3;

        if (game.ProjectOviruzPreviousWorldCount(LMFaction.Gaians) > most) return LetterOfGaians;
        if (game.ProjectOviruzPreviousWorldCount(LMFaction.Sons) > most) return LetterOfSons;
        return IsDivided(LMFaction.Gaians, LMFaction.Sons) || IsDivided(LMFaction.Sons, LMFaction.Gaians) ? DiaryOfBalance : DiaryOfDoubt;

        // Ultima is among the worlds checked, so its own victory must already be recorded, or a
        // divided result is missed.
        bool IsDivided(LMFaction one, LMFaction other) =>
            HasWon(one, "Vaalbara", "Rodinia", "Ultima") && HasWon(other, "Cretacea", "Dania", "Chibania");

        bool HasWon(LMFaction faction, params ReadOnlySpan<string> worlds)
        {
            var history = game.Surroundings.Account.VictoryHistory;
            foreach (var world in worlds)
            {
                if (!history.HasAchievedVictoryOnWorld(world, faction)) return false;
            }

            return true;
        }
    }
}
