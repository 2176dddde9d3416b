using System.Reflection;

namespace Tavo.Platform;

/// <summary>The files that ship inside the program, named by their path from the repository's root.</summary>
public static class Assets
{
    static readonly Dictionary<string, Assembly> owners = FindOwners();

    /// <summary>The program's own libraries: platform, kit and the families of games.</summary>
    static IEnumerable<Assembly> Assemblies => Directory
        .EnumerateFiles(AppContext.BaseDirectory, "Tavo.*.dll")
        .Select(file => Assembly.Load(Path.GetFileNameWithoutExtension(file)));

    public static bool Exists(string path) => owners.ContainsKey(path);

    /// <summary>All paths that begin with <paramref name="folder"/>, in order.</summary>
    public static IEnumerable<string> List(string folder) =>
        owners.Keys.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    public static Stream Open(string path) =>
        owners.GetValueOrDefault(path)?.GetManifestResourceStream(path) ?? throw new FileNotFoundException($"No asset {path}");

    public static string Text(string path)
    {
        using var reader = new StreamReader(Open(path));
        return reader.ReadToEnd();
    }

    static Dictionary<string, Assembly> FindOwners()
    {
        var found = new Dictionary<string, Assembly>();
        foreach (var assembly in Assemblies)
        {
            foreach (var path in assembly.GetManifestResourceNames())
                found[path] = assembly;
        }
        return found;
    }
}
