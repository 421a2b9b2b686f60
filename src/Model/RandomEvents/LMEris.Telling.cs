using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What was drawn is shown, paid, done and noted here, and nowhere else.
public sealed partial class LMEris
{
    private static readonly (float, float) News = (450, 220), LongStory = (500, 250);

    private readonly List<Popup> open = [];

    /// <param name="waits">For a quiet moment; else it is shown at once.</param>
    private void Begin(LMGame game, RandomEvent card, Happening happening, bool waits)
    {
        var isNews = happening.Answers.IsEmpty;
        if (isNews && happening.IsNoted) game.AddHistoryEntry(happening.Title, happening.Text);
        Show(game, happening, waits);
        happening.Effect?.Invoke(); // may have news of its own
        Give(game, happening.Gain);

        game.EventsExperienced++;
        Report(game, card);
    }

    private void Show(LMGame game, Happening happening, bool waits)
    {
        var isNews = happening.Answers.IsEmpty;
        var picture = happening.Picture ?? game.FactionIcon();
        var popup = new Popup(happening.Title, happening.Text, picture, null,
            isNews ? [new PopupButton(StringForKey("Ok"))] : [.. happening.Answers.Select(answer => Button(game, happening, answer))])
        {
            Size = happening.IsLarge ? LongStory : isNews ? News : null,
            ClosesBeside = isNews,
            Waits = waits,
            ShowsPlanet = true,
            IsCentred = picture == "",
            IsGoodNews = happening.Gain != default,
        };

        open.Add(popup);
        if (picture.StartsWith("Icon_")) game.Surroundings.Notices.Show(popup, isTinted: true); // white signs
        else game.Surroundings.Screens.Show(popup);
    }

    private PopupButton Button(LMGame game, Happening question, Answer answer) => new(answer.Caption, () => Take(game, question, answer))
    {
        Line = answer.Line,
        Refusal = () => !answer.Price.CanBePaid(game) ? StringForKey("Not Enough Credits")
            : answer.CostsCulturePoint && game.CulturePointsAvailable() < 1 ? StringForKey("Not Enough Culture Points")
            : null,
    };

    /// <summary>The colony has lived on since the question came: its subject may be gone, or the money spent.</summary>
    private void Take(LMGame game, Happening question, Answer answer)
    {
        Aftermath? aftermath = null;
        var stands = question.Target is null || game.StillHas(question.Target);
        if (stands)
        {
            if (!Pay(game, answer))
            {
                Show(game, question, waits: false);
                return;
            }

            answer.Effect?.Invoke();
            aftermath = answer.Aftermath?.Invoke();
            Give(game, answer.Gain);
        }

        Note(game, question, answer, aftermath);
        if (aftermath is not null)
        {
            var picture = question.Picture == "" ? "" : game.FactionIcon();
            game.Surroundings.Screens.Show(new Popup(aftermath.Title, aftermath.Text, picture, null, new PopupButton(StringForKey("Ok")))
            {
                ShowsPlanet = true, IsCentred = picture == "",
            });
        }

        game.SaveGame();
    }

    private static bool Pay(LMGame game, Answer answer)
    {
        if (answer.CostsCulturePoint && game.CulturePointsAvailable() < 1 || answer.Price.Pay(game) != Purchase.Done) return false;

        if (answer.CostsCulturePoint && game.CultureBonus > 0) game.CultureBonus--;
        else if (answer.CostsCulturePoint) game.CultureSpent++;
        if (answer.Price != Price.Free) ReportChange(game, "credits", -(long)answer.Price.Amount);
        return true;
    }

    private static void Give(LMGame game, Gain gain)
    {
        var purse = Purse.Shared(game);
        var credits = gain.Credits + gain.WalletShare * purse.Balance;
        if (credits != 0)
        {
            purse.Earn(credits);
            ReportChange(game, "credits", (long)credits);
        }

        if (gain.LumoraPoints != 0) game.ChangeLumoraPoints(gain.LumoraPoints, saveGame: false);
        if (gain.CulturePoints == 0) return;

        game.CultureBonus += gain.CulturePoints;
        ReportChange(game, "cp", gain.CulturePoints);
    }

    private static void Note(LMGame game, Happening question, Answer answer, Aftermath? aftermath)
    {
        if (answer is { Sentence: null, Aftermath: null }) return;

        var outcome = string.Join('\n', new[] { answer.Sentence, aftermath?.Text }.Where(text => !string.IsNullOrEmpty(text)));
        if (outcome == "" && answer.Sentence is null) outcome = answer.Caption;
        game.AddHistoryEntry(question.Title, outcome == "" || outcome == question.Text ? question.Text : $"{question.Text}\n\n{outcome}");
    }

    private static void Report(LMGame game, RandomEvent card)
    {
        Log.Write($"ERIS EVENT: {card.Name}");
        var events = game.Surroundings.Events;
        events.AdjustTrackCustomEvent("orva.update", new() { ["action"] = "random_event", ["item_name"] = card.Name });
        events.LogCustom("Eris Event", new()
        {
            ["Name"] = card.Name,
            ["Planet"] = game.PlanetName,
            ["Has Visited Store"] = StoredText.Of(game.Surroundings.Settings.LoadBool(LMConstants.LMHasVisitedStoreUDKey)),
            ["Difficulty"] = $"{game.Difficulty}",
            ["Biospheres"] = StoredText.Of(game.IsUsingBiospheres),
        });
        if (card.Place.Holiday is not null) events.LogCustom("Holiday Event", new() { ["Name"] = card.Name });
    }

    private static void ReportChange(LMGame game, string item, long amount) =>
        game.Surroundings.Events.AdjustTrackCustomEvent("orva.update", new() { ["action"] = "random_event", [item] = amount });
}
