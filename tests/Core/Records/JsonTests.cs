using System.Text.Json.Serialization;

namespace Oravine.Core.Tests;

public class JsonTests
{
    private enum Colour { Red, Green }

    private sealed class Hill
    {
        public string name = "hill";
        public double height;
    }

    private class Ground
    {
        public int below = 1;
    }

    private sealed class World : Ground, IBeforeSave, IAfterLoad
    {
        private World() { }

        public World(Ground from, string name)
        {
            below = from.below;
            Name = name;
        }

        public string Name { get; private set; } = "";
        public readonly List<Hill> hills = [];
        public List<int> Years { get; } = [1];
        public double heat = 5;
        public float wind;
        public long ticks;
        public bool wet;
        public Colour colour;
        public Hill? summit = null;
        public Hill home = new();
        public Action? onChange;
        public string? note = null;
        public double Double => heat * 2;
        [JsonIgnore] public int cache = 7;
        public int saves;
        [JsonIgnore] public bool Loaded { get; private set; }

        public void BeforeSave() => saves++;
        public void AfterLoad() => Loaded = hills.Count > 0;
    }

    [Fact]
    public void A_record_keeps_all_that_has_a_field_and_nothing_else()
    {
        var world = new World(new(), "Mars") { heat = 0.1, wind = 1.5f, ticks = long.MaxValue, wet = true, colour = Colour.Green, onChange = () => { }, cache = 9 };
        world.hills.Add(new() { name = "Olympus \"木\"", height = 21.9 });
        world.Years.Add(2);

        var text = Json.Write(world);
        var read = Json.Read<World>(text)!;

        Assert.Equal(("Mars", 0.1, 1.5f, long.MaxValue, true, Colour.Green), (read.Name, read.heat, read.wind, read.ticks, read.wet, read.colour));
        Assert.Equal(("Olympus \"木\"", 21.9), (read.hills.Single().name, read.hills.Single().height));
        Assert.Equal([1, 2], read.Years);
        Assert.Equal((7, 1, true), (read.cache, read.saves, read.Loaded));
        Assert.StartsWith("{\"below\":1,\"", text);
        Assert.DoesNotContain("Double", text);
        Assert.DoesNotContain("onChange", text);
        Assert.Equal(text.Replace("\"saves\":1", "\"saves\":2"), Json.Write(read));
    }

    [Fact]
    public void Older_shapes_are_read()
    {
        var read = Json.Read<World>("""
            {"heat":"12.5","wind":"NaN","ticks":"7","wet":"True","Name":42,"below":3.0,"gone":{"a":[1]},"home":null,"hills":null,"saves":{"a":1},"colour":1}
            """)!;

        Assert.Equal((12.5, 0f, 7L, true, "42", 3, Colour.Green), (read.heat, read.wind, read.ticks, read.wet, read.Name, read.below, read.colour));
        Assert.Equal(("hill", 0, 0), (read.home.name, read.hills.Count, read.saves));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"heat\":1")]
    [InlineData("[1]")]
    [InlineData("null")]
    public void What_is_no_record_gives_none(string text) => Assert.Null(Json.Read<World>(text));

    [Fact]
    public void What_JSON_cannot_say_does_not_stop_a_save()
    {
        var world = new World(new(), "cut \ud83d") { heat = double.NaN, wind = float.PositiveInfinity };

        var read = Json.Read<World>(Json.WriteBytes(world))!;

        Assert.Equal((0, float.MaxValue), (read.heat, read.wind));
        Assert.StartsWith("cut ", read.Name);
    }
}
