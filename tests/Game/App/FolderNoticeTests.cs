using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class FolderNoticeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("worlds").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("English", nameof(FolderNotice.Open), "can't write there", "Ok")]
    [InlineData("English", nameof(FolderNotice.OpenWaiting), "still saving your worlds", "Cancel")]
    [InlineData("German", nameof(FolderNotice.OpenSecond), "läuft schon", "Ok")]
    [InlineData("", nameof(FolderNotice.OpenSecond), "已经在运行", "Ok")]
    [InlineData("", nameof(FolderNotice.OpenSecond), "already running", "Ok")]
    public void Why_there_is_no_game_stands_there_in_the_players_language_until_he_has_read_it(
        string chosen, string what, string says, string answer)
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
        typeof(FolderNotice).GetMethod(what)!.Invoke(notice, null);
        ui.Hand.Wait(1);
        ui.Hand.Tap(new Vector2(5, 5)); // beside it
        ui.Hand.Wait(1);

        Assert.Contains(ui.Hand.Texts(), text => text.Contains(says) && text.Contains(folder) == (what == nameof(FolderNotice.Open)));
        Assert.False(hasClosed);
        ui.Hand.Tap(LMLocalization.StringForKey(answer));
        Assert.True(hasClosed);
    }
}
