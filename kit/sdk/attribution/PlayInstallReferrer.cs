using System.Text.Json.Serialization;

namespace QV;

/// <summary>Asks the store where this install came from.</summary>
public static class PlayInstallReferrer
{
    public static void GetInstallReferrerInfo(Action<PlayInstallReferrerDetails> callback) =>
        PlayInstallReferrerAndroid.GetInstallReferrerInfo(callback);
}

/// <summary>Answers with what the store's service says.</summary>
public static class PlayInstallReferrerAndroid
{
    const string Module = "PlayInstallReferrer";

    /// <summary>The callback is not called when the store says yes but has no details.</summary>
    public static void GetInstallReferrerInfo(Action<PlayInstallReferrerDetails> callback) =>
        Services.Bridge.GetInstallReferrer((response, referrer) =>
        {
            if ((response == InstallReferrerResponse.OK ? DetailsOf(referrer) : FailureOf(response)) is { } details)
                callback(details);
        });

    static PlayInstallReferrerDetails? DetailsOf(InstallReferrer? answer)
    {
        QVLogger.info(Module, "InstallReferrerResponse.OK status code received");
        if (answer == null)
        {
            QVLogger.error(Module, "The referrer details are null");
            return null;
        }

        return new PlayInstallReferrerDetails(
            answer.Referrer, answer.ClickSeconds, answer.InstallBeginSeconds, answer.ClickServerSeconds,
            answer.InstallBeginServerSeconds, answer.InstallVersion, answer.IsInstant);
    }

    static PlayInstallReferrerDetails FailureOf(InstallReferrerResponse response)
    {
        var isKnown = Enum.IsDefined(response);
        QVLogger.error(Module, isKnown
            ? $"InstallReferrerResponse.{response} status code received"
            : $"Unexpected response code arrived! Response: {response}");
        var exception = isKnown ? null : new Exception("Unexpected response code arrived");
        return new PlayInstallReferrerDetails(Error: new PlayInstallReferrerError((int)response, exception));
    }
}

/// <summary>Answers at once with a sample, for trying out a back end.</summary>
public static class PlayInstallReferrerEditor
{
    public static void GetInstallReferrerInfo(Action<PlayInstallReferrerDetails> callback) => callback(new(
        "utm_source=sample&utm_medium=banner&utm_campaign=launch", 123456, 123456, 123456, 123456, "1.2.3.4.5.6", false));
}

/// <summary>Either the store's seven answers, with times in seconds since 1970, or only an error.</summary>
public sealed record PlayInstallReferrerDetails(
    string? InstallReferrer = null,
    long? ReferrerClickTimestampSeconds = null,
    long? InstallBeginTimestampSeconds = null,
    long? ReferrerClickTimestampServerSeconds = null,
    long? InstallBeginTimestampServerSeconds = null,
    string? InstallVersion = null,
    bool? GooglePlayInstant = null,
    PlayInstallReferrerError? Error = null);

public sealed record PlayInstallReferrerError(int ResponseCode, [property: JsonIgnore] Exception? Exception);
