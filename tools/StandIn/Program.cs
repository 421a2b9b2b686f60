/*
 * Runs the server until the process is killed, on port 0 when no number is given, and leaves its
 * settings in services.txt if a folder is named.
 */
using Oravine.StandIn;

var port = int.TryParse(After("--port"), out var wanted) ? wanted : 0;
using var server = new StandInServer(port);

// Whoever waits for this file finds it whole.
if (After("--services") is { } folder)
{
    var file = Path.Combine(folder, "services.txt");
    var channel = After("--channel") is { } name ? $"channel = {name}\n" : "";
    File.WriteAllText(file + ".new", server.Settings + channel);
    File.Move(file + ".new", file, overwrite: true);
}

Console.WriteLine(server.Address);
Thread.Sleep(Timeout.Infinite);

// Null when the word is missing or stands last.
string? After(string word) => args.SkipWhile(other => other != word).ElementAtOrDefault(1);
