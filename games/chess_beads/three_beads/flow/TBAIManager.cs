/*
 * Plays the computer's turn: after TurnDelay it asks Choose for a move and sends it through
 * MoveBead, as a swipe does.
 */
namespace ThreeBeads;

/// <summary>The computer, who plays the top side.</summary>
public sealed partial class TBAIManager : Singleton<TBAIManager>
{
    public float TurnDelay = 1;
    public bool isAIactive;

    public static TBAIManager? instance => Instance;

    public void MakeTurn() => After(TurnDelay, MakeTurnCoroutine);

    void MakeTurnCoroutine()
    {
        if (Choose(Chance.Source) is var (bead, direction))
            bead.AssignedPoint.MoveBead(direction);
    }
}
