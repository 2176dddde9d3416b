namespace IdentityAndSocial;

public enum AuthenticationErrorType { NONE, FB_LOGIN_FAILED, BACKEND_LOGIN_FAILED, GRAPH_API_ERROR, BACKEND_CONFIGURATION_ERROR }

/// <summary>How a login ended. After a failure only the error is filled in.</summary>
public sealed class AuthenticationEventArgs : EventArgs
{
    public AuthenticationErrorType Error { get; init; }

    public BackendSession? AuthenticationContext { get; init; }

    public StartupData? StartupData { get; init; }

    public bool Succeeded => Error == AuthenticationErrorType.NONE;

    public string BackendId => AuthenticationContext?.AccountId ?? "";

    public string SessionTicket => AuthenticationContext?.Ticket ?? "";
}
