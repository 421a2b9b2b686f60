using Oravine.Engine;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public class ListFitTests
{
    [Theory]
    [InlineData("English", 600)]
    [InlineData("English", 1500)]
    [InlineData("ChineseSimplified", 600)]
    [InlineData("ChineseSimplified", 720)]
    public void The_languages_fit_into_their_popup(string language, int width)
    {
        GalleryPage.Speak(language);
        using var ui = new Headless();
        ui.Stage.Screen.WantedUnits = width;
        ui.Stage.Scenes.Add("Languages", new GalleryPage("Languages", canvas => LanguageSelectionTable.SelectLanguageTapped(canvas.Stage)).Open);
        ui.Stage.Scenes.Load("Languages");
        ui.Hand.Wait(1);

        Assert.Empty(GalleryFaults.In(ui.Stage));
        var list = ui.Stage.First<TableView>()!;
        list.CreatesAllRows = true;
        list.ReloadData();
        var texts = list.Node.AllBelow<Label>().Where(label => label.Node.IsActive && label.Text != "").ToArray();
        Assert.Equal(2 * 12, texts.Length);
        Assert.All(texts, label => Assert.True(
            label.Layout.Box.Width <= label.Frame.Width && label.Layout.Box.Height <= label.Frame.Height, label.Text));
    }
}
