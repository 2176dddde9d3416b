using System.Collections.Specialized;
using System.Text;
using System.Web;

namespace Tavo.Tests;

/// <summary>A request as the <see cref="LoopbackServer"/> received it. The target is the path with its query.</summary>
public sealed record ServerRequest(string Method, string Target, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Path => Target.Split('?')[0];

    public NameValueCollection Query => HttpUtility.ParseQueryString(Target[Path.Length..]);

    public string Text => Encoding.UTF8.GetString(Body);

    public NameValueCollection Form => HttpUtility.ParseQueryString(Text);

    internal static async Task<ServerRequest> Read(Stream stream)
    {
        var start = (await ReadLine(stream)).Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while ((await ReadLine(stream)).Split(':', 2) is [var name, var value])
            headers[name] = value.Trim();

        var body = new byte[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        await stream.ReadExactlyAsync(body);
        return new ServerRequest(start[0], start[1], headers, body);
    }

    // Byte by byte, so that nothing of what follows the head is swallowed by a buffer.
    static async Task<string> ReadLine(Stream stream)
    {
        var line = new StringBuilder();
        var next = new byte[1];
        while (next[0] != '\n')
        {
            await stream.ReadExactlyAsync(next);
            line.Append((char)next[0]);
        }
        return line.ToString().TrimEnd();
    }
}
