public static class JsonHelper
{
    /// <exception cref="System.Text.Json.JsonException">The text is no array of such records.</exception>
    public static T[] GetJsonArray<T>(string json) => Records.FromJson<Wrapper<T>>($$"""{"m_Array":{{json}}}""").m_Array;

    public sealed class Wrapper<T>
    {
        public T[] m_Array = [];
    }
}
