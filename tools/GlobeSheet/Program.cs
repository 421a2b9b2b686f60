using Oravine.Engine;
using Oravine.Game;
using Raylib_cs;

// Paints how planets look in the game, for a look at all of them at once:   dotnet run --project tools/GlobeSheet [folder]
// A second word picks the cells whose titles hold it, or "close", or "worlds": all named ones as they are found, half-way and as a paradise.
// Or opens a window instead:   stand   any world in any state and light, for store pictures
//                              trailer   a spinning Mars comes alive while one draws back
//                              timelapse [SECONDS [WORLD]]   the game saved last, terraformed in so much time
switch (args.FirstOrDefault())
{
    case "stand":
        Live.Run("Stand", (field, sky) => field.Add(new Stand(sky)));
        return;
    case "trailer":
        Live.Run("Trailer", (field, sky) => field.Add(new Trailer(sky)));
        return;
    case "timelapse":
        var game = TimeLapse.Subject(PlayerFolder.Place, args.ElementAtOrDefault(2));
        var seconds = float.TryParse(args.ElementAtOrDefault(1), out var wanted) && wanted > 0 ? wanted : 90;
        Live.Run("Time-lapse", (field, sky) => field.Add(new TimeLapse(sky, game, seconds)));
        return;
}

var folder = args.Length > 0 ? args[0] : "artifacts/globe";
Directory.CreateDirectory(folder);
var only = args.Length > 1 ? args[1] : "";

VirtualDisplay.Ensure();
Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
Raylib.InitWindow(1280, 720, "Globe sheet");
if (only == "worlds")
{
    foreach (var (state, cells) in Cells.Worlds)
    {
        using var small = new Studio(mapWidth: 1024);
        Sheet.Paint(small, Path.Combine(folder, $"worlds {state}.png"), cells, across: 9, side: 340);
    }
}
else using (var studio = new Studio())
{
    if (only != "close") Sheet.Paint(studio, Path.Combine(folder, "sheet.png"), [.. Cells.All.Where(cell => cell.Title.Contains(only))]);
    if (only is "" or "close") studio.Save(Cells.Close, 1280, 720, new(1315, 360), 675, Path.Combine(folder, "close.png"));
}
Raylib.CloseWindow();
