using System.Text;

namespace Tavo.Platform;

/// <summary>
/// The player's own files. Names are relative to <see cref="Root"/> and cannot lead out of it.
/// Trouble with the disk is logged and reported by the result, never thrown.
/// </summary>
public static class DataFolder
{
    const string CacheName = "cache", ClaimName = "running.lock", TrialName = "trial.new";

    /// <summary>Setting it forgets everything that was read from the folder before, as a new start would.</summary>
    public static string Root
    {
        get;
        set
        {
            Leaving?.Invoke();
            WriteQueue.Finish();
            field = Path.TrimEndingDirectorySeparator(Path.GetFullPath(value));
        }
    } = DefaultRoot();

    /// <summary>The folder for files that may be lost at any time.</summary>
    public static string Cache => Path.Combine(Root, CacheName);

    internal static event Action? Leaving;

    /// <summary>
    /// False while another program uses this folder. The claim is the system's lock on an open file, so it ends with the
    /// program, however that ends. A folder that can't be written is nobody's, and the claim is null.
    /// </summary>
    public static bool TryClaim(out IDisposable? claim)
    {
        claim = null;
        try
        {
            Directory.CreateDirectory(Root);
            var opened = File.Open(PathOf(ClaimName), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            if (CanTakeFiles())
                claim = opened;
            else
                opened.Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is not IOException || !File.Exists(PathOf(ClaimName));
        }
    }

    /// <summary>The name under which a file of the cache folder is read and written.</summary>
    public static string InCache(string name) => Path.Combine(CacheName, name);

    public static string PathOf(string name)
    {
        var path = Path.GetFullPath(name, Root);
        if (!path.StartsWith(Root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"{name} lies outside the data folder", nameof(name));
        return path;
    }

    public static bool Exists(string name) => File.Exists(SettledPathOf(name));

    /// <summary>The names of the files in a sub-folder, in order and usable with the other methods.</summary>
    public static IReadOnlyList<string> List(string folder)
    {
        string[] files = [];
        if (Directory.Exists(SettledPathOf(folder)))
            Attempt("list", folder, path => files = Directory.GetFiles(path));
        return [.. files.Select(file => Path.GetRelativePath(Root, file)).Order(StringComparer.Ordinal)];
    }

    /// <summary>The whole file, or null when it is missing or unreadable.</summary>
    public static string? ReadText(string name) =>
        ReadBytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    public static byte[]? ReadBytes(string name)
    {
        byte[]? bytes = null;
        if (Exists(name) && !Attempt("read", name, path => bytes = File.ReadAllBytes(path)))
            PutAside(name, "it cannot be opened");
        return bytes;
    }

    /// <summary>Replaces the file as a whole: after a crash it holds the old text or the new, never a part.</summary>
    public static bool WriteText(string name, string text) => WriteBytes(name, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// As <see cref="WriteText"/>, for saves in the middle of play: it does not wait for the disk. Every later call here, a pause
    /// and the end of the run do, so files change in the order of the calls. <paramref name="done"/> runs on another thread.
    /// </summary>
    public static void WriteTextBehind(string name, string text, Action<bool>? done = null) => WriteQueue.Add(() =>
    {
        bool written = WriteText(name, text);
        done?.Invoke(written);
    });

    public static bool WriteBytes(string name, byte[] bytes, bool ownerOnly = false) => Attempt("write", name, path =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (ownerOnly && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        var beside = $"{path}.{Environment.CurrentManagedThreadId}.new";
        File.Delete(beside);
        try
        {
            using (var stream = new FileStream(beside, options))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    });

    public static bool Delete(string name) => !Exists(name) || Attempt("delete", name, File.Delete);

    public static bool Rename(string name, string newName) =>
        Attempt("rename", name, path => File.Move(path, PathOf(newName), overwrite: true));

    /// <summary>Makes a damaged file count as missing, but keeps it for whoever wants to rescue it.</summary>
    public static void PutAside(string name, string reason)
    {
        Log.Notice($"{name} is put aside: {reason}");
        Rename(name, name + ".damaged");
    }

    /// <summary>Every save is a new file, so an old one that can be opened proves nothing.</summary>
    static bool CanTakeFiles() => Attempt("write", TrialName, path =>
    {
        using var trial = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
        trial.WriteByte(0);
    });

    static string SettledPathOf(string name)
    {
        WriteQueue.Finish();
        return PathOf(name);
    }

    static bool Attempt(string verb, string name, Action<string> operation)
    {
        try
        {
            operation(SettledPathOf(name));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Notice($"Cannot {verb} {name}: {error.Message}");
            return false;
        }
    }

    static string DefaultRoot()
    {
        if (Environment.GetEnvironmentVariable("TAVO_HOME") is { Length: > 0 } home)
            return Path.TrimEndingDirectorySeparator(Path.GetFullPath(home));

        var userData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.GetFullPath(Path.Combine(userData, "Tavo"));
    }
}
