using System.Text;
using System.Text.Json;
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Puts wrong values into the first players' files, one at a time.</summary>
public class DamagedValuesTests
{
    private readonly byte[] account = FirstSave("data.dat"), game = FirstSave("data_Mars*");

    [Fact]
    public void No_wrong_value_keeps_a_game_from_going_on() => TryAll(game, spoilt => Play(spoilt, account));

    [Fact]
    public void No_wrong_value_in_the_account_keeps_games_from_going_on() => TryAll(account, spoilt => Play(game, spoilt));

    private static void TryAll(byte[] text, Action<byte[]> play)
    {
        var failures = new List<string>();
        foreach (var (name, start, end) in Members(text))
        {
            if (name is "game" or "planetName") continue; // without a world an older copy has to serve

            foreach (var wrong in WrongFor((char)text[start]))
            {
                try
                {
                    play([.. text[..start], .. Encoding.UTF8.GetBytes(wrong), .. text[end..]]);
                }
                catch (Exception error)
                {
                    failures.Add($"{name} = {wrong}: {error.Message}");
                }
            }
        }

        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    private static void Play(byte[] gameText, byte[] accountText)
    {
        var world = new TestWorld();
        var account = Json.Read<LMData>(accountText)!;
        var game = Json.Read<LMSavedGame>(gameText)!.Game;
        game.Attach(new Surroundings
        {
            Clock = world.Clock, Chance = new Chance(1), Settings = world.Settings, Account = account, Fleet = new FleetDataSaveLoad(),
        });
        game.IncrementResources(1, 1);
        game.IncrementResources(100_000, 100_000);
        game.SaveGame();
        Assert.True(double.IsFinite(game.Population() + game.BaseSeaLevel + game.Money));
        Assert.InRange(game.CulturePointsUntilIndependence(), 0, 20);
        Assert.InRange(DateTime.FromFileTimeUtc(account.FirstInstalled).Year, 1601, 9999);
        Assert.False(account.Exists("nothing") || account.WorldEntries.Exists(entry => entry.Value.PlanetName == "nowhere"));
    }

    /// <param name="first">The first letter of the right one.</param>
    private static string[] WrongFor(char first) => first switch
    {
        '[' => ["null", "[]", "[null]"],
        '"' => ["null", "\"\""],
        '{' or 't' or 'f' or 'n' => ["null"],
        _ => ["null", "-1", "999999999", "1e300"],
    };

    /// <summary>Where the values stand in the text, once for every name at its depth.</summary>
    private static IEnumerable<(string Name, int Start, int End)> Members(byte[] text)
    {
        var members = new Dictionary<(string, int), (string, int, int)>();
        var reader = new Utf8JsonReader(text);
        while (reader.Read())
        {
            if (reader.TokenType != JsonTokenType.PropertyName) continue;

            var (name, depth) = (reader.GetString()!, reader.CurrentDepth);
            reader.Read();
            var value = reader;
            value.Skip();
            members.TryAdd((name, depth), (name, (int)reader.TokenStartIndex, (int)value.BytesConsumed));
        }

        return members.Values;
    }

    private static byte[] FirstSave(string name) =>
        new Encryption().Decipher(File.ReadAllBytes(Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Account", "FirstSaves"), name).Single()))!;
}
