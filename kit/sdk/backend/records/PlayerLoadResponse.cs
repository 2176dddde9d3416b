using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace QV;

/// <summary>The back end's reply to a login or a method call.</summary>
public sealed class PlayerLoadResponse
{
    public string? pid;
    public bool isNewUser;
    public string? accessToken;
    public string? avTalkAppId;
    public int updateType;
    public long expiryTime;
    public Dictionary<string, string>? uxoData;
    public Dictionary<string, string>? cohortsData;
    public Dictionary<string, string>? expVariantData;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWriting)]
    public JsonObject? configs;

    public JsonNode? playerData;
    public JsonNode? data;
    public GenericPopupData? genericPopupData;

    readonly ConcurrentDictionary<Type, object?> playerDataObjects = new();
    readonly ConcurrentDictionary<Type, object?> responseDataObjects = new();

    /// <summary>The player object as a record, converted once for each type.</summary>
    public T? getPlayer<T>() where T : QVSDKPlayer => (T?)playerDataObjects.GetOrAdd(typeof(T), _ => SdkJson.Read<T>(playerData));

    /// <summary>The result data as a record, converted once for each type.</summary>
    public T? getResponseData<T>() where T : class => (T?)responseDataObjects.GetOrAdd(typeof(T), _ => SdkJson.Read<T>(data));

    public void setPlayerData(JsonNode? playerData)
    {
        this.playerData = playerData;
        playerDataObjects.Clear();
    }

    public bool ShouldSerializeConfigs() => false;
}

/// <summary>A popup that the back end asks the app to show.</summary>
public sealed class GenericPopupData
{
    public bool show;
    public string? title;
    public string? message;
    public string? buttonText;
    public string? imageUrl;
    public string? buttonClickRedirectUrl;
    public bool isSoft;
}

/// <summary>The notice of a finished login.</summary>
public sealed record LoginResponse(PlayerLoadResponse uxoResponse, string? loginMode);

/// <summary>The notice of a finished method call.</summary>
public sealed record MethodCallResponse(PlayerLoadResponse uxoResponse, string methodName);
