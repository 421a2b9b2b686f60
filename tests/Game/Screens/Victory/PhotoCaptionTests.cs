using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PhotoCaptionTests
{
    [Fact]
    public void The_picture_holds_all_of_it_however_large_the_interface_is()
    {
        using var screen = new OpenGameScreen();
        (screen.Game.Difficulty, screen.Game.IsUsingBiospheres) = (LMGameDifficulty.Expert, true);
        screen.Stage.Screen.WantedUnits = 600;
        screen.Stage.Open<HistoryViewController>();
        screen.Hand.Wait(0.5);

        screen.Stage.Find("SafeArea")!.AddChild("Caption").Add(new PhotoCaption(screen.Game));

        Assert.True(screen.Shows("Expert - Biospheres"));
        Assert.Equal([], GalleryFaults.CutTexts(screen.Stage));
    }
}
