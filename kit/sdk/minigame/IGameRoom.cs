using mg.common;
using mg.sdk;

namespace mg;

/// <summary>A game's side of one room. Called on the main thread.</summary>
public interface IGameRoom
{
    void OnRoomStart(GameRoomContext roomContext, SGameStartMg serverMsg);

    void OnRoomEnd(SGameEndMg mg);

    void OnPlayerJoin(PlayerDisplayInfo player, PlayerDisplayInfo[] players);

    /// <summary>Also for the own player, who is none when no list has named them yet.</summary>
    void OnPlayerLeave(PlayerDisplayInfo? player, SRoomLeaveMg? serverMsg);

    /// <summary>Every other message for the room, the game's own included.</summary>
    void OnRoomMessage(ServerRoomMessage serverRoomMsg);

    void OnReconnectStateReset(SReconnectMg reconnectMsg);
}
