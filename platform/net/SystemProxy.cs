using System.Net;

namespace Tavo.Platform;

/// <summary>The system's proxy, but never for this machine itself, which a proxy could not reach.</summary>
sealed class SystemProxy : IWebProxy
{
    public static SystemProxy Shared { get; } = new();

    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set => HttpClient.DefaultProxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
