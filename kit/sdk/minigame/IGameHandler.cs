using mg.common;
using mg.sdk;

namespace mg;

/// <summary>
/// A game's side of its client. Called on the main thread, except the last three, which come on the socket's threads.
/// </summary>
public interface IGameHandler
{
    /// <param name="authSuccess">None when the socket is open but the server has not answered yet.</param>
    void OnConnect(SAuthSuccess? authSuccess);

    void OnReConnect(SAuthSuccess authSuccess);

    void OnBetReject(SBetReject betReject);

    void OnRematchRequest(SRematchRequestMg rematchRequestMg);

    void OnRematchReject(SRejectRematch rejectRematch);

    void OnKickPlayer(SKickPlayerMg playerKickMg);

    void OnBetAccept(SBetAccept betAccept);

    /// <summary>Asked afresh for every connection, by the guard on its worker too.</summary>
    MiniGameConfig GetMiniGameConfig();

    IGameRoom? CreateGameRoom();

    void OnUnExpectedSocketDisconnect();

    void OnSocketConnect();

    void OnHeartBeatStatusUpdate(HeartBeatStatus status);
}

public sealed class MiniGameConfig
{
    public string? build;

    /// <summary>A wss address; ws only on this machine. While it is empty nothing connects.</summary>
    public string wsUrl = "";

    /// <summary>The namespace of the game's own messages, each registered with <see cref="SerDe.Register"/>.</summary>
    public string? messagesNamespace;
}
