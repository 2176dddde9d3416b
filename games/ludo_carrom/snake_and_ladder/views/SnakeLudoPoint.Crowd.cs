using TavoUI;

namespace SnakeLudo;

// The pawns that stand on a square, and the way on from it.
sealed partial class SnakeLudoPoint
{
    const float time = .2f;

    static readonly (float, float)[] corners = [(.12f, .12f), (-.12f, -.12f), (.12f, -.12f), (-.12f, .12f)];
    static readonly CrowdLayout crowd = new((.5f, corners), (.5f, corners), (.5f, corners));

    readonly List<BoardPawn> PlayerList = [];

    /// <summary>Along its snake or ladder; the last is the middle of the end square.</summary>
    public IReadOnlyList<Vector2> Waypoints => SnakeLayout.Waypoints(Square, nextPoint);

    public void AddPlayer(BoardPawn player)
    {
        if (!PlayerList.Contains(player))
            PlayerList.Add(player);
        Arrange();
    }

    public void RemovePlayer(BoardPawn player)
    {
        PlayerList.Remove(player);
        Arrange();
    }

    void Arrange() => crowd.Arrange(PlayerList, SnakeLayout.Middle(Square), time);
}
