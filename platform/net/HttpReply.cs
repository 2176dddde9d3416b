using System.Text;

namespace Tavo.Platform;

public enum HttpOutcome
{
    Success,

    /// <summary>The server answered with a status outside 200 to 299. Its body is kept.</summary>
    ErrorStatus,

    /// <summary>The address is empty or not http(s); nothing was sent.</summary>
    NoAddress,

    /// <summary>The connection could not be made, or broke off.</summary>
    ConnectionFailed,
    TimedOut,
    TooLarge,

    /// <summary>What came back is not HTTP, or not the picture that was asked for.</summary>
    Unreadable,
}

/// <summary>How a request ended. <see cref="Status"/> is 0 when no server answered.</summary>
public sealed record HttpReply(HttpOutcome Outcome, int Status, byte[] Body, string Error = "")
{
    public bool IsSuccess => Outcome == HttpOutcome.Success;

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>Set by <see cref="Http.GetPicture"/> on success.</summary>
    public Sprite? Picture { get; init; }

    internal static HttpReply Failure(HttpOutcome outcome, string error) => new(outcome, 0, [], error);
}
