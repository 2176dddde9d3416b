using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tavo.Platform;

/// <summary>
/// Plain records as JSON: each public field (or settable property) under its own name, missing members keep their
/// defaults, maps keep their order. The caller names the type; nothing is created by a name found in the text.
/// A map that loses and gains entries must be an <see cref="OrderedDictionary{TKey, TValue}"/> to keep its order.
/// </summary>
public static class Records
{
    static readonly JsonSerializerOptions compact = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepOnlyState } },
    };

    static readonly JsonSerializerOptions indented = new(compact) { WriteIndented = true };

    static readonly JsonSerializerOptions lenient = new(compact)
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = compact.NumberHandling | JsonNumberHandling.AllowReadingFromString,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>Enumerations are written as numbers, and read as numbers or names.</summary>
    public static string ToJson<T>(T record, bool indent = false) =>
        JsonSerializer.Serialize(record, indent ? indented : compact);

    /// <summary>For text that ships with the program.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T FromJson<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, lenient) ?? throw new JsonException($"null is no {typeof(T).Name}");

    /// <summary>For text from outside.</summary>
    public static bool TryFromJson<T>(string? json, [NotNullWhen(true)] out T? record)
    {
        try
        {
            record = FromJson<T>(json ?? "")!;
            return true;
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException)
        {
            record = default;
            return false;
        }
    }

    public static T FromAsset<T>(string path) => FromJson<T>(Assets.Text(path));

    public static bool Save<T>(string fileName, T record) => DataFolder.WriteText(fileName, ToJson(record));

    /// <summary>Takes the record as it is now, and does not wait for the disk: see <see cref="DataFolder.WriteTextBehind"/>.</summary>
    public static void SaveBehind<T>(string fileName, T record) => DataFolder.WriteTextBehind(fileName, ToJson(record));

    /// <summary>Null when the file is missing. One that is damaged, or fails <paramref name="isSound"/>, is put aside.</summary>
    public static T? Load<T>(string fileName, Func<T, bool>? isSound = null) where T : class
    {
        if (DataFolder.ReadText(fileName) is not { } json)
            return null;
        if (TryFromJson<T>(json, out var record) && Passes(record, isSound))
            return record;

        DataFolder.PutAside(fileName, $"it holds no sound {typeof(T).Name}");
        return null;
    }

    static bool Passes<T>(T record, Func<T, bool>? isSound)
    {
        try
        {
            return isSound?.Invoke(record) ?? true;
        }
        catch (Exception)
        {
            // A check that trips over the record has found it unsound.
            return false;
        }
    }

    static void KeepOnlyState(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.Name.Contains("AnonymousType"))
            return;

        foreach (var member in type.Properties.ToArray())
        {
            if (member.Set is not { } set)
            {
                if (member.AssociatedParameter == null)
                    type.Properties.Remove(member);
            }
            else if (!member.IsSetNullable && !member.PropertyType.IsValueType)
            {
                // A null where the record allows none counts as a missing member.
                member.IsSetNullable = true;
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
            }
        }
    }
}
