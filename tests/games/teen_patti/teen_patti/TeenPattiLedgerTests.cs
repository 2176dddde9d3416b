/*
 * Plays twenty hands of teen patti with random clicks and keeps a second set of books to compare
 * with the game's. Each pass of the loop lets Act click something and book what the person pays,
 * then Watch moves time on and books antes, bots' bets, refills and winnings. The two share chips,
 * bets and decided, so Act has to come first: a person's bet must be in the pot before Watch reads
 * it, or it would count twice.
 */
using TavoKit.Analytics;
using TeenPattie;

namespace Tavo.Tests.TeenPatti;

/// <summary>A restless person plays hand after hand, while books are kept beside the table's own.</summary>
public sealed class TeenPattiLedgerTests : TeenPattiTableTest
{
    const int Hands = 20;
    const float LongestHandSeconds = 600;

    /// <summary>A count-down takes a step in each frame, and the frames here are long.</summary>
    const float CountDownSeconds = 8;

    /// <summary>
    /// The fixed seed repeats the same choices in every run.
    /// </summary>
    readonly Random whim = new(7);
    int chips = 50000, bets, decided;
    float lastChange;

    [Fact]
    public void EveryHandEndsAndEveryChipIsAccountedFor()
    {
        Driver.Tap("Okay");
        Clock.TimeScale = 3;
        for (var hand = 0; hand < Hands; hand++)
        {
            var deadline = Clock.Time + LongestHandSeconds;
            // RoundsFinished equals the hand's index until that hand is over.
            while (UI.RoundsFinished == hand)
            {
                Assert.True(Clock.Time < deadline, "The hand does not end");
                Act();
                Watch();
                Assert.Equal(chips, Stored);
                // The stored amount must agree at once, but the shown one counts towards it, so it
                // is compared after a quiet spell.
                if (Clock.Time > lastChange + CountDownSeconds)
                    Assert.Equal(chips, UI.ShownChips);
            }
        }
    }

    void Act()
    {
        var row = UI.bidPanel;
        if (UI.RewardPanel.IsOpen)
        {
            DoubleClick(UI.RewardPanel.YesButton);
            return;
        }

        // Numbers from 40 up do nothing, which leaves four steps in five idle. The guards click as
        // they are tested: if the tip button is unusable, 2 and 3 fall through to the case below
        // 20, and a refused side show at 20 to 25 goes on to try the confirm button.
        switch (whim.Next(200))
        {
            case < 2:
                DoubleClick(UI.Table.SeeCardsButton);
                break;
            case < 4 when DoubleClick(UI.Table.TipButton):
                Book(-500);
                break;
            case 4:
                DoubleClick(((TeenPattieAvatarUI)whim.Pick(UI.Table.Avatars)).m_GiftBtn);
                Assert.True(DoubleClick(whim.Pick(UI.Gifts.gifts)));
                Book(-300);
                break;
            case 5:
                DoubleClick(row.packBtn);
                break;
            case < 20:
                DoubleClick(whim.Pick([row.plusBtn, row.minusBtn, UI.SideShowPanel.AcceptButton, UI.SideShowPanel.RejectButton]));
                break;
            case < 26 when DoubleClick(row.sideShowBtn):
                // Call is read after the click, which sets what the side show or show costs.
                Bet(Person.Call);
                break;
            // The label is read before the click can change it; its digits are the price, without
            // line break or separators.
            case < 40 when row.confirmBtn.Text is var shown && DoubleClick(row.confirmBtn):
                Bet(int.Parse(string.Concat(shown.Where(char.IsDigit))));
                break;
        }
    }

    /// <summary>Lets some time pass, and books what the bots and the house did in it.</summary>
    void Watch()
    {
        var (pot, wasOffered) = (Pot, UI.RewardPanel.IsOpen);
        // Taken before the step, which may pass the turn on to another seat.
        var inTurn = Game.playerList[UI.teenPattieCallSystem.currentCallingPlayerIndex];
        Engine.Step(.1f);

        if (wasOffered && !UI.RewardPanel.IsOpen)
            Book(50000);
        if (pot == 0 && Pot > 0)
            Book(-50);
        // Below 250 the five antes of 50 are still coming in; growth after that is a bet by the
        // seat in turn.
        if (pot >= 250 && Pot > pot)
        {
            Assert.InRange(inTurn.Call, 50, 12800);
            bets += inTurn.Call;
        }
        if (SystemAnalyticsHandler.GamesCompleted.Count == decided)
            return;

        // The pot is the winner's from here on, though it still lies on the table.
        decided++;
        Assert.Equal(250 + bets, Pot);
        var (winner, second) = (Game.winnerPlayerIndex, Game.CheckIsThereAnySameCardHolder(Game.winnerPlayerIndex));
        // Seat 0 is the person. A negative second means nobody shares the pot, so a pot of 450
        // books 450 for a sole win, 225 for a tie with the person in it and 0 otherwise.
        Book(winner != 0 && second != 0 ? 0 : second >= 0 ? Pot / 2 : Pot);
        bets = 0;
    }

    static bool DoubleClick(Pressable button)
    {
        // Read before the clicks, since the first may disable the button. Callers book one
        // payment, so a second click that also paid would upset the books.
        var isUsable = button.IsUsable;
        button.Click();
        button.Click();
        return isUsable;
    }

    void Bet(int amount)
    {
        Assert.InRange(amount, 50, 12800);
        bets += amount;
        Book(-amount);
    }

    void Book(int change) => (chips, lastChange) = (chips + change, Clock.Time);
}
