using static SnakeLudo.SnakeLudoPoint;

namespace SnakeLudo;

enum RollOutcome { Moves, NeedsOne, Overshoots, ThirdOne }

/// <summary>One seat and its die. A one brings the pawn onto the board and gives another roll.</summary>
sealed partial class SnakeLudoPlayer(int seat, SnakeLudoBoard board, Random chance)
{
    const int MostOnes = 2, LastLoadedSquare = 79, LookAhead = 10;

    /// <summary>So far behind the device's player the computer seeks ladders; any nearer, it seeks snakes.</summary>
    const int FarBehind = 10;

    public readonly int PlayerNo = seat;
    public readonly SnakeLudoBoard gameBoard = board;

    public bool AI;

    /// <summary>0 until the pawn has entered the board.</summary>
    public int currentPoint;

    public int oneCounter, noOneCounter;

    /// <summary>After so many rolls without a one, the next is a one.</summary>
    public int noOneLimit = chance.Range(3, 5);

    public bool moveActive;

    public int remPoint => SnakeLudoBoard.LastSquare - currentPoint;

    /// <summary>Half of the time the computer's die is loaded, to keep the race close.</summary>
    public int Roll(int devicePlayersSquare)
    {
        bool isLoaded = AI && currentPoint is >= 1 and <= LastLoadedSquare && chance.Range(0, 10) >= 5;
        int number = isLoaded ? AI_Decision(devicePlayersSquare) : chance.Range(1, 7);
        return noOneCounter >= noOneLimit ? 1 : number;
    }

    public int AI_Decision(int devicePlayersSquare)
    {
        var found = Enumerable.Range(currentPoint + 1, LookAhead)
            .Select(square => gameBoard[square])
            .FirstOrDefault(point => point.pointType != PointType.none);
        bool isFarBehind = devicePlayersSquare - currentPoint >= FarBehind;
        return (found?.pointType, found?.Square - currentPoint ?? 0) switch
        {
            (PointType.Ladder, >= 3 and <= 6 and var distance) when isFarBehind => distance,
            (PointType.Snake, >= 2 and <= 6 and var distance) when !isFarBehind => distance,
            _ => chance.Range(1, 7),
        };
    }

    public RollOutcome CountRoll(int number)
    {
        if (number == 1)
            (oneCounter, noOneCounter, noOneLimit, moveActive) = (oneCounter + 1, 0, chance.Range(2, 4), true);
        else
            (oneCounter, noOneCounter) = (0, noOneCounter + 1);

        if (oneCounter <= MostOnes)
            return !moveActive ? RollOutcome.NeedsOne : number > remPoint ? RollOutcome.Overshoots : RollOutcome.Moves;

        oneCounter = 0;
        return RollOutcome.ThirdOne;
    }
}
