using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public class ArchiveArticlesTests
{
    /// <summary>The heading leaves the number out, and nothing else.</summary>
    [Fact]
    public void Every_language_numbers_the_titles_alike()
    {
        var files = Assets.Find();
        Assert.All(Language.All.Where(language => language != Language.English), language =>
        {
            var texts = PoFile.Read(File.ReadAllBytes(files.PathOf("texts", $"{language.Name}.po")!)).ToDictionary(entry => entry.Key, entry => entry.Text);
            Assert.All(ArchiveArticles.All, article => Assert.Matches($@"^{article.Title[..ArchiveArticle.NumberLength].Replace(".", @"\.")}\S", texts[article.Title]));
        });
    }
}
