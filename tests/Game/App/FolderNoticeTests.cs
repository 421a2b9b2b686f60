using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class FolderNoticeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("worlds").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("English", false, "can't write there")]
    [InlineData("German", true, "läuft schon")]
    [InlineData("", true, "已经在运行")]
    [InlineData("", true, "already running")]
    public void Why_there_is_no_game_stands_there_in_the_players_language_until_he_has_read_it(string chosen, bool isInUse, string says)
    {
        using var ui = new Headless();
        var hasClosed = false;
        if (chosen != "")
        {
            var index = new LMData();
            index.Add(LMConstants.LMLanguageSelectionUDKey, chosen);
            new SaveFolder(folder, ui.Stage.Clock, new Encryption()).Write("", Json.WriteBytes(index));
        }

        var notice = new FolderNotice(ui.Stage, folder, null, () => hasClosed = true);
        if (isInUse) notice.OpenSecond();
        else notice.Open();
        ui.Hand.Wait(1);

        Assert.Contains(ui.Hand.Texts(), text => text.Contains(says) && text.Contains(folder) != isInUse);
        Assert.False(hasClosed);
        ui.Hand.Tap(LMLocalization.StringForKey("Ok"));
        Assert.True(hasClosed);
    }
}
