namespace ThreeTwoFive;

/// <summary>One seat's finished game.</summary>
/// <param name="roundIndex">1 for the first game.</param>
/// <param name="trick">The target.</param>
public readonly record struct TTFData(int roundIndex, int trick, int trickedWoned);

/// <summary>How far a seat ended above or below its target. One of the two counts is 0.</summary>
public readonly record struct TrickWonLost(int playerIndex, int extTrickWoned, int trickLost);

/// <param name="pullIndexces">For each card to pull, the seat that it is pulled from.</param>
public sealed record ExchangeData(int pullerIndex, List<int> pullIndexces);

/// <summary>Every trick above a seat's target earns it a pull from a seat that fell short.</summary>
public static class Exchange
{
    /// <param name="lastGame">By seat.</param>
    public static List<TrickWonLost> GetExtraTrickWonOrLostPlayersOnLastGame(IEnumerable<TTFData> lastGame, bool above) =>
    [
        .. from seat in lastGame.Index()
           let extra = seat.Item.trickedWoned - seat.Item.trick
           where above ? extra > 0 : extra < 0
           select new TrickWonLost(seat.Index, Math.Max(0, extra), Math.Max(0, -extra)),
    ];

    /// <summary>The pulls in the order in which they are made: by puller, and then by the seat pulled from.</summary>
    public static List<ExchangeData> GetExchangeDatas(IReadOnlyList<TTFData> lastGame)
    {
        // The targets add up to the tricks of a game, so there are as many debts as extra tricks.
        var debts = new Queue<int>(GetExtraTrickWonOrLostPlayersOnLastGame(lastGame, above: false)
            .SelectMany(seat => Enumerable.Repeat(seat.playerIndex, seat.trickLost)));

        return GetExtraTrickWonOrLostPlayersOnLastGame(lastGame, above: true).ConvertAll(seat =>
            new ExchangeData(seat.playerIndex, [.. Enumerable.Range(0, seat.extTrickWoned).Select(_ => debts.Dequeue())]));
    }
}
