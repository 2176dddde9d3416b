/*
 * Passes launch links to URIHandler and builds the links that Desktop.Open opens. Both
 * setAppLaunchURI overloads end in checkAndParseURIAttribution, one from a raw link and the other
 * from parameters that are already split. Text from callers goes through cleanUrlString before it
 * enters an outgoing link.
 */
using System.Globalization;
using System.Net;

namespace QV;

// Links that lead into the app, and links that lead to its makers.
public sealed partial class QVSDK
{
    public static void RegisterURIHandler(string path, Action<Dictionary<string, string>> callback)
    {
        QVLogger.info(Module, $"registering call back : {path} : callback : {callback}");
        URIHandler.getInstance().registerPathPrefixAndCallback(path, callback);
    }

    public static void TriggerURIHandlers() => URIHandler.getInstance().checkAndParseURI();

    public void setAppLaunchURI(string uri)
    {
        // Takes the piece after the first question mark and drops what follows a second one:
        // "x?a=1?b=2" gives "a=1". A link without a question mark is ignored.
        if (uri.Split('?') is not [_, var query, ..])
            return;

        // Parts without exactly one equals sign are left out before parsing, so "a=1&b&c=2=3"
        // leaves "a=1".
        var pairs = query.Split('&').Where(part => part.Count('=') == 1);
        URIHandler.getInstance().checkAndParseURIAttribution(URIHandler.ParseQueryParams(string.Join('&', pairs)));
    }

    public void setAppLaunchURI(IReadOnlyDictionary<string, object?>? uriParams)
    {
        if (uriParams is not { Count: >= 2 })
            return;

        // Numbers become text in the invariant culture, so 1.5 is "1.5" under any device language,
        // and a null value becomes an empty text.
        URIHandler.getInstance().checkAndParseURIAttribution(uriParams.ToDictionary(
            entry => entry.Key, entry => Convert.ToString(entry.Value, CultureInfo.InvariantCulture) ?? ""));
    }

    /// <summary>The name=value parts of a query; of a repeated name the last value wins.</summary>
    public static Dictionary<string, string>? ParseURIString(string? uriString)
    {
        if (string.IsNullOrEmpty(uriString))
            return null;

        var parameters = new Dictionary<string, string>();
        foreach (var part in uriString.Split('&'))
        {
            var pieces = part.Split('=');
            // "a=" passes with an empty value, while "a" and "a=b=c" are logged and skipped. Names
            // and values are stored without URL decoding.
            if (pieces is [var key, var value])
            {
                QVLogger.info(Module, $"ParseURIString: {key} = {value}");
                parameters[key] = value;
            }
            else
            {
                QVLogger.error(
                    Module, $"Error parsing string, incorrect key value count {pieces.Length}, with parameter \"{part}\"");
            }
        }
        return parameters;
    }

    public static void OpenWhatsappChatWithContact(string preText)
    {
        // The three configured parts are joined without separators, so ChatAddress has to bring
        // its own closing slash or the like. When it is empty, nothing opens.
        if (Contact("ChatAddress") is { Length: > 0 } address)
            Desktop.Open($"{address}{Contact("CountryCode")}{Contact("MobileNo")}?text={cleanUrlString(preText)}");

        static string Contact(string entry) => ConfigFile.getInstance().Value("QV_Uxo", entry, "");
    }

    public static void OpenGmailWithContact(string email, string subject, string body)
    {
        // Escaped, so that the address cannot bring recipients or a subject of its own.
        var address = cleanUrlString(email).Replace("%40", "@");
        Desktop.Open($"mailto:{address}?subject={cleanUrlString(subject)}&body={cleanUrlString(body)}");
    }

    /// <summary>
    /// UrlEncode writes a space as a plus sign and a real plus as %2B, so the replacement touches
    /// spaces alone: "a b+c" becomes "a%20b%2Bc".
    /// </summary>
    public static string cleanUrlString(string url) => WebUtility.UrlEncode(url).Replace("+", "%20");
}
