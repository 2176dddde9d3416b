using TavoUI;

namespace Ludo;

// How the beads on a square stand.
sealed partial class RushLudoPoint
{
    const float time = .2f;

    static readonly (float, float)[] five = [(.12f, .12f), (-.12f, -.18f), (.12f, -.18f), (-.12f, .12f), (0, 0)];
    static readonly (float, float)[] eight =
        [(.19f, .2f), (-.19f, -.2f), (.19f, -.2f), (-.19f, .2f), (0, .2f), (0, -.2f), (-.1f, 0), (.1f, 0)];

    static readonly CrowdLayout crowd = new(
        (.5f, [(.12f, .12f), (-.12f, -.12f)]),
        (.5f, five),
        (.5f, five),
        (.5f, five),
        (.5f, [(.18f, .15f), (-.18f, -.15f), (.18f, -.15f), (-.18f, .15f), (0, .15f), (0, -.15f)]),
        (.4f, eight),
        (.4f, eight));

    // While the board is being set, some of the beads are not on the screen yet.
    public void Arrange() => crowd.Arrange([.. BeadsList.Select(bead => bead.View).OfType<BoardPawn>()], LudoLayout.RushPoint(Index), time);
}
