using System.Reflection;

namespace Tavo.Platform;

/// <summary>The files that ship inside the program's libraries, named by their path from the repository's root.</summary>
public static class Assets
{
    const string LibraryPrefix = "Tavo.";

    static readonly Lock gate = new();
    static readonly Dictionary<string, Assembly> owners = [];
    static readonly HashSet<Assembly> listed = [];

    /// <summary>The libraries that are in memory: a family of games joins them when one of its games is opened.</summary>
    static IEnumerable<Assembly> LoadedLibraries => AppDomain.CurrentDomain.GetAssemblies()
        .Where(library => library.FullName!.StartsWith(LibraryPrefix, StringComparison.Ordinal));

    /// <summary>Platform, kit and all families, without "Tavo.r2r", the native code of the published program.</summary>
    static IEnumerable<Assembly> AllLibraries => Directory
        .EnumerateFiles(AppContext.BaseDirectory, $"{LibraryPrefix}*.dll")
        .Select(file => Path.GetFileNameWithoutExtension(file))
        .Where(name => char.IsUpper(name[LibraryPrefix.Length]))
        .Select(Assembly.Load);

    public static bool Exists(string path) => OwnerOf(path) != null;

    /// <summary>As <see cref="Exists"/>, but never loads a family of games to find out.</summary>
    public static bool IsAtHand(string path) => OwnerAmong(() => LoadedLibraries, path) != null;

    /// <summary>All paths that begin with <paramref name="folder"/>, in order.</summary>
    public static IEnumerable<string> List(string folder)
    {
        lock (gate)
        {
            Include(AllLibraries);
            return [.. owners.Keys.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        }
    }

    public static Stream Open(string path) =>
        OwnerOf(path)?.GetManifestResourceStream(path) ?? throw new FileNotFoundException($"No asset {path}");

    public static string Text(string path)
    {
        using var reader = new StreamReader(Open(path));
        return reader.ReadToEnd();
    }

    static Assembly? OwnerOf(string path) => OwnerAmong(() => LoadedLibraries, path) ?? OwnerAmong(() => AllLibraries, path);

    static Assembly? OwnerAmong(Func<IEnumerable<Assembly>> libraries, string path)
    {
        lock (gate)
        {
            if (!owners.ContainsKey(path))
                Include(libraries());
            return owners.GetValueOrDefault(path);
        }
    }

    static void Include(IEnumerable<Assembly> libraries)
    {
        foreach (var library in libraries.Where(listed.Add))
        {
            foreach (string path in library.GetManifestResourceNames())
                owners[path] = library;
        }
    }
}
