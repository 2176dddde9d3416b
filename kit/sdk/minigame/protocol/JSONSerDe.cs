using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace QV;

/// <summary>Reads records that name their own class. A text can only name a class that was registered.</summary>
/// <param name="fqTypeField">The member that holds the full name of the class.</param>
public sealed class JSONSerDe<T>(string fqTypeField) where T : class
{
    static readonly ConcurrentDictionary<string, Type> sharedTypeCache = new();

    public static void Register<TRecord>() where TRecord : T => sharedTypeCache[typeof(TRecord).FullName!] = typeof(TRecord);

    public string Serialize(object o) => SdkJson.Write(o);

    public T? DeSerialize(string jsonData)
    {
        var record = JsonNode.Parse(jsonData) as JsonObject ?? throw new InvalidCastException("A JSON object was expected.");
        var name = record[fqTypeField]?.ToString() ?? "";
        if (!sharedTypeCache.TryGetValue(name, out var type))
            throw new Exception($"Unable to find type {name} for data {jsonData}");
        return (T?)record.Deserialize(type, SdkJson.Options);
    }
}
