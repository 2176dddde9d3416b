using System.Formats.Tar;
using System.IO.Compression;
using System.Text;

namespace QV;

/// <summary>The SDK's toolbox. File operations answer whether they worked, unless they say that they throw.</summary>
public static class Utility
{
    const string Module = "Utility";

    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    // The usual encoding of files refuses a whole text for half an emoji, which cutting a statistics field can leave.
    static readonly UTF8Encoding lenientUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: false);

    /// <summary>The empty text when the file is missing or unreadable.</summary>
    public static string ReadFromFile(string path)
    {
        var text = "";
        if (!File.Exists(path))
            QVLogger.info(Module, "File doesnot exist");
        else
            Attempt(() => text = File.ReadAllText(path), _ => QVLogger.info(Module, "error in reading from file"));
        return text;
    }

    public static bool FileExists(string path) => File.Exists(path);

    public static bool CreateFile(string path) => File.Exists(path) || WriteToFile(path, "\n");

    public static bool WriteToFile(string path, string data) => Attempt(() => File.WriteAllText(path, data, lenientUtf8));

    public static bool AppendDataToFile(string path, string data) => Attempt(
        () => File.AppendAllText(path, data, lenientUtf8),
        error => QVLogger.info(Module, "error in appending data to file " + error));

    public static bool DeleteFile(string path) =>
        !File.Exists(path) || Attempt(() => File.Delete(path), _ => QVLogger.error(Module, "error in Deleting file"));

    public static bool DirExists(string path) => Directory.Exists(path);

    public static bool CreateDir(string path) => Attempt(() => Directory.CreateDirectory(path));

    /// <summary>None when the folder does not exist.</summary>
    public static string[]? GetAllFiles(string path)
    {
        string[]? files = null;
        if (Directory.Exists(path))
            Attempt(() => files = [.. Directory.GetFiles(path).Order(StringComparer.Ordinal)]);
        return files;
    }

    /// <summary>Throws when the move fails.</summary>
    public static void RenameFile(string oldFileName, string newFileName)
    {
        if (File.Exists(oldFileName))
            File.Move(oldFileName, newFileName);
    }

    /// <summary>
    /// Unpacks "name-version.gz" as "name" and answers its path, or "" when it is there already. Throws on failure.
    /// </summary>
    public static string UncompressFile(string path, string extractPath)
    {
        var source = Path.GetFullPath(path);
        var target = Path.Combine(Path.GetFullPath(extractPath), Path.GetFileName(source).Split('-')[0]);
        if (File.Exists(target))
            return "";

        QVLogger.error(Module, $"FileName is {source} newFileName is {target}");
        using var packed = new GZipStream(File.OpenRead(source), CompressionMode.Decompress);
        try
        {
            using var unpacked = File.Create(target);
            packed.CopyTo(unpacked);
        }
        catch
        {
            // Half a file would pass for a whole one at the next call.
            DeleteFile(target);
            throw;
        }
        return target;
    }

    /// <summary>
    /// Unpacks the archive with its top folder replaced by <paramref name="extractFolder"/>. Throws on failure.
    /// </summary>
    /// <exception cref="InvalidDataException">An entry would land outside that folder.</exception>
    public static void ExtractTarGz(string filename, string extractPath, string extractFolder)
    {
        var folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Path.Combine(extractPath, extractFolder)));

        // The checksum stands behind the last entry: reading up to it first keeps a damaged archive from replacing any file.
        using (var whole = Unpacked())
            whole.CopyTo(Stream.Null);

        using var archive = new TarReader(Unpacked());
        while (archive.GetNextEntry() is { } entry)
        {
            var name = entry.Name.StartsWith("./", StringComparison.Ordinal) ? entry.Name[2..] : entry.Name;
            var target = Path.GetFullPath(name[(name.IndexOf('/') + 1)..], folder);
            if (target != folder && !target.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                throw new InvalidDataException($"The entry {entry.Name} leaves its folder.");

            // Links are never made: a later entry could write through them.
            if (entry.EntryType == TarEntryType.Directory || name.EndsWith('/'))
            {
                Directory.CreateDirectory(name.Contains('/') ? target : folder);
            }
            else if (entry.EntryType is TarEntryType.RegularFile or TarEntryType.V7RegularFile)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                using var file = File.Create(target);
                entry.DataStream?.CopyTo(file);
            }
        }

        GZipStream Unpacked() => new(File.OpenRead(filename), CompressionMode.Decompress);
    }

    public static void HandleUxoException(Exception e, Action<ErrorResponse> sendDataToObservable, CrashReport_Action errorAction)
    {
        CrashReportUtils.sendCrashLogs(errorAction, e.ToString());
        sendDataToObservable(new ErrorResponse(e.ToString()));
    }

    /// <summary>Counts one queued row when statistics run.</summary>
    public static void sendStats(
        string? counter, int count, string? kingdom, string? phylum = "", string? classs = "", string? family = "",
        string? genus = "") =>
        StatsController.GetInstance()?.Count(counter, count, kingdom, phylum, classs, family, genus);

    public static void AddDebugCrashReportLog(string log) => QVLogger.sendCrashLogs(log);

    public static void AddDebugCrashReportLogException(Exception e) => QVLogger.sendCrashException(e);

    static bool Attempt(Action operation, Action<Exception>? failed = null)
    {
        try
        {
            operation();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            failed?.Invoke(error);
            return false;
        }
    }
}
