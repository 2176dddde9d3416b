/*
 * Plays a dice game over web sockets between DicePlayer clients and a test room server, and checks
 * joining, reconnecting, leaving and the message format. Seated connects a player and joins a
 * room, Hear waits until a player's list of news contains an entry, and SentBy reads what the
 * server received. Server.Web.Peers lists the sockets in the order in which they connected, so the
 * order of the Seated calls decides the indexes used later. Time is simulated: nothing that
 * depends on a delay happens until Pass moves the clock, which GuardUntil does while it waits.
 */
using System.Text.Json.Nodes;
using mg.common;
using mg.sdk;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class MiniGameTests : SdkTest
{
    public MiniGameTests() => Start();

    [Fact]
    public void TwoClientsMeetPlayReconnectAndGetAResult()
    {
        // Seating ann first makes her socket peer 0 and bob's peer 1; his reconnection later
        // becomes peer 2.
        var (ann, bob) = (Seated("ann"), Seated("bob"));
        ann.Move(3);
        Hear(ann, "moved 3");
        Hear(bob, "moved 3");

        Server.Web.Peers[1].Drop();
        // Wait until the client has noticed the cut before moving the clock, since the
        // reconnection follows from it.
        Driver.UntilArrived(() => bob.WasCutOff);
        GuardUntil(() => bob.Heard.Contains("caught up"));
        bob.Move(6);
        Hear(ann, "bob won");
        Hear(bob, "bob won");

        Assert.Equal(["connected", "holds 90", "ann joined", "bob joined", "started", "moved 3", "bob won"], ann.Heard);
        // The first four entries come from connecting and joining; the rest shows that bob catches
        // up before the game ends.
        Assert.Equal(["started", "moved 3", "reconnected", "caught up", "bob won"], bob.Heard[4..]);
        // The token has an ampersand, an equals sign and a space, which must be escaped or they
        // would break up the query.
        Assert.Equal("/rooms?pid=bob&accessToken=secret-a%26b%3Dc%20d&sesssionid=s1", Server.Web.Peers[1].Request.Target);
        Assert.Matches(@"^/rooms/node-7\?pid=bob&.*&authtoken=secret-again&", Server.Web.Peers[2].Request.Target);
        Assert.DoesNotContain(Counted, row => row.serialize().Contains("secret-"));

        ann.Client.RemetchCurrentroom(10, "classic");
        // The third message of ann, after her join and her move, so it stands at index 2.
        var rematch = SentBy(peer: 0, count: 3)[2];
        Assert.Equal(("CJoinRoomMg", "room-1"), ((string?)rematch["type"], (string?)rematch["rematchRoomId"]));
    }

    [Fact]
    public void StartingAnotherGameLeavesTheUnfinishedRoomFirst()
    {
        var (ann, bob) = (Seated("ann"), Seated("bob"));

        // The stake of 500 is more than bob can pay, so he leaves his room and is then refused the
        // new one, which leaves him with no room at all.
        bob.Client.StartGame(500, "classic");

        Hear(ann, "bob left");
        Hear(bob, "too poor True");
        // The slice drops bob's first join. The order matters: the old room is left and its
        // rematch rejected before the new join is sent.
        Assert.Equal(
            ["CLeaveRoomMg", "CRejectRematch", "CJoinRoomMg"],
            SentBy(peer: 1, count: 4)[1..].Select(sent => (string?)sent["type"]));
        Assert.Equal(["ann"], ann.Client.currentGameRoomContext!.currentPlayers.Keys);
        Assert.Equal("RoomNA", bob.Client.getRoomIdIfAvailable());
    }

    [Fact]
    public void NonsenseAndStrayMessagesAreDroppedAndTheConnectionStays()
    {
        var ann = Seated("ann");
        // The frames range from plain nonsense to valid messages about another room or an unknown
        // player. The last one is good and arrives last, so hearing it proves that the others were
        // handled. Its upper-case field name must still be recognised.
        string[] frames =
        [
            "secret-nonsense",
            """{"type":"RoomInfo","authtoken":"secret-1"}""",
            """{"type":"SBetAccept","betAmt":"secret-2"}""",
            """{"type":"CPingMg"}""",
            """{"type":"SGameStartMg","roomId":"another"}""",
            """{"type":"SJoinRoomAckMg","roomId":"another","pid":"zed"}""",
            """{"type":"SRoomLeaveMg","roomId":"room-1","pid":"zed"}""",
            """{"type":"SRematchRequestMg","NEWROOMID":"room-2"}""",
        ];

        Array.ForEach(frames, Server.Web.Peers[0].Send);

        Hear(ann, "rematch in room-2");
        Assert.Equal(["connected", "holds 90", "ann joined", "rematch in room-2"], ann.Heard);
        Assert.Equal("classic", ann.Client.currentGameRoomContext!.roomInfo!.modeId);
    }

    [Fact]
    public void ARefusedTokenIsReloadedForTheNextAttempt()
    {
        var ann = new DicePlayer("ann", Server.Web.SocketUrl("/rooms")) { Token = RoomServer.ExpiredToken };
        ann.Client.ConnectIfNotConnected(3);

        // The first attempt fails on the expired token, and the clock has to move before the
        // client tries again with the reloaded one.
        GuardUntil(() => ann.Heard.Contains("connected"));

        Assert.StartsWith("/rooms/dice-3?pid=ann&accessToken=secret-fresh", Server.Web.Peers[^1].Request.Target);
    }

    [Fact]
    public void ASimulatedDisconnectDelaysTheReconnection()
    {
        var ann = Seated("ann");
        var start = Time.GetUtcNow();

        ann.Client.SimulateBadDisconnect(20_000);
        // Sending during the simulated cut is what produces the ERROR_ONSEND checked below.
        ann.Move(1);
        GuardUntil(() => ann.Heard.Contains("reconnected"));

        // The simulated cut lasts 20,000 ms, and at least 2 more seconds must pass before the
        // client is back.
        Assert.True(Time.GetUtcNow() - start >= TimeSpan.FromSeconds(22));
        Assert.Contains(HeartBeatStatus.ERROR_ONSEND, ann.HeartBeats);
    }

    [Fact]
    public void AnotherServerDisconnectingAndQuittingEachEndTheSocket()
    {
        var (ann, bob) = (Seated("ann"), Seated("bob"));
        ann.Client.ConnectIfNotConnected();
        // Asking again for the same server reports "connected" a second time, and the count at the
        // end shows that no socket was opened for it.
        Assert.Equal(2, ann.Heard.Count(news => news == "connected"));

        ann.Client.ConnectIfNotConnected(5);
        Hear(bob, "ann left");
        Driver.UntilArrived(() => !Server.Web.Peers[0].IsOpen);
        ann.Client.Disconnect();
        // Thirty seconds would give a reconnection time to start; a wanted disconnect must not
        // lead to one.
        Pass(30);
        Assert.False(ann.WasCutOff);

        Driver.Restart();
        Driver.UntilArrived(() => Server.Web.Peers.All(peer => !peer.IsOpen));
        Pass(30);
        // Two sockets from seating and one for server 5. A fourth would mean that a client came
        // back after the quit.
        Assert.Equal(3, Server.Web.Peers.Count);
    }

    [Fact]
    public void WhatTheOldServerStillSaidDoesNotReachTheGame()
    {
        var ann = Seated("ann");
        Server.Web.Peers[0].Send("""{"type":"SJoinRoomAckMg","roomId":"stale","pid":"ann"}""");
        // Waits without running frames, so the message has been received and counted but not yet
        // handed to the game when the server changes.
        Assert.True(SpinWait.SpinUntil(() => Counted.Any(row => row.phylum == "stale"), TimeSpan.FromSeconds(10)));

        ann.Client.ConnectIfNotConnected(5);

        Driver.UntilArrived(() => ann.Heard.Count(news => news == "connected") == 2);
        Assert.Null(ann.Client.currentGameRoomContext);
    }

    [Theory]
    [InlineData("ws://games.example/rooms", 1)]
    [InlineData("", 0)]
    public void APlainSocketToAnotherMachineIsRefusedAndNoAddressIsQuiet(string address, int refusals)
    {
        new DicePlayer("ann", address).Client.ConnectIfNotConnected();

        // A refused address is counted as an error, while an empty one means that no server is set
        // and adds no row.
        Assert.Equal(refusals, Counted.Count(row => row.kingdom == "MGSocket.connect.finishError"));
        Assert.DoesNotContain(Counted, row => row.kingdom == "MGSocket.connect.finish");
    }

    [Fact]
    public void MessagesCarryTheirEnvelopeAndOnlyRegisteredClassesAreMade()
    {
        var serDe = new SerDe(null);
        var leave = new CLeaveRoomMg("dice", "ann", "room-1");
        // The type is written as a list, from the message's own class up through its bases.
        Assert.Contains("""["CLeaveRoomMg","ClientRoomMessage","ClientMessage"]""", serDe.Serialize(leave));

        var pong = serDe.Deserialize("""{"type":"SPongMg","gameId":"dice","sendTime":5,"seq":-1}""");
        Assert.Equal(("S", "dice", 5L), (pong.src, pong.gameId, pong.sendTime));
        // The seq of -1 in the text is not taken over; the message gets a number above that of the
        // one made before it.
        Assert.True(pong.seq > leave.seq);

        Assert.Equal(
            " No type available for SMove",
            Assert.Throws<MgUnExpectedError>(() => serDe.Deserialize("""{"type":"SMove"}""")).Message);
        // Naming the namespace does not open it: StringBuilder exists there but was not
        // registered.
        Assert.Throws<MgUnExpectedError>(() => new SerDe("System.Text").Deserialize("""{"type":"StringBuilder"}"""));

        JSONSerDe<object>.Register<RoomInfo>();
        var records = new JSONSerDe<object>("class");
        Assert.IsType<RoomInfo>(records.DeSerialize("""{"class":"mg.common.RoomInfo"}"""));
        Assert.Throws<Exception>(() => records.DeSerialize("""{"class":"System.Text.StringBuilder"}"""));
    }

    DicePlayer Seated(string pid)
    {
        var player = new DicePlayer(pid, Server.Web.SocketUrl("/rooms"));
        player.Client.ConnectIfNotConnected();
        Hear(player, "connected");
        player.Client.StartGame(10, "classic");
        Hear(player, $"{pid} joined");
        return player;
    }

    void Hear(DicePlayer player, string news) => Driver.UntilArrived(() => player.Heard.Contains(news));

    void GuardUntil(Func<bool> condition) => Driver.UntilArrived(() =>
    {
        // Each check moves the clock by two seconds, so timers for heartbeats and reconnections
        // come due while the test waits.
        Pass(2);
        return condition();
    });

    List<JsonNode> SentBy(int peer, int count)
    {
        // Waits for at least this many frames and returns what has arrived by then, which may be
        // more.
        Driver.UntilArrived(() => Server.Web.Peers[peer].Messages.Count >= count);
        return [.. Server.Web.Peers[peer].Messages.Select(frame => JsonNode.Parse(frame)!)];
    }
}
