namespace VavavuZido;

public enum PlayerIdentity { CLIENT = 0, RIGHT = 1, TOP = 2, LEFT = 3 }

/// <summary>Partners sit across from each other: team TopDown has the even seats, team LeftRight the odd ones.</summary>
public static class Seats
{
    public const int Count = 4;
    public const int Nobody = -1;
    public const int Person = (int)PlayerIdentity.CLIENT;

    public static int After(int seat) => (seat + 1) % Count;

    public static int Before(int seat) => (seat + Count - 1) % Count;

    public static int PartnerOf(int seat) => (seat + 2) % Count;

    public static bool IsTopDown(int seat) => seat % 2 == 0;

    public static bool AreTeam(int seat, int other) => IsTopDown(seat) == IsTopDown(other);

    public static bool Exists(int seat) => seat is >= 0 and < Count;
}

public struct TeamData
{
    /// <summary>The card points taken in this game.</summary>
    public int score;

    /// <summary>The running total of the match.</summary>
    public int gamePoint;
}

public struct BothTeamData
{
    public TeamData TopDownTeamData;
    public TeamData LeftRightTeamData;

    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    public ref TeamData TeamOf(int seat) => ref Seats.IsTopDown(seat) ? ref TopDownTeamData : ref LeftRightTeamData;

    public TeamData OpponentsOf(int seat) => TeamOf(Seats.After(seat));
}
