using Oravine.Model;

namespace Oravine.Game;

/// <summary>Notes of what will end soon. They stay in the settings; nothing is shown outside the game for them.</summary>
internal static class Reminders
{
    private const int SecondsAhead = 600;

    public static void NoteBoosts(LMGame game)
    {
        Note(game.CultureBoostSecondsRemaining, "notificationCultureBoost10Remaining");
        Note(game.MineBoostSecondsRemaining, "notificationMineBoost10Remaining");
        Note(game.BirthrateBoostSecondsRemaining, "notificationBirthrateBoost10Remaining");

        void Note(int secondsRemaining, string id)
        {
            if (secondsRemaining > SecondsAhead) game.Surroundings.Settings.Save(0, id);
        }
    }
}
