/*
 * Plays spades at the table, adding what the other trump games lack: the question about a blind
 * nil before the bid and a score board by teams. The shared match tests run here too, with Act
 * answering that question for the person so that play can go on.
 */
using Spades;
using Tavo.Kit;

namespace Tavo.Tests.Spades;

public sealed class SpadesTableTests() : TrumpTableTest("spades")
{
    /// <summary>
    /// The last result carries running totals, so nothing is summed; entries 6 and 7 are checked
    /// against 500.
    /// </summary>
    protected override bool ShouldBeOver => Results[^1].scoreOfAllPlayers[6] >= 500 || Results[^1].scoreOfAllPlayers[7] >= 500;

    protected override TablePanel Board => Table.TeamBoard;

    static SpadesUIManager Table => (SpadesUIManager)UI;

    [Fact]
    public void ABlindNilIsBidUnseenAndOutlastsEveryResume()
    {
        Driver.Until(() => Driver.CanTap("Yes"), within: 5);
        // The cards must stay flipped while the question is open, or the bid would not be blind.
        Assert.All(Players[0].cardPool.RevealedCards, face => Assert.True(face.Flipped));
        Driver.Tap("Yes");

        // Reopened before play, after three tricks and after the game: the bid must survive all
        // three, and just the last clears the flag for the next game while the board still names
        // it.
        Reopen(DataFolder.ReadText(File));
        Play(until: () => Match.mGameData.PreviousRoundData.Count == 3);
        Reopen(DataFolder.ReadText(File));
        Play(until: () => Results.Count == 1);
        // The bots may or may not give seat 0 a trick, so both outcomes are accepted.
        Assert.Equal(Players[0].winCount > 0 ? -200 : 0, Results[0].scoreOfAllPlayers[0]);

        Reopen(DataFolder.ReadText(File));
        Assert.Equal("Blind Nil", Table.TeamBoard.Rows.Single().m_IndividualBidFields[0].Text);
        Assert.False(((SpadesPlayer)Players[0]).BlindNilBid);
    }

    [Fact]
    public void ADoubleClickOnNoMakesNoBid()
    {
        Driver.Until(() => Driver.CanTap("No"), within: 5);
        Driver.Wait(.5f);
        // A point on the No button where the second tap, .2 seconds later, falls on whatever has
        // opened beneath. The bid panel must still be open afterwards, so that tap may not confirm
        // a bid.
        var overBoth = Table.m_NilBidPanel.m_NoButton.DesignPosition + new Vector2(84, 20);
        Driver.Tap(overBoth);
        Driver.Wait(.2f);
        Driver.Tap(overBoth);
        Driver.Wait(1);
        Assert.True(UI.bidPanel.IsOpen);
    }

    [Fact]
    public void TheExitQuestionRecommendsNothing()
    {
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Assert.True(Driver.Shows("Are you sure you want to exit?"));
        Assert.False(Driver.CanTap("Hearts"));
    }

    protected override void Act()
    {
        // The nil question comes before the bid panel, so it is answered first; everything else is
        // left to the shared steps.
        if (Table.m_NilBidPanel.IsOpen)
            Table.m_NilBidPanel.m_NoButton.Click();
        else
            base.Act();
    }
}
