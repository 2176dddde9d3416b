/*
 * Brings each game to the moment its result is decided, then closes and reopens the app and looks
 * for what should have been kept. `Decide` drives a row: its `Decide` function sets up the ending
 * and returns the expected text, and its `Kept` function reads the same text after the restart.
 * One theory closes the app in the next frame, and the other first waits until the result has been
 * shown. Most helpers rig the table instead of playing a whole game, so they depend closely on
 * each game's inner state.
 */
using BubbleShooter;
using ChessGame;
using Huntsman2D;
using IdentityAndSocial;
using IndianRummy;
using Tavo.Stage;
using TavoKit.Analytics;
using TeenPattie;
using VELTO_KIT.Patience;
using King = ChessLogicProtocol.King;

namespace Tavo.Tests;

/// <summary>What is won is kept from the frame that decides it, and is booked once by whoever stays to see it.</summary>
public sealed class WonAndClosedTests : AppTest
{
    /// <summary>
    /// Each brings its open game to the decision and says what must be found when the app is opened again.
    /// The seconds are those until the result is on the screen.
    /// </summary>
    static readonly Dictionary<string, (Func<Driver, string> Decide, float Seconds, Func<string> Kept)> games = new()
    {
        ["park_master"] = (ParkTheLastCar, 3, () => $"level {ParkMaster.GameController.instance!.CurrentLevel}"),
        ["candy_match"] = (MeetTheGoals, 25, () => $"level {CandyMatch.GameManager.CurrentLevel}, {CandyStars}"),
        ["teen_patti"] = (ShowThreeAces, 7, () => $"{TeenPattieUIManager.TotalCoin} chips"),
        ["klondike"] = (PressAutoComplete, 8, PatienceRecord),
        ["spider"] = (CompleteTheLastRun, 8, PatienceRecord),
        ["chess"] = (driver => Mate(driver, won: true), 4, () => $"level {Preferences.GetInt(GameManger.levelKey)}"),
        ["chess, lost"] = (driver => Mate(driver, won: false), 4, () => $"level {Preferences.GetInt(GameManger.levelKey)}"),
        ["huntsman"] = (KillTheLastGuard, 5, () => $"level {SaveLoad.GetCurrentLevelIndex()}, {SaveLoad.GetCoinAmount()} coins"),
        ["bubble_shooter"] = (DropTheLastColours, 12, () => $"level {Preferences.GetInt(Database.LevelKey) + 1}"),
        ["tile_master"] = (TakeTheLastTriple, 3, () => $"level {TileMaster.BoardController.LevelNo}"),
        ["zandol"] = (FillTheBoard, 18, () => $"{Preferences.GetInt("ZandolGold_Chips")} chips"),
        ["sixteen_beads"] = (TakeTheLastBead, 2, () => $"{GuestResults.ByGameId.Values.Sum(tally => tally.Wins)} won"),
        ["gin_rummy"] = (KnockForTheMatch, 5, () => $"{GuestResults.ByGameId.Values.Sum(tally => tally.Wins)} won"),
        ["thirteen_card_rummy"] = (WinByADraw, 8, () => $"{Preferences.GetInt(IndianRummyProfileMenu.ChipsKey)} chips"),
    };

    public static TheoryData<string> Rows => [.. games.Keys];

    /// <summary>
    /// Reads the stars at index 0, which belongs to the level that `MeetTheGoals` opens as 1.
    /// </summary>
    static string CandyStars => CandyMatch.CandyMatchData.StarsOf(0) > 0 ? "with stars" : "without a star";

    [Theory, MemberData(nameof(Rows))]
    public void AResultIsKeptWhenTheWindowClosesInTheNextFrame(string row) => Decide(row, staysToSeeIt: false);

    [Theory, MemberData(nameof(Rows))]
    public void AResultThatIsSeenToItsEndIsBookedOnce(string row) => Decide(row, staysToSeeIt: true);

    /// <summary>
    /// Relies on the opening level having exactly one sensible move, as `Single` throws otherwise.
    /// It stops at `IsWon`, before the result is on the screen.
    /// </summary>
    static string ParkTheLastCar(Driver driver)
    {
        driver.Perform(SceneManager.Find<ParkMaster.ParkPlayable>()!.SensibleMoves().Single());
        driver.Until(() => ParkMaster.GameController.instance!.IsWon);
        return "level 1";
    }

    static string MeetTheGoals(Driver driver)
    {
        driver.GoTo(level: 1);
        var board = CandyMatch.GameManager.Instance!.Board;
        // Makes one move at a time and waits for the board to rest in between. The last wait also
        // ends as soon as the goals are met, so the test gets hold of the deciding moment while
        // the board may still be busy.
        while (!board.LevelManager.IsTargetDone())
        {
            driver.Until(() => board.GameState == CandyMatch.GameStateType.MOVE);
            driver.Perform(SceneManager.Find<CandyMatch.CandyPlayable>()!.SensibleMoves().Single());
            driver.Until(() => board.GameState == CandyMatch.GameStateType.MOVE || board.LevelManager.IsTargetDone());
        }
        return "level 1, with stars";
    }

    static string ShowThreeAces(Driver driver)
    {
        var game = SceneManager.Find<TeenPattieGame>()!;
        // Sorts high values to the front: for 14 and 2 the comparison gives 2 - 14 = -12, so 14
        // goes first. It is in place before Okay is tapped.
        game.teenPattieDeck.Stack = cards => cards.Sort((one, other) => other.Value - one.Value);
        driver.Until(() => driver.CanTap("Okay"));
        driver.Tap("Okay");
        driver.Until(() => game.uiManager.IsPersonsTurn);
        driver.Wait(1);
        // Leaves only the first two players in the round.
        game.playerList[2..].ForEach(bot => bot.IsPacked = true);
        driver.Tap("See cards");

        // The price of the show comes back with the pot.
        var due = TeenPattieUIManager.TotalCoin + game.totalBidAmountInARound;
        // The expected sum is worked out before this tap, because coins and pot change once the
        // show is under way.
        driver.Tap("SHOW");
        return $"{due} chips";
    }

    static string PressAutoComplete(Driver driver)
    {
        var game = ClassicSolitaire.CSGameManager.instance!;
        driver.Until(() => game.inputManager.IsFree);
        // `ToList` is needed, since the piles are emptied next and a lazy query would then find no
        // cards. The order by rank makes each suit grow from its lowest card up.
        var cards = game.Table.Piles.SelectMany(pile => pile).OrderBy(card => card.Rank).ToList();
        foreach (var pile in game.Table.Piles)
            pile.Clear();
        foreach (var card in cards)
        {
            // Puts the kings in the lower slots and the other cards in the upper ones, by suit. In
            // a deck of 52 that leaves four cards for auto-complete to bring up.
            card.FaceUp = true;
            (card.IsKing ? game.rules.lowerSlots : game.rules.upperSlots)[(int)card.CardType].Add(card);
        }
        // Cards were moved behind the game's back, so it is told to take stock before the button
        // is looked for.
        driver.Do(game.Rest);
        driver.Wait(1);
        driver.Tap("Auto-complete");
        // The time is read right after the tap and cut to whole seconds, as `PatienceRecord` does
        // with the stored one.
        return $"1 won, best score 520, best time {(int)game.uiManager.GetCurrentPlayTime()}";
    }

    static string CompleteTheLastRun(Driver driver)
    {
        var game = Spider.GameManager.instance!;
        driver.Until(() => game.inputManager.IsFree);
        // With eight cards of each rank, the sorted list holds kings at 0 to 7, queens at 8 to 15,
        // and so on.
        var cards = game.Table.Piles.SelectMany(pile => pile).OrderByDescending(card => card.Rank).ToList();
        foreach (var pile in game.Table.Piles)
            pile.Clear();
        foreach (var (index, card) in cards.Index())
        {
            // Every eighth card goes to the first tableau: indexes 0, 8, up to 96 give thirteen
            // cards from king to ace, a complete run. The other 91 are put away as done.
            card.FaceUp = true;
            (index % 8 == 0 ? game.rules.tableaus[0] : game.rules.emptyDeck).Add(card);
        }
        // The clock is started by hand, as no move was made; the three seconds waited next are the
        // best time expected below.
        game.uiManager.StartClock();
        driver.Wait(3);
        // Only now does the game look at its table and find the finished run.
        driver.Do(game.Settle);
        return "1 won, best score 601, best time 3";
    }

    /// <summary>
    /// Serves both patience games. The time is cut to whole seconds, so fractions between deciding
    /// and saving do not matter.
    /// </summary>
    static string PatienceRecord()
    {
        var record = SceneManager.Find<PatienceGame>()!.settingsManager.playerData;
        return $"{record.gameWon} won, best score {record.highScore}, best time {(int)record.leastTimeTaken}";
    }

    static string Mate(Driver driver, bool won)
    {
        driver.TapAndSettle("Against the computer");
        // Reports a mate without playing one. The king named is the loser's: if the person wins
        // and sits at the bottom as white, it is the black one; if he loses there, the white one.
        driver.Do(() => BoardScript.Instance!.KingCheckInfo(
            isDraw: false, won == Data.IsBottomWhite ? King.BLACK_KING : King.WHITE_KING, "e1", isCheckMate: true));
        // A win must leave 2 in the preferences, and a loss must leave 0.
        return $"level {(won ? 2 : 0)}";
    }

    static string KillTheLastGuard(Driver driver)
    {
        driver.GoTo(level: 4);
        driver.TapAndSettle("Start");
        // Works on a copy of the list, so that a guard who is removed as he dies does not break
        // the loop.
        Managers.Enemies.enemyEntities.ToList().ForEach(guard => guard.Die());
        return "level 5, 30 coins";
    }

    static string DropTheLastColours(Driver driver)
    {
        driver.Until(() => PlayerShootController.Instance!.IsReady);
        var field = BubbleGrid.Instance!.Field;
        // Copies the occupied cells first, since emptying them changes what the query looks for.
        foreach (var cell in field.Row(0).Where(cell => cell.IsOccupied).ToList())
            field.Empty(cell);

        // All that hung from the first row is cut loose.
        var path = new ShotPath(field);
        // The aim is needed only to get a landing cell from the path; the shot is then reported as
        // ended without a flight.
        path.AimAt(new(0, 2));
        driver.Do(() => BubbleGrid.Instance!.OnShotEnded(new(field, path.ProgressFireBubble(), BubbleColor.RED), FlightState.BurntOut));
        // The row in the table adds 1 to the stored number, so this stands for a stored 1.
        return "level 2";
    }

    static string TakeTheLastTriple(Driver driver)
    {
        var game = TileMaster.BoardController.Instance!;
        // The board is empty before the tray is: the last tiles still lie there, and the triple
        // counts only when they are gone.
        new ImpatientPlayer(driver).PlayCalmly(() => !game.Board.Level.Tiles.Any());
        driver.Until(() => game.Tray.Icons.Count == 0);
        return "level 2";
    }

    static string FillTheBoard(Driver driver)
    {
        Preferences.SetInt(ZandolMatch3.ZI_GameController.FirstTimeKey, 1);
        driver.Key(Key.Escape);
        var loop = SceneManager.Find<ZandolMatch3.ZI_GamePlayLoop>()!;
        driver.Until(() => loop.m_AllPlayers[0].AwaitsDrag);
        // Given before the board is filled, so that the person is ahead when the last card ends
        // the match.
        loop.m_AllPlayers[0].Score = 9000;
        // The open cells are copied first, as each card set closes one. All get a card built from
        // the person's first hand card, without animation.
        foreach (var cell in loop.m_Board.OpenCells.ToList())
        {
            var card = ZandolMatch3.ZI_CardData.Build(loop.m_AllPlayers[0].GetCards()[0].Card);
            driver.Do(() => loop.m_Board.SetCard(cell.RowIndex, cell.ColumnIndex, card, null, _noAnimation: true));
        }
        return "3400 chips";
    }

    static string TakeTheLastBead(Driver driver)
    {
        driver.TapAndSettle("Against the computer");
        // Calls the end directly, with the bottom side, the person's, as winner.
        driver.Do(() => SixteenBeads.GameManager.Instance!.GameOver(isTopPlayerWin: false));
        return "1 won";
    }

    static string KnockForTheMatch(Driver driver)
    {
        var game = Rummy.RummyGameManager.instance!;
        driver.Until(() => game.gamePlayActive);
        // One point short of the limit, so whatever this hand brings takes the match.
        game.Person.SetScore(Rummy.RummyGameManager.scoreLimit - 1);
        // Pools both hands and the hidden deck to have enough cards of one suit. The ten lowest of
        // the first card's suit become the person's hand.
        var cards = game.Person.cardsList.Concat(game.Bot.cardsList).Concat(game.Deck.hideCardsDeck).ToList();
        game.Person.cardsList = [.. cards.Where(card => card.cardType == cards[0].cardType).OrderBy(card => card.cardValue).Take(10)];
        // The hand was replaced directly, so its matches must be worked out anew before the button
        // is pressed.
        game.Person.CheckMatch();
        driver.Do(game.GinAndKnockButton);
        return "1 won";
    }

    static string WinByADraw(Driver driver)
    {
        var game = IndianRummyGameManager.instance!;
        driver.Until(() => game.Person.isTurn);
        var spades = game.Deck.allCards.FindAll(card => card.cardType == IndianRummyCard.CardType.Spades).DistinctBy(card => card.cardValue);
        // `DistinctBy` above keeps one spade of each value, since a second deck would bring
        // doubles. Thirteen in order are split into runs of 5, 5 and 3.
        driver.Do(() => game.Person.CardPositionUpdate([.. spades.OrderBy(card => card.cardValue).Chunk(5).Select(run => run.ToList())]));

        // The game that is opened to look has taken its fee.
        return $"{80 + 10 * game.players.Count} chips";
    }

    void Decide(string row, bool staysToSeeIt)
    {
        // The part before the comma names the game to open, and the whole row finds the entry:
        // "chess, lost" opens chess but uses its own ending.
        var (name, (decide, seconds, kept)) = (row.Split(',')[0], games[row]);
        Open(name);
        var due = decide(Driver);
        // Grants the game a single frame after the decision; whatever it saves later is lost to
        // the theory that closes at once.
        Driver.Frames();
        if (staysToSeeIt)
            Driver.Wait(seconds);

        // Spider keeps its own record and reports nothing.
        Assert.Equal(name == "spider" ? 0 : 1, SystemAnalyticsHandler.GamesCompleted.Count);

        Driver.Restart();
        Driver.StartApp();
        Open(name);
        // `kept` may only be called now: it reads live objects and preferences, which have to come
        // from the reopened app, while `due` was fixed before the restart.
        Assert.Equal(due, kept());
    }

    /// <summary>
    /// Used both to start the match and to look at what was kept, so anything a game charges on
    /// opening has been paid again by the time of the comparison.
    /// </summary>
    void Open(string game)
    {
        Driver.OpenGame(game);
        Driver.Settle();
    }
}
