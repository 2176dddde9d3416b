using System.Text;

namespace Tavo.Platform;

/// <summary>
/// Tokens and keys, apart from the preferences in a file that only this user can open
/// (on Windows the profile folder's own access list sees to that).
/// </summary>
public static class Secrets
{
    const string FileName = "secrets.json";

    static readonly Lock gate = new();

    public static string? Get(string key)
    {
        lock (gate)
            return Read().GetValueOrDefault(key);
    }

    public static bool Set(string key, string value) => Change(secrets => secrets[key] = value);

    public static bool Delete(string key) => Change(secrets => secrets.Remove(key));

    static Dictionary<string, string> Read() => Records.Load<Dictionary<string, string>>(FileName) ?? [];

    static bool Change(Action<Dictionary<string, string>> change)
    {
        lock (gate)
        {
            var secrets = Read();
            change(secrets);
            return DataFolder.WriteBytes(FileName, Encoding.UTF8.GetBytes(Records.ToJson(secrets)), ownerOnly: true);
        }
    }
}
