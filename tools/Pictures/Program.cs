using Oravine.Pictures;

// Tells what a change does to the played pictures, the most changed first:   dotnet run --project tools/Pictures BEFORE AFTER
// Both are folders that artifacts/play was copied to. Each pair lies side by side in artifacts/changes, what differs in a frame.
if (args is not [var before, var after])
{
    Console.Error.WriteLine("Two folders of played pictures are needed: the old ones, then the new ones.");
    return 2;
}

var (old, fresh) = (PicturesIn(before), PicturesIn(after));
Change[] changes =
[
    .. old.Intersect(fresh).AsParallel()
        .Select(picture => Change.Between(picture, Path.Combine(before, picture), Path.Combine(after, picture)))
        .OfType<Change>().OrderByDescending(change => change.Share).ThenBy(change => change.Picture, StringComparer.Ordinal),
];

var folder = Directory.CreateDirectory("artifacts/changes");
foreach (var former in folder.GetFiles("*.png")) former.Delete();
Parallel.For(0, changes.Length, at =>
    changes[at].LaySideBySide(Path.Combine(folder.FullName, $"{at + 1:000} {changes[at].Picture.Replace(Path.DirectorySeparatorChar, ' ')}")));

foreach (var change in changes) Console.WriteLine($"{change.Share,8:0.00%}  {change.Picture}");
foreach (var picture in old.Except(fresh).Order(StringComparer.Ordinal)) Console.WriteLine($"    gone  {picture}");
foreach (var picture in fresh.Except(old).Order(StringComparer.Ordinal)) Console.WriteLine($"     new  {picture}");
Console.WriteLine($"{changes.Length} of {old.Intersect(fresh).Count()} pictures differ{(changes.Length > 0 ? $": see {folder.FullName}" : "")}");
return 0;

static HashSet<string> PicturesIn(string folder) =>
    [.. Directory.EnumerateFiles(folder, "*.png", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file))];
