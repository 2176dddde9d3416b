/*
 * Plays call bridge at the table, with the shared match tests run to a target total instead of a
 * number of games. Its own test follows the first game's message and trick labels through play and
 * two resumes.
 */
using ZoroVozazo;

namespace Tavo.Tests.CallBridge;

public sealed class CallBridgeTableTests() : TrumpTableTest("call_bridge")
{
    /// <summary>
    /// A match ends after the game in which some seat's summed scores reach 13.
    /// </summary>
    protected override bool ShouldBeOver =>
        Enumerable.Range(0, 4).Any(seat => Results.Sum(result => result.scoreOfAllPlayers[seat]) >= 13);

    static BasicMessageBox Message => ((ZorovozazoUIManager)UI).messageBox;

    [Fact]
    public void TheFirstGameCountsTricksAlsoAfterAResumeAndItsMessageGoesWithTheFirstCard()
    {
        Driver.Until(() => Players[0].cardPool.ChoosableFaces.Any(), within: 5);
        // The message must outlast a person who thinks for a while; it goes with a card, not with
        // time.
        Driver.Wait(5);
        Assert.True(Message.Active);

        Play(until: () => Match.mGameData.PreviousRoundData.Count == 5);
        Assert.False(Message.Active);
        // Taken before reopening, since the resumed table has to rebuild the same counts from the
        // save.
        var labels = Players.ConvertAll(seat => $"{seat.winCount} / ---");
        Reopen(DataFolder.ReadText(File));
        Assert.Equal(labels, Labels);

        Play(until: () => Match.gameCount == 1 && Match.mGameData.PreviousRoundData.Count == 1);
        // Stops at the question, so the message is checked both behind it and after resuming.
        Reopen(DataFolder.ReadText(File), resumes: false);
        Driver.Until(() => Driver.CanTap("Resume"), within: 2);
        Assert.False(Message.Active);
        Resume();
        Driver.Wait(2);
        Assert.False(Message.Active);
    }
}
