namespace VELTO_KIT;

// What the table tells a program that plays it.
public abstract partial class TrickTableUI : IPlayable
{
    public int Progress { get; protected set; }

    /// <summary>The games whose board was shown.</summary>
    public int RoundsFinished { get; protected set; }

    public IEnumerable<Gesture> SensibleMoves() => Gesture.Taps(LeadsOn);

    /// <summary>Whether a tap on this node, which is within reach, gets the match further.</summary>
    protected virtual bool LeadsOn(Node node) => node switch
    {
        CardVisual { Parent: CardPool pool } face => pool.ChoosableFaces.Contains(face),
        _ => node is Button { Text: "Resume" },
    };
}
