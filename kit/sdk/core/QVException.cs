namespace QV;

/// <summary>A failure of the SDK: its configuration, its caches, the statistics start or the back end.</summary>
public class QVException : Exception
{
    /// <summary>What the back end said, or that it could not be reached; none for every other failure.</summary>
    public ApiError? apiError;

    public QVException()
    {
    }

    public QVException(string message, Exception? inner = null, ApiError? apiError = null) : base(message, inner) =>
        this.apiError = apiError;

    /// <summary>A failure as it may be logged: without the reply's body, which ends the message of a failed post.</summary>
    internal static string Brief(Exception error)
    {
        var codes = error is QVException { apiError: { } api } ? $" ({api.errorCode}, {api.httpCode})" : "";
        return $"{error.GetType().Name}: {error.Message.Split(HttpUtils.WebFailure)[0]}{codes}";
    }
}

/// <summary>The body of the back end's error replies.</summary>
public sealed class ApiError
{
    public ApiErrorCode errorCode;
    public string? errorMessage;
    public int httpCode;
}

public enum ApiErrorCode
{
    not_available,
    Bad_Params,
    Not_allowed,
    Invalid_State,
    Unexpected_Failure,
    UnsupportedClient,
    ConnectionError,
}

/// <summary>The notice of a failed back-end operation.</summary>
public sealed record ErrorResponse(string error);
