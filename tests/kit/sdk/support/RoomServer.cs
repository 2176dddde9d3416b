/*
 * Answers the mini-game protocol over loopback sockets for a single room. Welcome checks the token
 * in the query, replies to it and then passes the peer's frames to Play, which decides by message
 * type what to send to one player or to everyone seated. Peers and seats are shared by the
 * connections, so both are used under the lock on peers. Seats outlive a connection, which lets a
 * player come back to the same room.
 */
using mg.common;
using mg.sdk;

namespace Tavo.Tests.Sdk;

/// <summary>A mini-game server with one room for two, in which the first to move a six wins.</summary>
public sealed class RoomServer
{
    public const string GameId = "dice";
    public const string RoomId = "room-1";
    public const string ExpiredToken = "expired";

    readonly SerDe serDe = new(typeof(CMove).Namespace);
    readonly Dictionary<string, ServerPeer> peers = [];
    readonly List<PlayerDisplayInfo> seats = [];

    public RoomServer(LoopbackServer web)
    {
        // Both move types are registered before the route exists, so no frame can arrive ahead of
        // them.
        SerDe.Register<CMove>();
        SerDe.Register<SMove>();
        web.RouteSocket("*", Welcome);
    }

    void Welcome(ServerPeer peer)
    {
        var query = peer.Request.Query;
        var pid = query["pid"]!;
        lock (peers)
        {
            // A returning player replaces the old peer, so later messages go to the new socket.
            // This also has to come before the token check, because Send finds the peer by pid.
            peers[pid] = peer;
            if (query["accessToken"] == ExpiredToken)
            {
                Send(pid, new SAuthFail(GameId, pid, "The token has expired"));
                peer.Close();
                return;
            }

            // An authtoken in the query is what marks a connection as a return.
            var isReconnect = query["authtoken"] != null;
            Send(pid, new SAuthSuccess(GameId, pid, "node-7", "secret-again", isReconnect, null, null, null, null, null));
        }

        peer.Received += frame =>
        {
            lock (peers)
                Play(pid, serDe.Deserialize(frame));
        };
    }

    /// <summary>
    /// The caller holds the lock on peers. A message that matches no case gets no answer.
    /// </summary>
    void Play(string pid, Message message)
    {
        switch (message)
        {
            // Stands before the general join, so a bet of 101 is refused, while 100 is accepted
            // and leaves 0 in hand.
            case CJoinRoomMg { betAmt: > 100 } join:
                Send(pid, new SBetReject(GameId, pid, join.betAmt, SBetReject.ERR_CODE_INSUFFICIENT_COINS, "Too poor"));
                break;
            // A join that names a rematch room does not match and is left unanswered.
            case CJoinRoomMg { rematchRoomId: null } join:
                // Seated before the acknowledgement goes out, so the newcomer receives it too; to
                // == pid tells each receiver whether the join was its own.
                seats.Add(new PlayerDisplayInfo { pid = pid });
                Send(pid, new SBetAccept(GameId, pid, join.betAmt, 100 - join.betAmt));
                var room = new RoomInfo { modeId = join.modeId };
                ToRoom(to => new SJoinRoomAckMg(GameId, pid, RoomId, [.. seats], room, 30, to == pid, null, null));
                if (seats.Count == 2)
                    ToRoom(_ => new SGameStartMg(GameId, RoomId, [.. seats], null));
                break;
            // Must precede the general move. A six ends the game and is not passed on as a move.
            case CMove { pips: 6 }:
                ToRoom(
                    _ => new SGameEndMg(GameId, RoomId, new([new() { pos = 1, player = new() { pid = pid }, winnings = 20 }])));
                break;
            case CMove move:
                ToRoom(_ => new SMove(GameId, RoomId) { Pips = move.pips });
                break;
            case CGetReconnectMg reconnect:
                Send(pid, new SReconnectMg(GameId, pid, RoomId, roomExpired: !reconnect.roomStarted));
                break;
            case CLeaveRoomMg:
                // The seat goes first, so the player who leaves is not told of it.
                seats.RemoveAll(seat => seat.pid == pid);
                ToRoom(_ => new SRoomLeaveMg(GameId, pid, RoomId));
                break;
        }
    }

    /// <summary>
    /// Builds a message per receiver, since the content may depend on who gets it.
    /// </summary>
    void ToRoom(Func<string, ServerMessage> messageFor) => seats.ForEach(seat => Send(seat.pid!, messageFor(seat.pid!)));

    /// <summary>
    /// Throws for a pid that has never connected.
    /// </summary>
    void Send(string pid, ServerMessage message) => peers[pid].Send(serDe.Serialize(message));
}

public sealed class CMove(string gameId, string srcPid, string roomId, int pips) : ClientRoomMessage(gameId, srcPid, roomId)
{
    public int pips = pips;
}

public sealed class SMove(string gameId, string roomId) : ServerRoomMessage(gameId, roomId)
{
    public int Pips { get; set; }
}
