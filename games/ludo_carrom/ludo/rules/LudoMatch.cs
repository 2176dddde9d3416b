using TavoUI;
using static Ludo.LudoPawn;
using static Ludo.LudoPlayer;

namespace Ludo;

/// <summary>What the end of a move has brought about.</summary>
readonly record struct Landing(LudoPawn? Captured = null, bool EnteredSafeArea = false, bool IsHome = false, bool Finishes = false);

/// <summary>
/// Classic ludo on paper. A turn is <see cref="Roll"/>; then, if a pawn can move, <see cref="Lift"/>, its steps and
/// <see cref="Land"/>; then <see cref="PassTurn"/>.
/// </summary>
sealed class LudoMatch(Random chance)
{
    public readonly LudoBoard Board = new();
    public readonly RaceOrder<LudoPlayer> Order = new();

    /// <summary>Indexed by position, whether they play or not.</summary>
    public readonly LudoPlayer[] allPlayer = [.. Enumerable.Range(0, LudoBoard.Seats).Select(seat => new LudoPlayer(seat, chance))];

    /// <summary>The match ends as soon as the first seat is home: nobody wants to watch the computer play on.</summary>
    public bool AgainstComputer;

    public bool PlaysAgain;

    public bool IsOver { get; private set; }

    public LudoPlayer Mover => Order.Current;

    /// <summary>Two players sit opposite each other.</summary>
    public static IEnumerable<int> PositionsFor(int players) => players == 2 ? [0, 2] : Enumerable.Range(0, Math.Max(0, players));

    public LudoPlayer Seat(int position, ColorType colour)
    {
        var player = allPlayer[position];
        player.SetColor(colour);
        player.SetPlayerType(position > 0 && AgainstComputer ? PlayerType.AI : PlayerType.CLIENT);
        player.pawns.AddRange(Enumerable.Range(0, LudoBoard.PawnsPerSeat).Select(_ => new LudoPawn(player)));
        Board.pawns.AddRange(player.pawns);
        Order.Add(player);
        return player;
    }

    public int GetDiceNumber() => chance.Range(1, 7) is var drawn && Mover.GetNeedSixDiceNumber() ? 6 : drawn;

    /// <summary>The pawns that may move; none after the third six in a row.</summary>
    public List<LudoPawn> Roll(int diceNumber)
    {
        Mover.CountRoll(diceNumber);
        var playable = Mover.HasRolledTooManySixes ? [] : Board.GetPlayablePawns(diceNumber, Mover.mColorTpye);
        PlaysAgain = diceNumber == 6 && playable.Count > 0;
        return playable;
    }

    /// <summary>Takes a pawn up and tells how many steps it has to go. Leaving the yard uses the whole six.</summary>
    public int Lift(LudoPawn pawn, int diceNumber)
    {
        Board.points[pawn.pointIndex].RemovePawn(pawn);
        bool leavesYard = pawn.mStatus == PawnStatus.DEATH;
        pawn.SetPawnStatus(PawnStatus.RUN);
        return leavesYard ? 0 : diceNumber;
    }

    public Landing Land(LudoPawn pawn)
    {
        var point = Board.points[pawn.pointIndex];
        point.AddPawn(pawn);
        if (pawn.mStatus == PawnStatus.HOME)
            return ComeHome(pawn);
        if (point.GetKillPawn(pawn) is not { } captured)
            return new(EnteredSafeArea: pawn.ClaimSafeArea());

        point.RemovePawn(captured);
        captured.ReturnToYard();
        PlaysAgain = true;
        return new(captured);
    }

    public void PassTurn()
    {
        if (!PlaysAgain)
            Mover.ResetSixCounter();
        Order.Pass(PlaysAgain);
    }

    Landing ComeHome(LudoPawn pawn)
    {
        var player = pawn.mPlayer;
        player.pawns.Remove(pawn);
        Board.pawns.Remove(pawn);
        PlaysAgain = player.pawns.Count > 0;
        if (PlaysAgain)
            return new(IsHome: true);

        Order.FinishCurrent();
        IsOver = Order.Playing.Count <= 1 || (AgainstComputer && player.mPlayerType == PlayerType.CLIENT);
        return new(IsHome: true, Finishes: true);
    }
}
