using System.Text.Json.Nodes;

namespace QV;

/// <summary>The back end's reply to every friends operation.</summary>
public sealed class PlayerFriendsResponse
{
    public string? pid;
    public PlayerFriends? friends;
}

public sealed class PlayerFriends
{
    public Dictionary<string, FbFriendData>? fbFriends;
    public Dictionary<string, FriendData>? guestFriends;
    public FriendRequests? friendRequests;
}

public sealed class FriendRequests
{
    public Dictionary<string, FriendData>? sent;
    public Dictionary<string, FriendData>? received;
}

public class FriendData
{
    public string? pid;
    public bool isOnline;
    public object? _gameData;
    public JsonNode? friendData;
}

public sealed class FbFriendData : FriendData
{
    public string? snid;

    /// <summary>The friend's game data as a record, converted once.</summary>
    public TRecord? getGameFbFriendData<TRecord>() where TRecord : class =>
        (TRecord?)(_gameData ??= SdkJson.Read<TRecord>(friendData));
}
