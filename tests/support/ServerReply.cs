using System.Text;

namespace Tavo.Tests;

/// <summary>The bytes that the <see cref="LoopbackServer"/> sends before it hangs up, after a delay in real seconds.</summary>
public sealed record ServerReply(byte[] Wire, float Delay = 0)
{
    public static ServerReply Drop => new([]);

    public static ServerReply Silence => new([], Delay: 3600);

    public static ServerReply Nonsense => new("these are not the words of a web server\r\n\r\n"u8.ToArray());

    /// <summary>A good reply that breaks off in the middle of its body.</summary>
    public static ServerReply CutShort => new(Text(new string('x', 100)).Wire[..^50]);

    public static ServerReply Text(string body, int status = 200) => Bytes(Encoding.UTF8.GetBytes(body), status);

    public static ServerReply Bytes(byte[] body, int status = 200)
    {
        var head = $"HTTP/1.1 {status} Status\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        return new([.. Encoding.ASCII.GetBytes(head), .. body]);
    }
}
