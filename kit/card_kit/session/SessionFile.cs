using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace VELTO_KIT;

/// <summary>
/// The file in which a table keeps its match. It can hold only the table's own record and card classes,
/// and a card that the record names twice comes back as one card.
/// </summary>
public sealed class SessionFile(string saveName, Type recordType, Type cardType)
{
    static readonly Dictionary<Type, JsonSerializerOptions> formats = [];

    readonly string name = saveName + "_sessionData.sav";

    public string Location => DataFolder.PathOf(name);

    /// <summary>Null when there is no file. One that can't be read, or fails <paramref name="isSound"/>, is deleted.</summary>
    public IGameData? Read(Func<IGameData, bool> isSound)
    {
        if (DataFolder.ReadText(name) is not { } json)
            return null;

        try
        {
            if (JsonSerializer.Deserialize(json, recordType, Format) is IGameData record && isSound(record))
                return record;
            Log.Notice($"{name} holds no match that can be played on");
        }
        catch (Exception error)
        {
            // Also a check that trips over the record has found it unsound.
            Log.Notice($"{name} cannot be read: {error.Message}");
        }

        Delete();
        return null;
    }

    /// <summary>Does not wait for the disk. When that refuses, the file holds what it held before.</summary>
    public void Write(IGameData record) =>
        DataFolder.WriteTextBehind(name, JsonSerializer.Serialize(record, recordType, Format), written =>
        {
            if (written)
                Log.Info("Gamedata Saved");
        });

    /// <summary>False when there was nothing to delete.</summary>
    public bool Delete() => DataFolder.Exists(name) && DataFolder.Delete(name);

    JsonSerializerOptions Format => formats.GetValueOrDefault(cardType) ?? (formats[cardType] = FormatFor(cardType));

    static JsonSerializerOptions FormatFor(Type cardType) => new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
        ReferenceHandler = ReferenceHandler.Preserve,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver().WithAddedModifier(type =>
        {
            if (type.Type == typeof(ICard))
                type.PolymorphismOptions = new() { DerivedTypes = { new JsonDerivedType(cardType, "card") } };
        }),
    };
}
