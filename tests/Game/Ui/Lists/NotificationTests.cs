using Oravine.Engine;

namespace Oravine.Game.Tests;

public class NotificationTests
{
    private static readonly List<string> Heard = [];

    [Fact]
    public void Only_the_open_screen_hears_and_its_failure_stays_its_own()
    {
        using var ui = new Headless();
        Heard.Clear();

        ui.Stage.PostNotification("nobody");
        ui.Stage.Open(() => new FirstScreen());
        ui.Frame(0.01);
        ui.Stage.PostNotification("news");
        ui.Stage.Open(() => new SecondScreen());
        ui.Frame(0.01);
        ui.Stage.PostNotification("news");

        Assert.Equal(["first news", "second news"], Heard);
    }

    private sealed class FirstScreen : ViewController
    {
        public override void OnNotification(string name) => Heard.Add($"first {name}");
    }

    private sealed class SecondScreen : ViewController
    {
        public override void OnNotification(string name)
        {
            Heard.Add($"second {name}");
            throw new InvalidOperationException();
        }
    }
}
