namespace QV;

public static class UxoSerializationUtil
{
    /// <summary>The record as JSON; the empty text when it cannot be written.</summary>
    public static string ToJson(object? obj)
    {
        try
        {
            return SdkJson.Write(obj);
        }
        catch (Exception)
        {
            return "";
        }
    }

    public static PlayerLoadResponse? CreateUxoResponseFromJSON(string? jsonString) =>
        SdkJson.TryRead<PlayerLoadResponse>(jsonString);
}
