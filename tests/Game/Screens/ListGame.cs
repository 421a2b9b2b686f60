using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>A game on Mars, past its tutorial, and a screen on which its lists are opened.</summary>
internal static class ListGame
{
    public static LMGame New()
    {
        GalleryPage.Speak("English");
        return InAnyLanguage();
    }

    public static LMGame InAnyLanguage() => new(new Surroundings
    {
        Clock = new ManualClock(),
        Chance = new Chance(1),
        Settings = new MemorySettings(),
        Account = new LMData(),
        Fleet = new FleetDataSaveLoad(),
    }, "Mars") { HasStarted = true };

    public static Headless Open(LMBaseTableViewController list) => Headless.Open(root =>
    {
        root.AddChild("SafeArea").Add<Canvas>();
        root.AddChild("List").Add(list);
        list.SetupTableView(0, 0, 360, 405);
    });
}
