using Oravine.Engine;
using Xunit;

namespace Oravine.Game.Tests;

public sealed class FolderNoticeTests
{
    [Theory]
    [InlineData("English", false, "can't write there")]
    [InlineData("ChineseSimplified", false, "无法写入")]
    [InlineData("ChineseSimplified", true, "已经在运行")]
    public void Why_there_is_no_game_stands_there_until_the_player_has_read_it(string language, bool isInUse, string says)
    {
        const string folder = "/home/anna/.local/share/Oravine";
        using var ui = new Headless();
        var hasClosed = false;
        if (isInUse) FolderNotice.OpenSecond(ui.Stage, language, () => hasClosed = true);
        else FolderNotice.Open(ui.Stage, folder, language, () => hasClosed = true);
        ui.Hand.Wait(1);

        Assert.Contains(ui.Hand.Texts(), text => text.Contains(says) && text.Contains(folder) != isInUse);
        Assert.False(hasClosed);
        ui.Hand.Tap(Core.LMLocalization.StringForKey("Ok"));
        Assert.True(hasClosed);
    }
}
