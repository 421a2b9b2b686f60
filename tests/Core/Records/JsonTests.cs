/*
 * Checks how records become JSON and come back, with World as a sample that mixes field types, an
 * inherited field, nested records and save hooks. Most tests write or read a World and compare the
 * members. Reading is lenient towards older shapes and damaged values, but gives null for text
 * that holds no such record at all.
 */
using System.Text.Json.Serialization;

namespace Oravine.Core.Tests;

public class JsonTests
{
    private enum Colour { Red, Green }

    private sealed class Hill
    {
        public string Name = "hill";
        public double Height;
    }

    private class Ground
    {
        public int Below = 1;
    }

    /// <summary>
    /// The only constructor without arguments is private, so reading must manage with that. The
    /// hooks leave traces: Saves counts the writes, and Loaded tells whether Hills was already
    /// filled when AfterLoad ran.
    /// </summary>
    private sealed class World : Ground, IBeforeSave, IAfterLoad
    {
        private World() { }

        public World(Ground from, string name)
        {
            Below = from.Below;
            Name = name;
        }

        public string Name { get; private set; } = "";
        public readonly List<Hill> Hills = [];
        public List<int> Years { get; } = [1];
        public double Heat = 5;
        public float Wind;
        public long Ticks;
        public bool Wet;
        public Colour Colour;
        public Hill? Summit = null;
        public Hill Home = new();
        public Action? OnChange;
        public string? Note = null;
        public double Double => Heat * 2;
        [JsonIgnore] public int Cache = 7;
        public int Saves;
        [JsonIgnore] public bool Loaded { get; private set; }

        public void BeforeSave() => Saves++;
        public void AfterLoad() => Loaded = Hills.Count > 0;
    }

    [Fact]
    public void A_record_keeps_all_that_has_a_field_and_nothing_else()
    {
        // Cache is set to 9 so that the 7 found after reading proves it was not saved and its
        // initialiser ran.
        var world = new World(new(), "Mars") { Heat = 0.1, Wind = 1.5f, Ticks = long.MaxValue, Wet = true, Colour = Colour.Green, OnChange = () => { }, Cache = 9 };
        world.Hills.Add(new() { Name = "Olympus \"木\"", Height = 21.9 });
        world.Years.Add(2);

        var text = Json.Write(world);
        var read = Json.Read<World>(text)!;

        Assert.Equal(("Mars", 0.1, 1.5f, long.MaxValue, true, Colour.Green), (read.Name, read.Heat, read.Wind, read.Ticks, read.Wet, read.Colour));
        Assert.Equal(("Olympus \"木\"", 21.9), (read.Hills.Single().Name, read.Hills.Single().Height));
        // Years starts out as [1], so a reader that added to the list instead of replacing its
        // content would give 1, 1, 2.
        Assert.Equal([1, 2], read.Years);
        // Saves is 1 because BeforeSave runs before the text is made, so its change is saved too.
        Assert.Equal((7, 1, true), (read.Cache, read.Saves, read.Loaded));
        // Inherited fields come first, under names that start in lower case.
        Assert.StartsWith("{\"below\":1,\"", text);
        Assert.DoesNotContain("Double", text);
        Assert.DoesNotContain("onChange", text);
        // Writing the copy raises the count to 2; all other text must stay equal, order included.
        Assert.Equal(text.Replace("\"saves\":1", "\"saves\":2"), Json.Write(read));
    }

    [Fact]
    public void Older_shapes_are_read()
    {
        // Numbers and booleans may come as texts, and a number may stand for a text or an enum.
        // The unknown "gone" is skipped with its content, null leaves home and hills as
        // initialised, and an object where a number belongs gives 0.
        var read = Json.Read<World>("""
            {"heat":"12.5","wind":"NaN","ticks":"7","wet":"True","name":42,"below":3.0,"gone":{"a":[1]},"home":null,"hills":null,"saves":{"a":1},"colour":1}
            """)!;

        Assert.Equal((12.5, 0f, 7L, true, "42", 3, Colour.Green), (read.Heat, read.Wind, read.Ticks, read.Wet, read.Name, read.Below, read.Colour));
        Assert.Equal(("hill", 0, 0), (read.Home.Name, read.Hills.Count, read.Saves));
    }

    /// <summary>
    /// Colour ends at 1, so 9 is pulled down to 1 and -9 up to 0.
    /// </summary>
    [Theory]
    [InlineData("9", 1)]
    [InlineData("-9", 0)]
    [InlineData("null", 0)]
    public void Damaged_lists_lose_their_holes_and_numbers_come_into_range(string number, int colour)
    {
        var read = Json.Read<World>($$"""{"hills":[null,{"name":"Olympus"},null],"colour":{{number}},"heat":1e999}""")!;
        var texts = Json.Read<LMDictionary>("""{"entries":[null,{"key":"a"},{"value":"b"},{"key":"c","value":"d"}]}""")!;

        // Heat starts at 5, so the 0 shows that 1e999, too large for a double, was replaced rather
        // than skipped.
        Assert.Equal(("Olympus", colour, 0), (read.Hills.Single().Name, (int)read.Colour, read.Heat));
        Assert.Equal([new("c", "d")], texts.Entries);
    }

    /// <summary>
    /// The last text is sound JSON, but World knows none of its names, so it counts as some other
    /// record.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"heat\":1")]
    [InlineData("[1]")]
    [InlineData("null")]
    [InlineData("{\"town\":\"Mars\",\"year\":5}")]
    public void What_is_no_record_gives_none(string text) => Assert.Null(Json.Read<World>(text));

    [Fact]
    public void What_JSON_cannot_say_does_not_stop_a_save()
    {
        // Half of a surrogate pair has no UTF-8 form, so only the start of the name is compared
        // below; NaN and infinity have no JSON number and come back as 0.
        var world = new World(new(), "cut \ud83d") { Heat = double.NaN, Wind = float.PositiveInfinity };

        var read = Json.Read<World>(Json.WriteBytes(world))!;

        Assert.Equal((0, 0), (read.Heat, read.Wind));
        Assert.StartsWith("cut ", read.Name);
    }
}
