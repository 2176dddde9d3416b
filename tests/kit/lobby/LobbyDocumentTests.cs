/*
 * Checks where the lobby gets its rows of games from: a document served by a host, the lists
 * shipped with the app and the lists saved on disk. Serve routes a document on a local server and
 * points the lobbyHost setting at it, which has to happen before Start. The tests then read the
 * titles in the menus or the saved LobbyData. Several restart the app to see what the disk alone
 * brings back.
 */
using TavoKit.GameManagementSystem;
using TavoLobbyV2;

namespace Tavo.Tests.Lobbies;

public sealed class LobbyDocumentTests : LobbyTest
{
    const string Document = "/tavo/Lobby/lobby_data_v2.json", Rank = "/tavo/Lobby/lobby_game_rank.json";

    /// <summary>
    /// The featured row when no served document can be used, in the order shown.
    /// </summary>
    static readonly string[] ShippedFeatured = ["Tic-Tac-Toe", "Connect Four", "Sixteen Beads", "Dots and Boxes", "Hearts"];

    readonly LoopbackServer server = new();

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void TheServedDocumentFillsTheRowsWhichNeverAskForTheRank()
    {
        Serve(Document, ServerReply.Text("""{ "feature": ["24", "99", "4"], "card": ["99", "25"] }"""));
        Start(FiveGames);

        // Id 99 belongs to no game and is dropped. The card row shows Hearts as well, although the
        // document does not list it there.
        Assert.Equal(["Tic-Tac-Toe", "Hearts"], Titles(Lobby.m_FeaturedGameMenu));
        Assert.Equal(["Connect Four", "Hearts"], Titles(Lobby.m_CardGameMenu));
        Assert.Equal([Document], server.Requests.Select(request => request.Path));
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("silent")]
    [InlineData("error")]
    [InlineData("")]
    [InlineData("<html>")]
    public void WithoutASoundAnswerTheShippedDocumentIsUsed(string answer)
    {
        // The error reply carries a sound document on purpose: its status 500 alone must rule it
        // out.
        Serve(Document, answer switch
        {
            "silent" => ServerReply.Silence,
            "error" => ServerReply.Text("""{ "feature": ["24"] }""", status: 500),
            _ => ServerReply.Text(answer),
        });
        // The route stays in place, but the server no longer accepts anyone.
        if (answer == "refused")
            server.Refuse();
        Start(FiveGames, waitsForHost: answer != "silent");

        Assert.Equal(ShippedFeatured, Titles(Lobby.m_FeaturedGameMenu));
        // Even a silent host may not hold up the opening for longer than this.
        Assert.True(Clock.RealTime < 2);
    }

    [Fact]
    public void ADocumentThatComesLateIsNotWaitedForButServesALaterLobby()
    {
        using var held = new ManualResetEventSlim();
        // Holds the answer back until the test sets the event. The limit of five seconds keeps a
        // failed test from blocking the server for good.
        server.Route(Document, _ => held.Wait(5000) ? ServerReply.Text("""{ "feature": ["4"] }""") : ServerReply.Silence);
        AppSettings.Set("lobbyHost", server.Url());
        Start(FiveGames, waitsForHost: false);
        Assert.Equal(ShippedFeatured, Titles(Lobby.m_FeaturedGameMenu));

        held.Set();
        // Goes back to the lobby again and again until the late document shows. Each return must
        // take less than a second, so none of them may wait for the host.
        Driver.UntilArrived(() =>
        {
            float left = Clock.RealTime;
            BackToLobby();
            Assert.True(Clock.RealTime - left < 1);
            return Titles(Lobby.m_FeaturedGameMenu) is ["Hearts"];
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALateDocumentReplacesTheShippedListsThatWereSavedMeanwhile(bool isPlaying)
    {
        using var held = new ManualResetEventSlim();
        server.Route(Document, _ => held.Wait(5000)
            ? ServerReply.Text("""{ "feature": ["4"], "card": ["4", "25"] }""")
            : ServerReply.Silence);
        AppSettings.Set("lobbyHost", server.Url());
        Start(FiveGames, waitsForHost: false);
        // Opening a game saves the lobby while it still has the shipped lists, and enters Hearts
        // as recently played.
        Driver.OpenGame("hearts");
        if (!isPlaying)
            BackToLobby();

        held.Set();
        // Watches the file and not the menu, because in one of the two cases no lobby is open when
        // the document arrives.
        Driver.UntilArrived(() => LobbyDataHandler.LoadLobbyData()!.CardGameIdList.Contains("25"));
        Driver.Restart();
        // After the restart the host stays silent, so what the rows show can only come from the
        // disk.
        Serve(Document, ServerReply.Silence);
        Start(FiveGames, waitsForHost: false);

        Assert.Equal(["Connect Four", "Hearts"], Titles(Lobby.m_CardGameMenu));
        Assert.Equal(["Hearts"], Titles(Lobby.m_FeaturedGameMenu));
        Assert.Equal(["Hearts"], Titles(Lobby.m_RecentlyPlayedGameMenu));
    }

    /// <summary>
    /// With the same ids the saved order 24, 4 stays. A new id, 22, brings in the document's order,
    /// and a repeated 4 counts once. With categoryReset the document's order wins even for the same
    /// ids, and the card list loses its saved 25.
    /// </summary>
    [Theory]
    [InlineData("""{ "feature": ["4", "24"] }""", "24 4", "25 4")]
    [InlineData("""{ "feature": ["4", "24", "22"] }""", "4 24 22", "25 4")]
    [InlineData("""{ "feature": ["4", "22", "4"] }""", "4 22", "25 4")]
    [InlineData("""{ "feature": ["4", "24"], "categoryReset": true }""", "4 24", "4")]
    public void MergingNeverTouchesThePlayersOwnLists(string document, string featured, string cards)
    {
        Records.Save(LobbyDataHandler.SessionDataLocation, new LobbyData
        {
            FeaturedGameIdList = ["24", "4"],
            CardGameIdList = ["25", "25"],
            ChoiceGameIdList = [null, "26"],
            RecentlyGameIdList = ["22"],
        });
        Serve(Document, ServerReply.Text(document));
        Start(FiveGames);

        var saved = LobbyDataHandler.LoadLobbyData()!;
        Assert.Equal(featured.Split(' '), saved.FeaturedGameIdList);
        Assert.Equal(cards.Split(' '), saved.CardGameIdList);
        // The player's choices keep their places, null included, and are filled up with empty
        // entries to seven.
        Assert.Equal([null, "26", "", "", "", "", ""], saved.ChoiceGameIdList);
        Assert.Equal(["22"], saved.RecentlyGameIdList);
    }

    /// <summary>
    /// The rows stand for a file cut short, a list that is null, and lists holding null, empty or
    /// unknown ids.
    /// </summary>
    [Theory]
    [InlineData("""{ "CardGameIdList": ["4", """)]
    [InlineData("""{ "ChoiceGameIdList": null }""")]
    [InlineData("""{ "RecentlyGameIdList": [null, "", "99"], "BoardGameIdList": [null] }""")]
    public void ADamagedLobbyFileDoesNotKeepTheLobbyFromOpening(string file)
    {
        DataFolder.WriteText(LobbyDataHandler.SessionDataLocation, file);
        Start(FiveGames);

        Assert.Equal(ShippedFeatured, Titles(Lobby.m_FeaturedGameMenu));
        // None of the recent ids names a game, so the whole row with its heading stays away.
        Assert.False(Driver.Shows("Recently played"));
        Driver.OpenGame("connect_four");
    }

    [Fact]
    public void GamesAreOnDiskAsRecentlyPlayedWhileTheyStillRun()
    {
        Start(FiveGames);
        Driver.OpenGame("hearts");
        Driver.OpenGame("connect_four");
        Driver.Do(() => Shell.OpenGame(Shell.AllGames[0]));

        // A run that is killed leaves what is on disk now, whatever quitting would add.
        string file = DataFolder.ReadText(LobbyDataHandler.SessionDataLocation)!;
        Driver.Restart();
        // Put back after the restart, which may have written more on the way out.
        DataFolder.WriteText(LobbyDataHandler.SessionDataLocation, file);
        Start(FiveGames);

        Assert.Equal(["Hearts", "Connect Four"], Titles(Lobby.m_RecentlyPlayedGameMenu));
    }

    /// <summary>
    /// In the first row the unknown "x" and the second 24 are ignored, and 25, which is not ranked,
    /// comes last. An unreadable document gives another order than having no host at all. The
    /// promotion stands after the games in all three.
    /// </summary>
    [Theory]
    [InlineData("""{ "game_id": ["24", "x", "4", "24"] }""", "Tic-Tac-Toe, Hearts, Connect Four")]
    [InlineData("nonsense", "Connect Four, Hearts, Tic-Tac-Toe")]
    [InlineData(null, "Hearts, Connect Four, Tic-Tac-Toe")]
    public void TheGridFollowsTheRankDocument(string? served, string order)
    {
        if (served != null)
            Serve(Rank, ServerReply.Text(served));
        AppSettings.Set("crossPromotionUrl", "https://store.invalid/kestrel");
        Start([4, 24, 25], AppTemplateType.TAVO_OLD);

        Assert.Equal([.. order.Split(", "), "Get Kestrel"], Titles(Lobby.m_AllGameMenu));
    }

    /// <summary>
    /// Tests that never call this run without a host setting.
    /// </summary>
    void Serve(string path, ServerReply reply)
    {
        server.Route(path, reply);
        AppSettings.Set("lobbyHost", server.Url());
    }
}
