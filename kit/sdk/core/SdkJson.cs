using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace QV;

/// <summary>
/// The JSON of the SDK's files and protocols: members by field name, every member written, and readers that take
/// a number for a text and the other way round, as the servers mix them.
/// </summary>
static class SdkJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new AnyAsText(), new JsonStringEnumConverter<ApiErrorCode>() },
    };

    static readonly JsonSerializerOptions indented = new(Options) { WriteIndented = true, NewLine = "\n" };

    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    public static string WriteIndented(object? value) => JsonSerializer.Serialize(value, indented);

    public static JsonNode? ToNode(object? value) => JsonSerializer.SerializeToNode(value, Options);

    public static T? Read<T>(string text) => WithoutQuoting(() => JsonSerializer.Deserialize<T>(text, Options));

    public static T? Read<T>(JsonNode? node) => node.Deserialize<T>(Options);

    /// <summary>None for a text that is not such a record.</summary>
    public static T? TryRead<T>(string? text) where T : class
    {
        try
        {
            return text == null ? null : Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>An object of sections, each an object of entries in their text form. A blank text has no sections.</summary>
    public static Dictionary<string, Dictionary<string, string?>> ReadSections(string? text)
    {
        var sections = string.IsNullOrWhiteSpace(text) ? null : Read<Dictionary<string, Dictionary<string, string?>?>>(text);
        return sections?.ToDictionary(section => section.Key, section => section.Value ?? []) ?? [];
    }

    public static JsonObject ParseObject(string text) =>
        WithoutQuoting(() => JsonNode.Parse(text)) as JsonObject ?? throw new JsonException("A JSON object was expected.");

    /// <summary>The parser's own errors can quote all the rest of the text, tokens included, and errors end up in logs.</summary>
    static T WithoutQuoting<T>(Func<T> parse)
    {
        try
        {
            return parse();
        }
        catch (JsonException error)
        {
            throw new JsonException(
                $"Unreadable JSON in line {error.LineNumber + 1} at byte {error.BytePositionInLine} {error.Path}".TrimEnd());
        }
    }

    sealed class AnyAsText : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? reader.GetString() : JsonElement.ParseValue(ref reader).GetRawText();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value);
    }
}
