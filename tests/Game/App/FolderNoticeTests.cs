using Oravine.Engine;
using Xunit;

namespace Oravine.Game.Tests;

public sealed class FolderNoticeTests
{
    [Theory]
    [InlineData("English", "can't write there")]
    [InlineData("ChineseSimplified", "无法写入")]
    public void A_folder_that_cannot_be_written_is_named_until_the_player_has_read_it(string language, string says)
    {
        using var ui = new Headless();
        var hasClosed = false;
        FolderNotice.Open(ui.Stage, "/home/anna/.local/share/Oravine", language, () => hasClosed = true);
        ui.Hand.Wait(1);

        Assert.Contains(ui.Hand.Texts(), text => text.Contains(says) && text.Contains("/home/anna/.local/share/Oravine"));
        Assert.False(hasClosed);
        ui.Hand.Tap(Core.LMLocalization.StringForKey("Ok"));
        Assert.True(hasClosed);
    }
}
