/*
 * Checks the set-like list helpers: adding skips what is present, even within the added batch,
 * while excluding drops only the first match.
 */
namespace Oravine.Core.Tests;

public class ListExtensionsTests
{
    [Fact]
    public void Lists_can_be_used_as_sets()
    {
        List<int> numbers = [2];
        numbers.AddObjectsIfAbsent([1, 1, 2]);
        Assert.Equal([2, 1], numbers);

        List<string> texts = ["a", "b", "a", "c"];
        Assert.Equal(["b", "a", "c"], texts.ListByExcludingObject("a"));

        texts.RemoveDuplicateStrings();
        texts.RemoveMultiple(["b", "x"]);
        Assert.Equal(["a", "c"], texts);
    }
}
