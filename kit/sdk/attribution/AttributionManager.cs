using System.Text.Json.Nodes;

namespace QV;

/// <summary>Tells the attribution service what the player does, and hears from it which link brought the player.</summary>
public sealed class AttributionManager : Component, IConversionListener
{
    const string Module = "Attribution";

    static AttributionManager? instance;

    readonly List<(string Name, Dictionary<string, string>? Values, Action? HandedOver)> queuedEvents = [];
    TaskCompletionSource<string>? linkRequest;
    bool initialised;
    bool isHotInstance;

    /// <summary>The attribution service's own id of this device; none until it is initialised.</summary>
    public string? AttributionID { get; private set; }

    public bool link_generation_in_progress => linkRequest is { Task.IsCompleted: false };

    public string invitelink { get; private set; } = "";

    /// <summary>For workers, which must not make a scene object.</summary>
    internal static AttributionManager? Existing => instance;

    bool MaySend => initialised && UserManager.SharedController().GetPid() != "";

    public static AttributionManager getInstance() => instance ??=
        SceneManager.Kept.Add(new Node(nameof(AttributionManager))).AddComponent(new AttributionManager { isHotInstance = true });

    public void InitAttribution(string devKey, string appID, bool isDebug)
    {
        var service = Services.Attribution;
        service.IsDebug = isDebug;
        service.Initialize(devKey, appID, this);
        service.DeepLinkReceived -= onDeepLinkReceived;
        service.DeepLinkReceived += onDeepLinkReceived;
        service.Start();
        AttributionID = service.DeviceId;
        initialised = true;
        flushQueuedEvents();
    }

    /// <summary>The event waits in memory until the service is initialised and the player has an id.</summary>
    /// <param name="handedOver">Runs once the service has the event.</param>
    public void sendEvent(string eventName, Dictionary<string, string>? eventValues, Action? handedOver = null)
    {
        if (!MaySend)
        {
            queuedEvents.Add((eventName, eventValues, handedOver));
            return;
        }

        var values = new Dictionary<string, string>(eventValues ?? []) { ["userid"] = UserManager.SharedController().GetPid() };
        Services.Attribution.SendEvent(eventName, values);
        handedOver?.Invoke();
    }

    public void flushQueuedEvents()
    {
        while (queuedEvents is [var first, ..] && MaySend)
        {
            queuedEvents.RemoveAt(0);
            sendEvent(first.Name, first.Values, first.HandedOver);
        }
    }

    public string? getAttributionId() => AttributionID;

    /// <summary>The empty text when no link can be made.</summary>
    public Task<string> generateInviteLink(string onlinkId, IReadOnlyDictionary<string, string> linkParams)
    {
        var request = linkRequest = new TaskCompletionSource<string>();
        var parameters = new Dictionary<string, string>(linkParams) { ["iscache"] = "false", ["is_retargeting"] = "true" };
        Services.Attribution.GenerateInviteLink(onlinkId, parameters, link => request.TrySetResult(invitelink = link));
        return request.Task;
    }

    /// <summary>Blocks until the invite link is there. Not for the main thread, which delivers it.</summary>
    public void CheckLinkGenerationStatus() => linkRequest?.Task.Wait(SdkWorkers.Current.Stopping);

    public void onInviteLinkGenerated(string link)
    {
        invitelink = link;
        linkRequest?.TrySetResult(link);
    }

    public void onConversionDataSuccess(string conversionData) => QVLogger.debug(nameof(onConversionDataSuccess), conversionData);

    public void onConversionDataFail(string error) => QVLogger.debug(nameof(onConversionDataFail), error);

    public void onAppOpenAttribution(string attributionData)
    {
        QVLogger.debug(nameof(onAppOpenAttribution), attributionData);
        HandOverLink(attributionData);
    }

    public void onAppOpenAttributionFailure(string error) => QVLogger.debug(nameof(onAppOpenAttributionFailure), error);

    /// <param name="response">A JSON object with the link's parameters under "deepLink", as an object or as text.</param>
    public void onDeepLinking(string response)
    {
        QVLogger.debug(Module, "response: " + response);
        HandOverLink(SdkJson.TryRead<LinkResponse>(response)?.deepLink?.ToString());
    }

    public void onDeepLinkReceived(object? sender, DeepLink link) => QVLogger.debug("OnDeepLink", link.Status switch
    {
        DeepLinkStatus.Found =>
            $"This is a {(link.IsDeferred ? "deferred" : "direct")} deep linkn\n{{match_type = {link.Value("match_type")}, "
            + $"deep_link_value = {link.Value("deep_link_value")}, media_source = {link.Value("media_source")}, "
            + $"campaign = {link.Value("campaign")}}}",
        DeepLinkStatus.NotFound => "Deep link not found",
        _ => "Deep link error",
    });

    protected override void OnDestroyed()
    {
        if (!isHotInstance)
        {
            QVLogger.warn(Module, "An attribution manager that is not the shared one is being destroyed");
            return;
        }

        QVLogger.info(Module, "The attribution manager is being destroyed outside the app's life cycle");
        isHotInstance = false;
        instance = null;
    }

    /// <summary>Names that differ in case are two parameters, and of a repeated one the last value wins, as in a query.</summary>
    static void HandOverLink(string? parameters) =>
        QVSDK.Instance.setAppLaunchURI(SdkJson.TryRead<Dictionary<string, JsonNode?>>(parameters)?
            .ToDictionary(parameter => parameter.Key, parameter => (object?)parameter.Value));

    sealed record LinkResponse(JsonNode? deepLink);
}
