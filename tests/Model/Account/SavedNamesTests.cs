using System.Collections;
using System.Text.Json.Serialization.Metadata;
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>What stands in players' files must be found under its name for ever. New names join the list beside this test.</summary>
public class SavedNamesTests
{
    private static readonly string List = Path.Combine(AppContext.BaseDirectory, "Account", "SavedNames.txt");

    [Fact]
    public void No_saved_name_is_lost_and_each_is_listed()
    {
        var known = File.ReadAllLines(List);
        var saved = Names();

        Assert.Empty(known.Except(saved));
        Assert.True(saved.Except(known).ToArray() is [], "Add to SavedNames.txt:\n" + string.Join('\n', saved.Except(known)));
    }

    private static string[] Names()
    {
        var seen = new HashSet<Type>();
        var names = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var root in new[] { typeof(LMSavedGame), typeof(LMSavedGameSummary), typeof(LMData), typeof(FleetData), typeof(DeviceData) }) Visit(root);
        return [.. names];

        void Visit(Type type)
        {
            if (Nullable.GetUnderlyingType(type) is { } inner) type = inner;
            if (type.IsArray) Visit(type.GetElementType()!);
            if (typeof(IEnumerable).IsAssignableFrom(type)) foreach (var argument in type.GetGenericArguments()) Visit(argument);
            if (!type.Namespace!.StartsWith("Oravine") || !seen.Add(type)) return;

            var info = Json.Options.GetTypeInfo(type);
            if (info.Kind != JsonTypeInfoKind.Object) return;
            foreach (var member in info.Properties.Where(member => member.Get is not null))
            {
                names.Add($"{type.Name}.{member.Name}");
                Visit(member.PropertyType);
            }
        }
    }
}
