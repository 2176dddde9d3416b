/*
 * Plays Sevens at the running table and checks it against rules restated here. A match is five
 * games; PlayGame drives each until the score board opens and returns the penalties that the match
 * test adds up. While all seats hold cards, WatchTurn checks the table and then acts for the
 * person.
 */
using Sevens;
using VELTO_KIT;

namespace Tavo.Tests.Sevens;

public sealed class SevensTableTests() : CardTableTest<SevenGameController, Player>("sevens")
{
    const int Matches = 3;

    static SevenUIManager UI => Match.uiManager;

    [Fact]
    public void MatchesArePlayedByTheRules()
    {
        for (var match = 0; match < Matches; match++)
        {
            var totals = new float[4];
            for (var game = 0; game < 5; game++)
            {
                Assert.False(UI.FinalScoreBoard.Active);
                foreach (var (seat, penalty) in PlayGame().Index())
                    totals[seat] += penalty;
                // The score board lists the seats in the order 0, 2, 3, 1.
                Assert.Equal(
                    [totals[0], totals[2], totals[3], totals[1]], UI.ScoreBoard.TotalScores.Select(total => float.Parse(total.Text)));
                UI.ScoreBoard.ScoreBtn.Click();
            }

            // Sharing the lowest total is enough for the person to win.
            Assert.Equal(totals[0] == totals.Min() ? 1 : 0, UI.FinalScoreBoard.status);
            Reopen(null);
        }
    }

    [Fact]
    public void AClickOnALitSpotPlaysItsCardAndEndsTheTurn()
    {
        Hurry(() => UI.TurnIndicator.Active, act: UI.m_PassButton.Click);
        var person = Players[0].cardPool;
        var face = person.ChoosableFaces.First();
        var card = (SevenCard)person.InstantiatedCards.Single(held => held.Value == face).Key;
        var spot = UI.Trays.Targets[(int)card.CardType].SpotOf(card);

        // Two taps in a row may cost just one card, so 12 of 13 remain.
        Driver.Tap(spot.DesignPosition);
        Driver.Tap(spot.DesignPosition);

        Assert.True(face.IsWithin(spot));
        Assert.Equal(12, Players[0].distributedCards.Count);
        Assert.Empty(person.ChoosableFaces);
    }

    /// <summary>Returns the penalties, by seat.</summary>
    static int[] PlayGame()
    {
        Hurry(() => UI.ScoreBoard.IsOpen, mostFrames: 5000, act: () =>
        {
            // An empty hand means that the cards are not dealt yet or the game is decided, so
            // there is no turn to check.
            if (Players.TrueForAll(seat => seat.distributedCards.Count > 0))
                WatchTurn();
        });

        int[] penalties = [.. Players.Select(seat => seat.distributedCards.Sum(Rank))];
        Assert.Equal(penalties, Match.mGameData.AllGameData[^1].scoreOfAllPlayers.Values);
        // The one seat without penalty is the winner, whose hand is empty.
        Assert.Single(penalties, 0);
        Assert.Empty(UI.Trays.FindAll<CardVisual>());
        return penalties;
    }

    static void WatchTurn()
    {
        // Face values 0 and 14 both become 1, which puts the ace below the 2.
        var lying = UI.Trays.FindAll<CardVisual>().ToLookup(face => face.CardType, face => face.Value % 14 is 0 ? 1 : face.Value);
        foreach (var run in lying)
            Assert.True(run.Contains(7) && run.Max() - run.Min() + 1 == run.Count(), "A run is broken");

        // The icons belong to the bots, so icon 0 is seat 1.
        foreach (var (index, icon) in UI.m_PassIconList.Index())
            Assert.False(icon.Active && Players[index + 1].distributedCards.Exists(Fits), "A bot passes that can play");

        var choosable = Players[0].cardPool.ChoosableFaces.ToList();
        if (UI.m_PassButton.Active || UI.TurnIndicator.Active)
            Assert.Equal(Players[0].distributedCards.Where(Fits).Select(card => Players[0].cardPool.InstantiatedCards[card]), choosable);
        if (choosable.Count > 0)
            Chance.Pick(choosable).OnPointerClickEvent!();
        else
            UI.m_PassButton.Click();

        // A seven needs H7 on the table first, unless it is a heart itself. Other cards need a
        // neighbour: with S7 and S8 lying, S6 and S9 fit. A suit not yet opened yields an empty
        // group, so nothing but its seven fits.
        bool Fits(ICard card) => Rank(card) == 7
            ? card.CardType == CardType.HEART || lying.Count > 0
            : lying[card.CardType].Any(rank => Math.Abs(rank - Rank(card)) == 1);
    }

    static int Rank(ICard card) => card.Value == CardValue.Ace ? 1 : card.Value;
}
