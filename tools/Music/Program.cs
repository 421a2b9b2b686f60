using Oravine.Music;

// Names are those by which the game asks for its sounds.
(string Name, Func<Stereo> Play)[] pieces =
[
    ("Music/Kasei", Kasei.Play),
    ("Music/Nirgal", Nirgal.Play),
    ("Music/Main interface music1", FirstLight.Play),
    ("Music/Main interface music2", NightSide.Play),
    ("Music/Harmakhis", Harmakhis.Play),
    ("Music/Flood", Flood.Play),
    ("Music/SnowStorm", SnowStorm.Play),
    ("Music/Lava", Lava.Play),
    ("Audio/blip", Blip.Play),
];

if (args.Length == 0)
{
    Console.WriteLine("Usage: Music FOLDER [NAME ...]   renders the game's sounds as .ogg; needs oggenc (package vorbis-tools)");
    Console.WriteLine("Names: " + string.Join(", ", pieces.Select(piece => piece.Name)));
    return 1;
}

foreach (var (name, play) in pieces.Where(piece => args.Length == 1 || args[1..].Contains(piece.Name)))
{
    var path = Path.Combine(args[0], name + ".ogg");
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    OggFile.Write(path, play());
    Console.WriteLine($"{path}   {new FileInfo(path).Length / 1000} kB");
}
return 0;
