namespace QV;

/// <summary>Hands a deep link's parameters to the handler registered for its campaign or path. Main thread only.</summary>
public sealed class URIHandler
{
    const string Module = "URIHandler";

    static readonly PerRun<URIHandler> instance = new(() => new URIHandler());

    readonly Dictionary<string, Action<Dictionary<string, string>>> pathPrefixCallbackMap = [];
    Dictionary<string, string>? queryParams;

    public static URIHandler getInstance() => instance.Value;

    public void registerPathPrefixAndCallback(string path, Action<Dictionary<string, string>> callback) =>
        pathPrefixCallbackMap[path] = callback;

    /// <summary>Keeps the attribution service's parameters for <see cref="checkAndParseURI"/>. The first set wins.</summary>
    public void checkAndParseURIAttribution(Dictionary<string, string>? qParams)
    {
        if (qParams is { Count: > 0 } && queryParams == null)
            queryParams = qParams;
        else
            QVLogger.info(Module, "URI is null");
    }

    /// <summary>Dispatches the kept parameters or, without any, the link that started the app.</summary>
    public void checkAndParseURI()
    {
        QVLogger.error(Module, "queryParams: " + SdkJson.Write(queryParams));
        if (queryParams is { } stored)
        {
            IgnoringFailure(() =>
            {
                QVLogger.error(Module, "deep_link_value" + stored["deep_link_value"]);
                pathPrefixCallbackMap[stored["campaign"]](stored);
                queryParams = null;
            });
            return;
        }

        if (Services.Bridge.LaunchLink is { } link)
        {
            Services.Bridge.LaunchLink = null;
            IgnoringFailure(() => pathPrefixCallbackMap[link.AbsolutePath](ParseQueryParams(link.Query.TrimStart('?'))));
        }
        QVLogger.info(Module, "URI is null");
    }

    /// <summary>Nothing is decoded; of a repeated key the last value wins.</summary>
    public static Dictionary<string, string> ParseQueryParams(string query)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var piece in query.Split('&'))
        {
            if (piece.Split('=', 2) is [var key, var value])
                parameters[key] = value;
        }
        return parameters;
    }

    /// <summary>Links go to their registered handler only; listeners are not kept.</summary>
    public void AddListener(object listener)
    {
    }

    static void IgnoringFailure(Action dispatch)
    {
        try
        {
            dispatch();
        }
        catch (Exception error)
        {
            QVLogger.info(Module, "[Ignore]: failed to parse URI " + error);
        }
    }
}
