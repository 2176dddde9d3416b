/*
 * Drives the real lobby with taps, drags, wheel turns and typed text, then checks what is shown,
 * where tiles lie and which game is open. Tests that need a lobby call the inherited Start, after
 * any settings it has to see, and then work through Driver while reading Lobby and Shell. Movement
 * takes clock time, so the waits between an input and its check are part of each test: the
 * inherited Tap waits a second, a bare Driver.Tap does not.
 */
using TavoLobbyV2;

namespace Tavo.Tests.Lobbies;

public sealed class LobbyScreenTests : LobbyTest
{
    [Fact]
    public void FiveGamesFillTheLobbyAndNothingLeadsNowhere()
    {
        Start(FiveGames);

        Assert.True(Clock.RealTime < 1);
        Assert.True(Driver.Shows("Search 5 games"));
        // Ids 22, 24, 25 and 26 are the board games of FiveGames, and they are expected by title,
        // not by id. Id 4, Hearts, is a card game and must not turn up here.
        Assert.Equal(["Connect Four", "Dots and Boxes", "Sixteen Beads", "Tic-Tac-Toe"], Titles(Lobby.m_BoardGameMenu));
        Assert.All(
            ["Casual games", "Recently played", "Your choice", "More", "Rate us", "Multiplayer"],
            heading => Assert.False(Driver.Shows(heading)));

        var rows = Lobby.m_VerticalScrollRect.FindAll<LiteGameButton>().GroupBy(tile => tile.DesignPosition.Y);
        // Tiles with the same Y form a row. Each adds its width and one gap, and the last gap is
        // taken off again, so three tiles count as three widths and two gaps. The range leaves two
        // units for rounding.
        Assert.All(rows, row => Assert.InRange(row.Sum(tile => tile.Size.X + TileGrid.Gap) - TileGrid.Gap, 670, 672));

        Driver.Tap("Share");
        Driver.Wait(.5f);
        Assert.True(Driver.Shows("Copied. Paste it to a friend!"));

        Tap("Settings");
        Tap("About");
        Assert.True(Driver.Shows("About") && Driver.CanTap("Close"));
    }

    [Fact]
    public void EveryGameOpensFromItsTile()
    {
        Start();
        foreach (var game in Shell.AllGames)
            Driver.OpenGame(game.UniqueName);

        BackToLobby();
        // The game opened last comes first and the row stops at six, hence the reversed list cut
        // to six.
        Assert.Equal(Shell.AllGames.Reverse().Take(6).Select(game => game.DisplayName), Titles(Lobby.m_RecentlyPlayedGameMenu));
    }

    [Fact]
    public void AfterAGameItsTileIsWhereItWas()
    {
        Start();
        var place = Driver.ScrollToTile("chess").DesignPosition;

        Driver.OpenGame("chess");
        BackToLobby();

        // Id 21 is chess. The search stays inside the board menu because the game just played also
        // has a tile in the recently played row, and Single accepts only one match.
        Assert.Equal(place.Y, Lobby.m_BoardGameMenu.FindAll<LiteGameButton>().Single(tile => tile.Id == "21").DesignPosition.Y, 1f);
    }

    [Fact]
    public void TheWheelWorksBesideTheScreenAndAFocusedTileClearsTheFooter()
    {
        Start();
        Driver.Move(new(-900, 0));
        Driver.Wheel(-1);
        Driver.Wait(1);
        Assert.True(Lobby.m_VerticalScrollRect.Offset.Y > 0);

        // Tab walks the focus from tile to tile, and the loop ends only at chess, so that tile
        // must be reachable by keyboard alone.
        while (Focus.Holder is not LiteGameButton { Id: "21" })
            Driver.Key(Key.Tab);
        Driver.Wait(2);
        // Y grows upwards, so the lower edge of the focused tile has to lie above the footer's
        // height.
        Assert.True(Focus.Holder.ScreenBounds.Min.Y > FooterMenu.Height);
    }

    [Fact]
    public void AFeaturedGameIsThereWithinHalfASecond()
    {
        Start();
        Driver.Tap(Lobby.m_FeaturedGameMenu.GetGameButton(0)!);
        // The limit that counts is .35 seconds from the tap to the active scene. The first
        // featured tile must be Ludo for this path to match.
        Driver.Until(() => SceneManager.ActiveScene?.Path == "ludo_game_scene", within: .35f);
    }

    [Fact]
    public void ARowTakesSidewaysDragsAndLeavesTheOthersToTheLobby()
    {
        Start();
        var (cards, page) = (Lobby.m_CardGameMenu, Lobby.m_VerticalScrollRect);
        // Seventeen card games at three to a row need six rows, the last with two tiles: 70 + 1404
        // + 50 = 1524.
        Assert.Equal(70 + 6 * 234 + 5 * 10, cards.Size.Y);

        Driver.Tap(cards.Find("See Less")!);
        Driver.Wait(1);
        Assert.Equal(330, cards.Size.Y);
        Assert.False(LobbyDataHandler.LoadLobbyData()!.CardSeeAllActive);
        // Folded, the games stand in one sideways row: three at full size and the fourth drawn
        // smaller.
        Assert.Equal([1, 1, 1, .85f], cards.GetGameButtonList().Take(4).Select(tile => tile.Scale.X));

        var row = cards.Find<ScrollView>()!;
        var start = cards.GetGameButton(1)!.DesignPosition;
        Driver.Drag(start, start - new Vector2(200, 0));
        // The row must have stopped gliding, since its offset is compared exactly after the next
        // drag.
        Driver.Wait(4);
        var rowOffset = row.Offset;
        Assert.True(rowOffset.X > 150 && page.Offset.Y == 0);

        // Starts from the same spot as before, but upwards: now the page must move and the row
        // must not. Neither drag may count as a tap that opens a game.
        Driver.Drag(start, start + new Vector2(0, 200));
        Assert.True(row.Offset == rowOffset && page.Offset.Y > 150);
        Assert.Null(Shell.CurrentGame);
    }

    [Fact]
    public void ARowThatIsFoldedAgainHalfwayEndsAsItWas()
    {
        Start();
        var cards = Lobby.m_CardGameMenu;
        var before = Layout();

        Driver.Tap(cards.Find("See Less")!);
        // A tenth of a second leaves the folding unfinished, so the second tap has to turn a
        // running movement round.
        Driver.Wait(.1f);
        Driver.Tap(cards.Find("See All")!);
        Driver.Wait(1);
        Assert.Equal(before, Layout());

        // Positions are rounded to whole units, so a tiny remainder of the movement does not fail
        // the comparison. The size of the menu is compared as it is.
        Vector2[] Layout() => [cards.Size, .. cards.GetGameButtonList().Select(tile => Vector2.Round(tile.DesignPosition))];
    }

    [Fact]
    public void FeaturedTilesLeanWhileTheyAreDragged()
    {
        Start();
        var tile = Lobby.m_FeaturedGameMenu.GetGameButton(0)!;
        var start = tile.DesignPosition;

        Driver.Press(start);
        Driver.Move(start - new Vector2(60, 0));
        Driver.Wait(.4f);
        Assert.Equal(20, tile.Flip);

        // Released where the pointer already was, so only letting go can bring the tile upright.
        Driver.Release(start - new Vector2(60, 0));
        Driver.Wait(.4f);
        Assert.Equal(0, tile.Flip);
    }

    /// <summary>
    /// The catalogue is Teen Patti, Sixteen Beads and Bead Sort. "PAT" matches the start of a word
    /// in any case, while "atti" lies inside one and finds nothing. "boa" finds Sixteen Beads
    /// through its keyword "board game", and "(.*" is taken as plain text, not as a pattern.
    /// </summary>
    [Theory]
    [InlineData("PAT", "Teen Patti")]
    [InlineData("atti", "")]
    [InlineData("bead", "Sixteen Beads, Bead Sort")]
    [InlineData("boa", "Sixteen Beads")]
    [InlineData("(.*", "")]
    public void SearchAnswersWhileTyping(string text, string found)
    {
        Start([1, 22, 34]);
        Tap("Search");
        foreach (char letter in text)
            Driver.Type($"{letter}");
        Driver.Wait(.5f);

        Assert.Equal(found, string.Join(", ", Titles(Lobby.m_SearchMenu)));
        Assert.Equal(found == "", Driver.Shows("No game found"));
    }

    [Fact]
    public void SearchClosesWithTheBackKeyAndOpensWhatItFound()
    {
        Start();
        Tap("Search");
        Driver.Type("ludo");
        Driver.Key(Key.Escape);
        Driver.Wait(1);

        Tap("Search");
        // Only "zan" is typed, so the "ludo" of the closed search must be gone: "ludozan" would
        // find nothing.
        Driver.Type("zan");
        Driver.Wait(.5f);
        Tap("Zandol");
        Assert.Equal("Zandol", Shell.CurrentGame?.DisplayName);
    }

    /// <summary>
    /// The unit is chosen with rounding in mind: 999,999 would read 1000.0K in thousands, so it
    /// moves up to 1.0M.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(4_321, "4.3K")]
    [InlineData(150_000, "150.0K")]
    [InlineData(999_999, "1.0M")]
    [InlineData(2_000_000_000, "2.0B")]
    public void CountsUseTheUsualThousands(long count, string text) => Assert.Equal(text, GameButton.ConvertPlayerCount(count));

    /// <summary>
    /// The device claims to be unreachable in both cases, yet only a probe that gets no answer may
    /// hide the counts.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("http://127.0.0.1:1/", false)]
    public void CountsHideOnlyWhenAProbeSaysThatTheAppIsOffline(string probe, bool shown)
    {
        Device.IsReachable = false;
        AppSettings.Set("internetProbeUrl", probe);
        Preferences.SetInt("player_count_4", 40_000);
        Start(FiveGames);

        // Starting adds 10 to 99 to the stored 40,000. The text is therefore made from the count
        // read back: 40,010 gives 40.0K, but 40,099 gives 40.1K.
        Assert.InRange(LobbyModel.StoredPlayerCount("4"), 40_010, 40_099);
        string count = GameButton.ConvertPlayerCount(LobbyModel.StoredPlayerCount("4"));
        Assert.Equal(shown, Driver.Shows($"{count} Played"));
        Assert.Equal(shown, Driver.Shows($"Card, {count} Played"));
    }

    [Fact]
    public void AnOnlineGameIsOfferedInALobbyOfItsOwn()
    {
        Start([4, 13], onlineId: 13);
        Tap("Multiplayer");
        // Going back and in again shows that the online lobby can be opened a second time.
        Tap("Back");
        Tap("Multiplayer");
        Assert.False(Driver.Shows("Hearts"));

        Tap("Poker");
        Assert.Equal("Poker", Shell.CurrentGame?.DisplayName);
    }
}
