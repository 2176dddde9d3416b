/*
 * Offers an automatic player the gestures that make sense now: dragging one card while the hand is
 * being arranged, and tapping the buttons that carry the game on. Progress picks the card, so the
 * choice shifts as moves are made.
 */
namespace VELTO_KIT;

// What the table tells a program that plays it.
public abstract partial class ArrangingUI : IPlayable
{
    public int Progress { get; protected set; }

    /// <summary>The games whose result has been shown.</summary>
    public int RoundsFinished { get; protected set; }

    public IEnumerable<Gesture> SensibleMoves()
    {
        var faces = Hand.IsArranging ? Hand.Cards.Select(Hand.FaceOf).ToList() : [];
        // Max avoids a remainder by zero when there are no faces; carried is then null.
        var carried = faces.ElementAtOrDefault(Progress % Math.Max(1, faces.Count));
        foreach (var (node, point) in HitTest.Tappable())
        {
            var place = Screen.ToDesign(point);
            // With 9 faces and Progress 7, face 7 goes to where face (7 + 4) % 9 = 2 lies.
            if (node == carried)
                yield return Gesture.Drag(place, faces[(Progress + 4) % faces.Count].DesignPosition);
            else if (node is Button { Text: "Sort" or "Best sort" or "Undo" or "Play" or "Deal" or "Continue" or "Play again" })
                yield return Gesture.Tap(place);
        }
    }
}
