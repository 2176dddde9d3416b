/*
 * Keeps numbers and strings by key in memory and mirrors them in one JSON file of the data folder.
 * The first access loads the file, and later reads come from memory under the gate. A change sets
 * a flag, and Save hands a snapshot of everything to the write queue, whose thread sets the flag
 * again on failure.
 */
namespace Tavo.Platform;

/// <summary>Small values that outlive the run. A key holds one value; asked for as another type it gives the fallback.</summary>
public static class Preferences
{
    const string FileName = "preferences.json";

    static readonly Lock gate = new();
    static Values? loaded;
    /// <summary>
    /// Volatile because the write callback sets it on the writer thread without the gate. The
    /// callback must not take the gate, since NoteChange can hold it while waiting for that thread.
    /// </summary>
    static volatile bool changed;

    static Preferences() => DataFolder.Leaving += () =>
    {
        // Has to finish before the root changes, as a queued write looks up its path only when it
        // runs.
        SaveAndWait();
        loaded = null;
        changed = false;
    };

    static Values Stored => loaded ??= Records.Load<Values>(FileName) ?? new Values();

    public static int GetInt(string key, int fallback = 0) => Get(static values => values.ints, key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(static values => values.floats, key, fallback);

    public static string GetString(string key, string fallback = "") => Get(static values => values.strings, key, fallback);

    public static void SetInt(string key, int value) => Set(static values => values.ints, key, value);

    public static void SetFloat(string key, float value) => Set(static values => values.floats, key, value);

    public static void SetString(string key, string value) => Set(static values => values.strings, key, value);

    public static bool HasKey(string key)
    {
        lock (gate)
            return Stored.ints.ContainsKey(key) || Stored.floats.ContainsKey(key) || Stored.strings.ContainsKey(key);
    }

    public static void DeleteKey(string key)
    {
        lock (gate)
        {
            if (Stored.Remove(key))
                NoteChange();
        }
    }

    /// <summary>Sends the changes on their way to the disk now. Without it the next frame does.</summary>
    public static void Save()
    {
        lock (gate)
        {
            if (!changed)
                return;

            // Cleared before queueing, so that a failed write can set it again and a later Save
            // retries.
            changed = false;
            DataFolder.WriteTextBehind(FileName, Records.ToJson(Stored), static written =>
            {
                if (!written)
                    changed = true;
            });
        }
    }

    /// <summary>Returns when these changes and all other saves are on the disk.</summary>
    internal static void SaveAndWait()
    {
        Save();
        WriteQueue.Finish();
    }

    static T Get<T>(Func<Values, Dictionary<string, T>> kind, string key, T fallback)
    {
        lock (gate)
            return kind(Stored).GetValueOrDefault(key, fallback) ?? fallback;
    }

    static void Set<T>(Func<Values, Dictionary<string, T>> kind, string key, T value)
    {
        lock (gate)
        {
            if (kind(Stored).TryGetValue(key, out var old) && Equals(old, value))
                return;
            // Clears the key from the other types too: after SetInt("a", 1) and SetString("a",
            // "x"), GetInt("a") gives its fallback.
            Stored.Remove(key);
            kind(Stored)[key] = value;
            NoteChange();
        }
    }

    static void NoteChange()
    {
        changed = true;
        // Of several saves posted by a burst of changes, the first to run writes them all and the
        // rest return early.
        if (Engine.IsRunning && !Engine.IsPaused)
            MainThread.Post(Save);
        else
            SaveAndWait();
    }

    sealed class Values
    {
        public Dictionary<string, int> ints = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, string> strings = [];

        /// <summary>
        /// The single | runs all three removals, where || would stop at the first hit.
        /// </summary>
        public bool Remove(string key) => ints.Remove(key) | floats.Remove(key) | strings.Remove(key);
    }
}
