/*
 * Plays the bead game through its scene and checks what the person sees: which beads shine, which
 * targets are offered, the end panel and the reported results. Start swaps a small position into
 * the shared opening table just while a mode is tapped, and Play then taps points one after
 * another. Data.newBoard and GameData are static, so the opening table is copied at the beginning
 * and written back in Dispose.
 */
using SixteenBeads;
using TavoUI;
using SixteenBeads.tenzo_16AI;
using GameData = SixteenBeads.GameData;
using GameManager = SixteenBeads.GameManager;

namespace Tavo.Tests.Beads;

public sealed class BeadSceneTests() : BoardGameTest("sixteen_beads")
{
    /// <summary>
    /// Copied for each test before Start can overwrite the table.
    /// </summary>
    readonly byte[] opening = [.. Data.newBoard];

    static BoardGameResult? Result => EndPanel.Shown;

    static IEnumerable<int> Shining => GameData.allBead.Where(bead => bead.IsShining).Select(bead => (int)bead.beadIndex).Order();

    static IEnumerable<int> Targets =>
        GameData.pointIndicators.Where(target => target.Active).Select(target => (int)target.beadIndex);

    IEnumerable<string> Rows => Counted("sixteen_beads").Select(row => $"{row.counter} {row.count} {row.kingdom}".Trim());

    public override void Dispose()
    {
        // Repeats what Start does, for the case that a test fails between its two copies.
        opening.CopyTo(Data.newBoard, 0);
        base.Dispose();
    }

    [Fact]
    public void OnlyBeadsThatCanMoveShineAndOfferTargets()
    {
        Driver.Tap(Computer);
        // At the opening only the front row has free points before it. Bead 31 is blocked, so the
        // tap on it below selects nothing and clears the targets.
        Assert.Equal([25, 26, 27, 28, 29], Shining);

        Tap(26);
        Assert.Equal([20, 21, 22], Targets);

        Tap(31);
        Assert.Empty(Targets);
    }

    [Fact]
    public void ABeadCanBeCarriedToATargetAndReturnsFromAnywhereElse()
    {
        Driver.Tap(TwoPlayers);

        // 23 is not among the targets 20, 21 and 22 of this bead, so it must slide back.
        Driver.Drag(At(26), At(23));
        Driver.Wait(.3f);
        Assert.Equal(GameData.positions[26], GameData.selectedBead!.Position);

        Driver.Press(At(26));
        Driver.Move(At(21));
        // The dialog opens while the bead is carried, and the release falls under it. The second
        // key press has to close it, or the last drag would not reach the board.
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Driver.Release(At(21));
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Assert.Equal((GameData.positions[26], Data.Empty), (GameData.selectedBead!.Position, MathAI.ToBead(21)));

        Driver.Drag(At(26), At(21));
        Assert.Equal(Data.Bottom, MathAI.ToBead(21));
    }

    [Fact]
    public void AChainBindsItsBeadAndThenTheOtherSideShines()
    {
        Start(TwoPlayers, top: [27, 16, 3], bottom: [32, 34]);

        Play(32, 22);
        // 34 belongs to the same side, but a chain under way must stay with the bead on 22.
        Tap(34);
        Assert.Equal([22], Shining);
        Assert.Equal([10], Targets);

        Tap(10);
        // 27 and 16 were captured, which leaves 3 as the only bead of the other side.
        Assert.Equal([3], Shining);
        Assert.Equal("2", BoardGameHeader.Instance!.PlayerProfile.Score);
    }

    [Fact]
    public void TheComputerShowsItsChainJumpByJumpAndTakesNoTapsMeanwhile()
    {
        // After the step to 42 the bead on 2 can jump to 12, 22 and 32, over 7, 17 and 27.
        Start(Computer, top: [2], bottom: [7, 17, 27, 43]);

        Tap(43);
        Tap(42);
        float moved = Clock.Time;
        // The first capture comes about a second after the person's move and each further one .95
        // seconds later. The taps in between must offer no targets.
        foreach (var (captures, seconds) in new[] { (1, 1), (2, 1.95f), (3, 2.9f) })
        {
            Tap(42);
            Assert.Empty(Targets);
            Driver.Until(() => GameData.scoreTop == captures);
            Assert.Equal(seconds, Clock.Time - moved, tolerance: .08f);
        }

        Assert.True(Driver.Shows("Triple capture!"));
        Assert.Equal([42], Shining);
    }

    /// <summary>
    /// The ends are, in order: the last blue bead captured, bead 1 shut in by the step to 12, the
    /// red bead on 22 captured by the computer, and the same capture made by hand.
    /// </summary>
    [Theory]
    [InlineData(Computer, new[] { 22 }, new[] { 27 }, new[] { 27, 17 }, "You win!", 1)]
    [InlineData(Computer, new[] { 1 }, new[] { 2, 3, 6, 17 }, new[] { 17, 12 }, "No blue bead can move", 1)]
    [InlineData(Computer, new[] { 17 }, new[] { 27 }, new[] { 27, 22 }, "So close!", -1)]
    [InlineData(TwoPlayers, new[] { 17 }, new[] { 27 }, new[] { 27, 22, 17, 27 }, "Player 2 wins!", -1)]
    public void AnEndIsShownAndReportedOnce(string mode, int[] top, int[] bottom, int[] taps, string words, int result)
    {
        Start(mode, top, bottom);

        Play(taps);
        Driver.Wait(3);

        Assert.True(Driver.Shows(words));
        // Exactly one start and one end row may exist. The ranked result is added only against the
        // computer.
        Assert.Equal([mode == Computer ? "game_start 1 P2C" : "game_start 1 P2P", $"game_end {result}"], Rows);
        Assert.Equal(mode == Computer ? [result] : [], RankedResults);
    }

    [Fact]
    public void AClearDefeatIsNotCalledClose()
    {
        Start(Computer, top: [17], bottom: [27]);
        (GameData.scoreTop, GameData.scoreBottom) = (15, 7);

        Play(27, 22);
        Driver.Wait(3);

        Assert.True(Driver.Shows("Good try!") && Driver.Shows("All red beads are captured"));
    }

    [Theory]
    [InlineData(Computer, GameMood.PLAYER_VS_AI)]
    [InlineData(TwoPlayers, GameMood.PLAYER_VS_PLAYER)]
    public void PlayAgainKeepsTheMode(string mode, GameMood mood)
    {
        Start(mode, top: [22], bottom: [27]);
        Play(27, 17);
        Driver.Wait(1);

        Driver.Tap("Play again");
        Driver.Settle();

        // All 32 beads are back, since the new game is laid out from the restored opening table.
        Assert.Equal((true, mood, 32), (GameData.isPlaying, GameData.gameMood, GameData.allBead.Count));
        Assert.Null(Result);
    }

    /// <summary>
    /// The delays let the person leave at different moments around the computer's capture on 22,
    /// which would end the old game.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    [InlineData(2)]
    public void AGameThatWasLeftDoesNotReachIntoTheNext(float secondsBeforeYes)
    {
        Start(Computer, top: [17], bottom: [27]);
        Play(27, 22);

        Driver.Tap("Back");
        Driver.Wait(secondsBeforeYes + .3f);
        Driver.Tap("Yes");
        Driver.Until(() => Driver.CanTap(TwoPlayers), within: 1);
        Driver.Tap(TwoPlayers);
        Driver.Wait(3);

        // A late capture or end from the old game would show here as a result, a changed opening
        // or a score.
        Assert.Null(Result);
        Assert.Equal([25, 26, 27, 28, 29], Shining);
        Assert.Equal(0, GameData.scoreTop);
    }

    [Fact]
    public void TheBackKeyAsksEvenInTheMenuAndLeavesForTheLobby()
    {
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Driver.Tap("Yes");
        Driver.WaitForLobby();

        Assert.Null(GameManager.Instance);
        // The settings outlive the game, so a callback left in them would still point to the game
        // that was closed.
        Assert.Null(TavoKit.UI.SettingsPopup.Instance!.OnRestartGame);
    }

    [Fact]
    public void WithOneClickPlayTheComputerGameStartsAtOnceAndBackLeavesIt()
    {
        OpenInOneClickPlay();
        Assert.True(GameData.isPlaying && GameData.IsAgainstComputer);

        Driver.Tap("Back");
        Driver.Wait(.5f);
        Driver.Tap("Yes");

        Driver.WaitForLobby();
    }

    static Vector2 At(int point) => PlayGame.Instance!.LocalToDesign(GameData.positions[point]);

    /// <summary>Starts from a position of the test's own.</summary>
    void Start(string mode, int[] top, int[] bottom)
    {
        // The table is read while the mode is being started, so it can be put back right after the
        // tap. Without that, a later game would begin from this position too.
        Positions.Cells(top, bottom).CopyTo(Data.newBoard, 0);
        Driver.Tap(mode);
        opening.CopyTo(Data.newBoard, 0);
    }

    void Tap(int point) => Driver.Tap(At(point));

    void Play(params int[] points)
    {
        foreach (int point in points)
        {
            Tap(point);
            // Gives the scene time to carry out each tap before the next one.
            Driver.Wait(.3f);
        }
    }
}
