namespace Tavo.Platform;

public enum DeepLinkStatus { Found, NotFound, Error }

public sealed class DeepLink(DeepLinkStatus status, IReadOnlyDictionary<string, string> values) : EventArgs
{
    public DeepLinkStatus Status => status;

    public IReadOnlyDictionary<string, string> Values => values;

    /// <summary>The link was followed before the app was installed.</summary>
    public bool IsDeferred => Value("is_deferred").Equals("true", StringComparison.OrdinalIgnoreCase);

    public string Value(string name) => values.GetValueOrDefault(name, "");
}

/// <summary>Hears where the install and this start came from. The data are JSON objects.</summary>
public interface IConversionListener
{
    void onConversionDataSuccess(string conversionData);

    void onConversionDataFail(string error);

    void onAppOpenAttribution(string attributionData);

    void onAppOpenAttributionFailure(string error);
}

public interface IAttribution
{
    event EventHandler<DeepLink>? DeepLinkReceived;

    bool IsDebug { get; set; }

    string DeviceId { get; }

    void Initialize(string developerKey, string appId, IConversionListener listener);

    void Start();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    /// <summary>Always answers; with an empty text when no link can be made.</summary>
    void GenerateInviteLink(string templateId, IReadOnlyDictionary<string, string> parameters, Action<string> done);
}
