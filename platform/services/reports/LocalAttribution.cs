/*
 * Reports an organic install and no deep link at Start, records events in memory and builds invite
 * links from a setting. Initialize has to come before the posted answer runs, since only it
 * supplies the listener; without one the conversion data are dropped.
 */
namespace Tavo.Platform;

/// <summary>Every install is organic, and nothing leaves the machine.</summary>
public sealed class LocalAttribution : IAttribution
{
    public const string InviteAddressSetting = "inviteLinkUrl";

    IConversionListener? listener;

    public event EventHandler<DeepLink>? DeepLinkReceived;

    public bool IsDebug { get; set; }

    public string DeviceId => Device.UniqueId;

    public Recent<(string Name, IReadOnlyDictionary<string, string> Values)> Events { get; } = new();

    public void Initialize(string developerKey, string appId, IConversionListener listener) => this.listener = listener;

    public void Start()
    {
        MainThread.Post(() => listener?.onConversionDataSuccess("""{"status":"Organic"}"""));
        Deliver(new DeepLink(DeepLinkStatus.NotFound, new Dictionary<string, string>()));
    }

    /// <summary>
    /// ToDictionary copies the values, so a caller may reuse its dictionary without changing the
    /// record.
    /// </summary>
    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Events.Add((name, values.ToDictionary()));

    public void GenerateInviteLink(string templateId, IReadOnlyDictionary<string, string> parameters, Action<string> done)
    {
        var address = AppSettings.Text(InviteAddressSetting).TrimEnd('/');
        // Escaping keeps a value's own & or = from splitting the query: "a&b" becomes "a%26b".
        var query = string.Join('&', parameters.Select(pair =>
            $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        MainThread.Post(() => done(address == "" ? "" : $"{address}/{Uri.EscapeDataString(templateId)}?{query}"));
    }

    /// <summary>Acts as if the player had followed a link.</summary>
    public void Deliver(DeepLink link) => MainThread.Post(() => DeepLinkReceived?.Invoke(this, link));
}
