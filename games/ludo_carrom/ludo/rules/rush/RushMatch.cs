using TavoUI;

namespace Ludo;

/// <summary>
/// Rush ludo on paper. A turn is <see cref="Roll"/>; then, unless it is forfeited, <see cref="Lift"/> and <see cref="Land"/>,
/// with <see cref="SendBack"/> for a captured bead; then the turn passes.
/// </summary>
sealed class RushMatch
{
    public const int RingLength = 36, Quarter = RingLength / LudoBoard.Seats;

    /// <summary>Each quarter is safe on its start point, and again so far along.</summary>
    public const int SecondSafePoint = 5;

    const int MostSixes = 2;

    public readonly RushLudoPoint[] Ring =
        [.. Enumerable.Range(0, RingLength).Select(index => new RushLudoPoint(index, isSafe: index % Quarter is 0 or SecondSafePoint))];

    /// <summary>All four, whether they play or not.</summary>
    public readonly RushLudoPlayer[] players = [.. Enumerable.Range(0, LudoBoard.Seats).Select(seat => new RushLudoPlayer(seat))];

    public readonly RaceOrder<RushLudoPlayer> Order = new();

    public bool PlaysAgain { get; private set; }

    public RushClock Clock { get; private set; } = new(0);

    public bool HasKills => Order.Playing.Any(player => player.KillCount > 0);

    /// <summary>By kills, equals in turn order. Nobody wins by sitting still: without any kill the first seat is last.</summary>
    public List<RushLudoPlayer> Ranking =>
        HasKills ? [.. Order.Playing.OrderByDescending(player => player.KillCount)] : [.. Order.Playing.Skip(1), Order.Playing[0]];

    /// <summary>Each seat puts two beads on its own start point and two on the opposite one.</summary>
    public void Seat(int playerLimit)
    {
        Clock = new(minutes: playerLimit == 2 ? 2 : 5);
        foreach (var player in LudoMatch.PositionsFor(playerLimit).Select(seat => players[seat]))
        {
            Order.Add(player);
            int first = player.playerNo % 2 == 0 ? player.startPoint : player.startPoint + RingLength / 2;
            for (int index = 0; index < LudoBoard.PawnsPerSeat; index++)
            {
                player.beadList.Add(new(player));
                Ring[(first + index / 2 * RingLength / 2) % RingLength].AddPlayer(player.beadList[index]);
            }
        }
    }

    /// <summary>False for the third six in a row, which moves no bead.</summary>
    public bool Roll(int diceNumber)
    {
        var player = Order.Current;
        player.sixCounter = diceNumber == 6 ? player.sixCounter + 1 : 0;
        bool isForfeited = player.sixCounter > MostSixes;
        if (isForfeited)
            player.sixCounter = 0;
        PlaysAgain = diceNumber == 6 && !isForfeited;
        return !isForfeited;
    }

    public void Lift(RushLudoBead bead) => Ring[bead.currentPoint].RemovePlayer(bead);

    /// <summary>Answers the bead that it captures, if any.</summary>
    public RushLudoBead? Land(RushLudoBead bead, int point)
    {
        if (Ring[point].AddPlayer(bead) is not { } captured)
            return null;

        bead.Player.KillCount++;
        PlaysAgain = true;
        return captured;
    }

    public void SendBack(RushLudoBead captured) => Ring[captured.Player.startPoint].AddPlayer(captured);

    public void PassTurn() => Order.Pass(PlaysAgain);
}
