/*
 * Checks the dictionaries used in records: two that hold texts as ordered entries, and a hash
 * dictionary saved as parallel lists of keys and values. Their order and JSON shape are part of
 * the contract, as is a lenient reading that gives zero or drops a pair where the data is damaged.
 */
namespace Oravine.Core.Tests;

public class DictionaryTests
{
    [Fact]
    public void A_key_set_again_moves_to_the_end_or_keeps_its_place()
    {
        var moving = new LMDictionary("a", "1");
        var staying = new BKDictionary("a", "1");
        // Setting "a" again moves it behind "b" in LMDictionary, while BKDictionary replaces the
        // value in place.
        foreach (var (key, value) in new[] { ("b", "2"), ("a", "2") })
        {
            moving.Add(key, value);
            staying.Add(key, value);
        }

        Assert.Equal(["b", "a"], moving.AllKeys());
        // Both keys now hold "2"; the first in order wins, which is "b" after the move.
        Assert.Equal("b", moving.KeyForValue("2"));
        Assert.Equal([new("a", "2"), new("b", "2")], staying.Entries);
        Assert.Equal("""{"entries":[{"key":"b","value":"2"},{"key":"a","value":"2"}]}""", Json.Write(moving));
        Assert.Equal(moving.Entries, Json.Read<LMDictionary>(Json.Write(moving))!.Entries);
    }

    [Fact]
    public void Typed_values_come_back_and_a_wrong_text_gives_nothing()
    {
        var values = new BKDictionary();
        values.Add("yes", true);
        values.Add("tenth", 0.1);
        values.Add("third", 1 / 3.0);
        // A default must not replace the 0.1 already there.
        values.AddDefault("tenth", 7);
        values.Add("word", "abc");

        Assert.True(values.BoolForKey("yes"));
        Assert.Equal(0.1, values.DoubleforKey("tenth"));
        // Doubles are stored with 15 significant digits, so 1 / 3.0 does not come back exactly,
        // though 0.1 does.
        Assert.Equal("0.333333333333333", values.StringForKey("third"));
        Assert.Equal((0, 0f, false), (values.IntForKey("word"), values.FloatForKey("absent"), values.BoolForKey("word")));
    }

    /// <summary>
    /// The same text may differ by type: "1,5" is 1.5 as a double, but 15 as a long, which drops
    /// the comma, and 0 as an int. A number too large for an int also gives 0.
    /// </summary>
    [Theory]
    [InlineData("-12", -12, -12, -12)]
    [InlineData("1,5", 1.5, 0, 15)]
    [InlineData("1,234,567.0", 1234567, 0, 1234567)]
    [InlineData("1E+3", 1000, 1000, 1000)]
    [InlineData("99999999999", 99999999999, 0, 99999999999)]
    [InlineData("NaN", 0, 0, 0)]
    public void Numbers_in_older_texts_are_understood(string text, double real, int whole, long large) =>
        Assert.Equal((real, whole, large), (StoredText.ToDouble(text), StoredText.ToInt(text), StoredText.ToLong(text)));

    [Fact]
    public void A_hash_dictionary_is_saved_as_two_lists()
    {
        var packs = new IntDictionary { ["spring"] = 3, ["autumn"] = 1 };

        var text = Json.Write(packs);

        Assert.Equal("""{"keys":["spring","autumn"],"values":[3,1]}""", text);
        Assert.Equal(packs, Json.Read<IntDictionary>(text)!);
    }

    /// <summary>
    /// Pairs are matched by position: a key without a value is dropped, a repeated key leaves one
    /// entry, and a null key takes its value with it.
    /// </summary>
    [Theory]
    [InlineData("""{"keys":["a","b","c"],"values":[1,2]}""", 2)]
    [InlineData("""{"keys":["a","a"],"values":[1,2]}""", 1)]
    [InlineData("""{"keys":[null,"b"],"values":[1,2]}""", 1)]
    [InlineData("{}", 0)]
    public void Pairs_that_fit_survive_damaged_lists(string text, int kept) =>
        Assert.Equal(kept, Json.Read<IntDictionary>(text)!.Count);
}
