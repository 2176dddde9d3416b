/*
 * Tests the carrom scene through touches, keys and what the screen shows. Most tests choose a mode
 * and then use Strike, which pulls the striker too softly to reach a piece and lets Drop name what
 * falls, so the outcome does not hang on physics. CarromRulesTests supplies Drop and Arrange.
 * Strike returns once the next strike is awaited or the match is over.
 */
using CARROM;
using Tavo.Kit;
using TavoKit.UI;
using TavoUI;
using static CARROM.RedCoverType;

namespace Tavo.Tests.CarromGame;

public sealed class CarromSceneTests() : BoardGameTest("carrom")
{
    static BoardManager Game => BoardManager.instance!;

    static CarromMatch Match => Game.Match;

    /// <summary>
    /// Read again at each use, because the striker moves between turns and with the meter.
    /// </summary>
    static Vector2 StrikerOnScreen => Game.m_Striker.DesignPosition;

    /// <summary>
    /// A pull of 40 units is no strike and one of 41 has force 69. The pull of -150, -200 is 250
    /// long and gives 765, and the one of 316 gives 800.
    /// </summary>
    [Theory]
    [InlineData(-150, -200, 765)]
    [InlineData(100, -300, 800)]
    [InlineData(41, 0, 69)]
    [InlineData(0, -40, 0)]
    public void TheStrikerLeavesAlongTheArrowWithTheForceOfThePull(float x, float y, float force)
    {
        Choose(TwoPlayers);
        var (hand, speed) = (new Vector2(x, y), Vector2.Zero);
        // The speed is taken at the moment of the strike, before the table can slow the striker.
        Striker.OnStrike += () => speed = Match.Striker.Speed;
        // The finger lands beside the striker's centre, but the pull counts from the centre, so
        // this offset must not change force or direction.
        Driver.Press(StrikerOnScreen + new Vector2(12, 9));
        Driver.Move(StrikerOnScreen + hand);
        // Without a strike there is no arrow; 0 then equals the angle of a zero speed.
        float arrow = Game.m_Striker.FindAll<DirectionBar>().SingleOrDefault()?.Rotation ?? 0;
        Driver.Release(StrikerOnScreen + hand);

        Assert.Equal(force, speed.Length() / 128 / .02f, tolerance: 1);
        Assert.Equal(arrow, speed.Degrees(), tolerance: .001);
        Assert.True(Vector2.Dot(speed, hand) <= 0);
    }

    [Fact]
    public void TheStrikerFollowsTheMeterAndCannotBeStruckFromAPiece()
    {
        Choose(TwoPlayers);
        // The piece at 120 overlaps the striker at 110. The meter may still put it there, but a
        // pull must not strike.
        Match.mAllPawns[0].PutAt(new(120, -207));
        var meter = Game.m_UIManager.m_BarSliders[0];
        Driver.Tap(meter.KnobAt(110));
        Pull();
        Assert.Equal((110, 0), (MathF.Round(Match.Striker.At.X), Game.StrikesMade));
        Assert.StartsWith("No room", Game.m_UIManager.hint.Line);

        // The knob is dragged far past the end of the meter, and the striker has to stop at -190.
        Driver.Drag(meter.KnobAt(110), meter.KnobAt(-300));
        Assert.Equal(-190, Match.Striker.At.X);
        Pull();
        Assert.Equal(1, Game.StrikesMade);
    }

    [Fact]
    public void APullThatADialogInterruptsIsNoStrike()
    {
        Choose(TwoPlayers);
        var hand = StrikerOnScreen + new Vector2(0, -200);
        Driver.Press(StrikerOnScreen);
        Driver.Move(hand);
        Driver.Key(Key.Escape);
        // The finger was lifted while the dialog was open, so the pull is dropped. Player 1 keeps
        // the turn, as the strike after it shows.
        Driver.Release(hand);
        Assert.Equal(0, Game.StrikesMade);

        Driver.Wait(1);
        Choose("No");
        Strike("w");
        Assert.True(Driver.Shows("Player 1 strikes again"));
    }

    [Fact]
    public void AStrikerThatTheSettingsStopMakesNoNoise()
    {
        Voice? rolling = null;
        // Remembers the latest looping voice, which is the sound of the rolling striker.
        SoundPlayer.Played += voice => rolling = voice.Loops ? voice : rolling;
        Choose(TwoPlayers);
        Pull();
        Driver.Wait(.1f);
        Assert.True(rolling?.Volume > 0);

        Driver.Do(GameShell.ShowSettings);
        Driver.Wait(.1f);
        Assert.Equal(0, rolling.Volume);
    }

    [Fact]
    public void APieceThatAFoulReturnsAtOnceStaysInSightAndTheSecondPersonReadsUpsideDown()
    {
        Choose(TwoPlayers);
        // An empty strike passes the turn, so the foul that follows is made by the second player
        // and his notice is turned round.
        Strike("");
        Strike("bs");
        Assert.True(Driver.Shows("Foul!"));
        Assert.Equal(new(-1), Game.m_UIManager.m_NotifyPanel.Scale);

        // Whoever aims sees through the notice, and may think better of it.
        Driver.Press(StrikerOnScreen);
        Driver.Move(StrikerOnScreen + new Vector2(0, -100));
        Driver.Wait(.2f);
        Assert.InRange(Game.m_UIManager.m_NotifyPanel.Opacity, 0, .3f);
        // Letting go on the striker's centre is a pull of no length, so the turn goes on.
        Driver.Release(StrikerOnScreen);
        Assert.True(Game.AwaitsStrike);

        Driver.Wait(2.1f);
        Assert.False(Driver.Shows("Foul!"));
        // All nineteen pieces must be fully visible, including the black one that the foul brought
        // back.
        Assert.Equal(19, Game.m_GameBoard.FindAll<PawnView>().Count(view => view is { Active: true, Opacity: 1 }));
    }

    [Fact]
    public void TheComputerTakesItsTimeAndNobodyElseStrikesForIt()
    {
        Choose(Computer);
        Strike("");
        // The computer has the turn, so this pull must change nothing: the count is still 1 after
        // 1.5 seconds and becomes 2 by the computer's own strike.
        Pull();
        Driver.Wait(1.5f);
        Assert.Equal(1, Game.StrikesMade);
        Driver.Until(() => Game.StrikesMade == 2, within: 2);
    }

    // What falls in each strike of player 1, and the notice that the last one brings.
    [Theory]
    [InlineData("w wrs", "Foul!", "")]
    [InlineData("r", "Cover Now!", "Pot your own puck to cover red!")]
    [InlineData("r w", "Nice!", "Red is covered!")]
    [InlineData("r b", "Red Cover Failed!", "")]
    public void ANoticeSaysWhatHasHappened(string strikes, string title, string line)
    {
        Choose(TwoPlayers);
        // The earlier strikes each keep the turn with player 1, so the last one is his too.
        foreach (string falls in strikes.Split(' '))
            Strike(falls);

        var notice = Game.m_UIManager.m_NotifyPanel.FindAll<Banner>().Single();
        Assert.Equal((title, line), (notice.Title, notice.Line));
    }

    [Fact]
    public void ThePersonIsNotAskedToCoverTheComputersRed()
    {
        Choose(Computer);
        Strike("");
        Driver.Until(() => Game.StrikesMade == 2, within: 5);
        // Stopping the striker keeps it from potting anything else, so the red piece is the
        // computer's one fall.
        Match.Striker.Speed = default;
        Driver.Do(() => CarromRulesTests.Drop(Match, "r"));
        Driver.Until(() => Driver.Shows("The computer must cover it"), within: 2);
    }

    [Theory]
    [InlineData(Computer, "w", BoardGameResult.Win, "You win!", new[] { 1 })]
    [InlineData(Computer, "b", BoardGameResult.Lose, "Computer wins this game", new[] { -1 })]
    [InlineData(TwoPlayers, "b", BoardGameResult.Win, "Player 2 wins!", new int[0])]
    public void AMatchEndsAndPlayAgainKeepsTheMode(string mode, string falls, BoardGameResult result, string words, int[] ranked)
    {
        Choose(mode);
        var type = Game.m_GameType;
        // Red is pending and each side has one piece left, so the next fall decides: white covers
        // red and wins, black ends the match against player 1.
        CarromRulesTests.Arrange(Match, PENDING, white: 1, black: 1);
        Strike(falls);
        Driver.Wait(2);
        Assert.Equal(result, EndPanel.Shown);
        Assert.True(Driver.Shows(words));
        Assert.Equal(ranked, RankedResults);
        Assert.Equal(falls == "w", Game.m_UIManager.m_RedPucks[0].ShowsCover);
        // The plates count pieces without the point for red: the winning white shows 9, where the
        // rules' score would be 10.
        Assert.Equal(falls == "w" ? ("9", "8") : ("8", "9"), (Plate(0).Score, Plate(1).Score));
        // The end is counted from player 1's side, so a win for player 2 is -1 even between two
        // people, though the panel shows Win.
        Assert.Equal([("game_start", 1), ("game_end", falls == "w" ? 1 : -1)], Counted("carrom").Select(row => (row.counter, row.count)));

        Choose("Play again");
        Assert.Equal((type, true), (Game.m_GameType, Game.AwaitsStrike));
    }

    [Fact]
    public void OneClickPlayHasOneMatchForEachLoadAndPlaysToTheEnd()
    {
        OpenInOneClickPlay();
        Driver.Do(SettingsPopup.Instance!.OnRestartGame!);
        Driver.Settle();
        // A restart that left the old board in place would show 38 pieces.
        Assert.Equal(19, Game.m_GameBoard.FindAll<PawnView>().Count());

        CarromRulesTests.Arrange(Match, COVERED, white: 1, black: 1);
        new ImpatientPlayer(Driver).FinishRound();
        Assert.NotNull(EndPanel.Shown);
        Assert.Equal(["game_end"], Counted("carrom").Select(row => row.counter));
    }

    static BoardGameProfile Plate(int player) => Game.m_UIManager.frame.Header.ProfileOf(player);

    /// <summary>Too soft to reach anything.</summary>
    void Pull() => Driver.Drag(StrikerOnScreen, StrikerOnScreen + new Vector2(45, 0));

    void Strike(string falls)
    {
        // The pull comes first, because the falls have to happen while a strike is under way.
        Pull();
        Driver.Do(() => CarromRulesTests.Drop(Match, falls));
        Driver.Until(() => Game.AwaitsStrike || Match.mIsGameOver, within: 5);
    }
}
