using TavoUI;

namespace SnakeLudo;

/// <summary>Snakes and ladders on paper. A turn is <see cref="Play"/>, perhaps <see cref="Finish"/>, then <see cref="PassTurn"/>.</summary>
sealed class SnakeMatch
{
    public readonly SnakeLudoBoard Board = new();
    public readonly RaceOrder<SnakeLudoPlayer> Order = new();

    /// <summary>All four, whether they play or not.</summary>
    public readonly SnakeLudoPlayer[] PlayerList;

    bool againstComputer;

    public SnakeMatch(Random chance) => PlayerList = [.. Enumerable.Range(0, 4).Select(seat => new SnakeLudoPlayer(seat, Board, chance))];

    public bool PlaysAgain { get; private set; }

    /// <summary>Against the computer the match ends as soon as the device's player is through.</summary>
    public bool IsOver => Order.Playing.Count < 2 || (againstComputer && Order.Finished.Contains(PlayerList[0]));

    /// <summary>Two players sit side by side.</summary>
    public void Seat(int limit, bool withComputer)
    {
        againstComputer = withComputer;
        foreach (var player in limit == 2 ? [PlayerList[0], PlayerList[3]] : PlayerList[..limit])
        {
            player.AI = withComputer && player.PlayerNo > 0;
            Order.Add(player);
        }
    }

    public int Roll() => Order.Current.Roll(PlayerList[0].currentPoint);

    /// <summary>Puts the mover where the number, and any snake or ladder there, leads it.</summary>
    public RollOutcome Play(int number)
    {
        var player = Order.Current;
        var outcome = player.CountRoll(number);
        PlaysAgain = number == 1 && outcome != RollOutcome.ThirdOne;
        if (outcome == RollOutcome.Moves)
            player.currentPoint = Board[player.currentPoint + number].nextPoint;
        return outcome;
    }

    /// <summary>Takes the mover out of the race if it stands on the last square.</summary>
    public bool Finish()
    {
        bool isThrough = Order.Current.remPoint == 0;
        if (isThrough)
            Order.FinishCurrent();
        return isThrough;
    }

    public void PassTurn() => Order.Pass(PlaysAgain);
}
