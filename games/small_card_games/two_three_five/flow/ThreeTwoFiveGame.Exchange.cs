/*
 * Runs the exchange as a chain of callbacks. ExecuteCardExchange turns the last game's results
 * into a plan, ExchangeAllPlayerCard walks it puller by puller, and ExchangeSinglePlayer pull by
 * pull, each step starting when the one before calls back. The record is marked and saved before
 * done lets the tricks begin.
 */
namespace ThreeTwoFive;

// Settling the last game, between the choice of trump and the first trick.
public sealed partial class ThreeTwoFiveGame
{
    const float ExchangePauseSeconds = 1.5f;

    static void LogExchangeData(List<ExchangeData> plan)
    {
        foreach (var entry in plan)
        {
            TTFConsole.Out($"Player: {entry.pullerIndex} , pulling from");
            entry.pullIndexces.ForEach(seat => TTFConsole.Out($"##->{seat}<-##"));
        }
    }

    void ExchangeCardsIfNeeded(Action done)
    {
        // The first game has no earlier one to settle, and ttfDatas[^1] would fail on the empty
        // history. It is still marked as exchanged, so that a resumed game goes straight to the
        // tricks.
        if (gameController.GetGameCounter() < 1)
        {
            SaveExchange();
            Pause(done);
            return;
        }

        Pause(() => ExecuteCardExchange(() =>
        {
            SaveExchange();
            RevelAllPlayersCards();
            Pause(done);
        }));
    }

    void ExecuteCardExchange(Action done)
    {
        var plan = Exchange.GetExchangeDatas(Seats.ConvertAll(seat => seat.ttfDatas[^1]));
        LogExchangeData(plan);
        ExchangeAllPlayerCard(plan, done);
    }

    void ExchangeAllPlayerCard(List<ExchangeData> plan, Action done)
    {
        if (plan is [var entry, .. var later])
        {
            ExchangeSinglePlayer(entry, () => ExchangeAllPlayerCard(later, done));
            return;
        }

        uIManager.HideExchangeNotice();
        done();
    }

    void ExchangeSinglePlayer(ExchangeData entry, Action done)
    {
        if (entry.pullIndexces is not [var debtor, .. var later])
        {
            done();
            return;
        }

        // The hand is counted afresh for each pull. With pulls from [1, 1, 2], the first passes
        // ifNextExist as true and the second as false.
        Seats[entry.pullerIndex].PullCard(
            Seats[debtor],
            Seats[debtor].GetCurrentDistributedCardCount(),
            () => ExchangeSinglePlayer(entry with { pullIndexces = later }, done),
            ifNextExist: later.Contains(debtor));
    }

    void SaveExchange()
    {
        // The mark is set before the save, so that it is stored along with the hands it describes.
        Record.CardsExchanged = true;
        SaveHands();
    }

    void Pause(Action done) => TTFGlobals.LilDelay(Node, ExchangePauseSeconds, done);
}
