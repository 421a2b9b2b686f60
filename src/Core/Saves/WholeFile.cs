namespace Oravine.Core;

/// <summary>Files that are replaced whole or not at all.</summary>
public static class WholeFile
{
    private const int Attempts = 5;

    public static void Write(string path, ReadOnlySpan<byte> data) =>
        Write(path + ".new", data, fresh => File.Move(fresh, path, overwrite: true));

    /// <param name="replace">Puts the finished file into its place.</param>
    public static void Write(string fresh, ReadOnlySpan<byte> data, Action<string> replace)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(fresh)!);
        try
        {
            using (var file = File.Create(fresh))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }

            replace(fresh);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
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
