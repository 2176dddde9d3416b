using ZoroVozazo;

namespace Tavo.Tests.CallBridge;

public sealed class CallBridgeTableTests() : TrumpTableTest("call_bridge")
{
    protected override bool ShouldBeOver =>
        Enumerable.Range(0, 4).Any(seat => Results.Sum(result => result.scoreOfAllPlayers[seat]) >= 13);

    [Fact]
    public void TheFirstGameCountsTricksAlsoAfterAResumeAndItsMessageGoesWithTheFirstCard()
    {
        var message = ((ZorovozazoUIManager)UI).messageBox;
        Driver.Until(() => Players[0].cardPool.ChoosableFaces.Any(), within: 5);
        Driver.Wait(5);
        Assert.True(message.Active);

        Play(until: () => Match.mGameData.PreviousRoundData.Count == 5);
        Assert.False(message.Active);
        var labels = Players.ConvertAll(seat => $"{seat.winCount} / ---");
        Reopen(DataFolder.ReadText(File));
        Assert.Equal(labels, Labels);
    }
}
