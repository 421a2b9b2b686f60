namespace Oravine.Core;

/// <summary>Files that are replaced whole or not at all.</summary>
public static class WholeFile
{
    private const int Attempts = 5;
    private const UnixFileMode OnlyOwner = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    // Windows moves and replaces nothing that another program is looking into.
    private static readonly int MovingAttempts = OperatingSystem.IsWindows() ? 10 : 1;

    public static void Write(string path, ReadOnlySpan<byte> data) =>
        Write(path + ".new", data, fresh => File.Move(fresh, path, overwrite: true));

    /// <param name="replace">Puts the finished file into its place.</param>
    /// <param name="isSecret">Other users of the computer can't read it, not even for a moment.</param>
    public static void Write(string fresh, ReadOnlySpan<byte> data, Action<string> replace, bool isSecret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(fresh)!);
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
            if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = OnlyOwner;
            using (var file = new FileStream(fresh, options))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }

            Patiently(() => replace(fresh));
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    /// <summary>For what moves, replaces or deletes files: another program may look into a new one for a moment.</summary>
    internal static void Patiently(Action move)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                move();
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && attempt < MovingAttempts)
            {
                Thread.Sleep(50);
            }
        }
    }

    /// <summary>From now on other users of the computer can't read the file, or look into the folder.</summary>
    public static void Hide(string path)
    {
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, Directory.Exists(path) ? OnlyOwner | UnixFileMode.UserExecute : OnlyOwner);
    }

    /// <summary>None when there is no such file. Another program may hold a file for a moment, so one refusal is no answer.</summary>
    public static byte[]? Read(string path)
    {
        for (var attempt = 1; File.Exists(path); attempt++)
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (attempt == Attempts)
                {
                    Log.Error($"Reading {Path.GetFileName(path)}", error);
                    return null;
                }

                Thread.Sleep(20);
            }
        }

        return null;
    }
}
