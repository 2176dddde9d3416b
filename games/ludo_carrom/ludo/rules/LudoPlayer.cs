using static Ludo.LudoPawn;

namespace Ludo;

/// <summary>One seat: its path, its pawns, the sixes that it has rolled, and the computer's choice of pawn.</summary>
sealed partial class LudoPlayer(int position, Random chance)
{
    public enum ColorType { RED, YELLOW, GREEN, BLUE }

    public enum PlayerType { CLIENT, AI }

    const int StepsToEndPoint = 50, MostSixes = 2;

    /// <summary>How near behind an opponent a pawn counts as chasing it; one more across the end of the track.</summary>
    const int ChaseDistance = 4;

    public readonly int boardPosition = position;

    /// <summary>Those that are not home yet.</summary>
    public readonly List<LudoPawn> pawns = [];

    public ColorType mColorTpye;
    public PlayerType mPlayerType;
    public int sixDiceCounter, noSixCounter;

    /// <summary>After so many rolls without a six, the next one is a six.</summary>
    public int noSixCounterLimit = chance.Range(2, 5);

    public int startPoint => boardPosition * LudoBoard.Quarter;

    public int endPoint => (startPoint + StepsToEndPoint) % LudoBoard.lastPointIndex;

    public int homePoint => LudoBoard.lastPointIndex + boardPosition * LudoBoard.HomeColumn;

    public bool HasRolledTooManySixes => sixDiceCounter > MostSixes;

    public bool GetNeedSixDiceNumber() => noSixCounter == noSixCounterLimit;

    public void ResetSixCounter() => sixDiceCounter = 0;

    public void SetPlayerType(PlayerType type) => mPlayerType = type;

    public void SetColor(ColorType colour) => mColorTpye = colour;

    public List<LudoPawn> GetPawns() => pawns;

    public void CountRoll(int diceNumber)
    {
        if (diceNumber == 6)
            (sixDiceCounter, noSixCounter, noSixCounterLimit) = (sixDiceCounter + 1, 0, chance.Range(2, 5));
        else
            (sixDiceCounter, noSixCounter) = (0, noSixCounter + 1);
    }

    /// <summary>It would rather capture than come out, come out than chase, and chase than run.</summary>
    public LudoPawn AiPawnSelection(List<LudoPawn> playable, int diceNumber, List<LudoPawn> opponents)
    {
        var inYard = playable.FindAll(pawn => pawn.mStatus == PawnStatus.DEATH);
        var running = playable.Except(inYard).OrderBy(pawn => pawn.DueMoveCount).ToList();
        if (running.Find(pawn => GapsAhead(pawn).Contains(0)) is { } capturing)
            return capturing;
        if (inYard.Count > 0)
            return chance.Pick(inYard);

        var chasing = running.FindAll(pawn => GapsAhead(pawn).Any(IsClose));
        return chasing.FindLast(IsExposed) ?? chasing.LastOrDefault() ?? running.Find(IsExposed) ?? running[^1];

        // Reckoned along the track even for a pawn in its home column, which keeps the computer beatable.
        IEnumerable<int> GapsAhead(LudoPawn pawn) =>
            opponents.Select(opponent => opponent.pointIndex - (pawn.pointIndex + diceNumber) % LudoBoard.lastPointIndex);

        static bool IsClose(int gap) => gap < 0 ? gap + LudoBoard.lastPointIndex <= ChaseDistance + 1 : gap <= ChaseDistance;

        static bool IsExposed(LudoPawn pawn) => !pawn.isSafePoint && pawn.pointIndex <= StepsToEndPoint;
    }
}
