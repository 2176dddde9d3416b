namespace Tavo.Platform;

public sealed record HttpOptions
{
    /// <summary>Real seconds for the whole exchange, the reply's body included.</summary>
    public float TimeOut { get; init; } = 15;

    public int MaxReplyBytes { get; init; } = 4 << 20;

    public IReadOnlyList<(string Name, string Value)> Headers { get; init; } = [];

    /// <summary>Ends the request early, as a time-out would.</summary>
    public CancellationToken Cancellation { get; init; }
}
