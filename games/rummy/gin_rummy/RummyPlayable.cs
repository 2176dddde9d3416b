/*
 * Offers the gestures that make sense at this moment, by checking each tappable node against the
 * game's own rules, and counts progress in discards.
 */
namespace Rummy;

/// <summary>Draws, sorts, gives up the highest unmatched card by its button or by a drag, and calls when it may.</summary>
sealed class RummyPlayable(RummyGameManager game) : Component, IPlayable
{
    public int Progress => game.gameRound;

    public int RoundsFinished => game.ui.IsResultShown ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves()
    {
        var spare = game.MayDiscard ? game.Person.KnockDiscard() : null;
        foreach (var (node, point) in HitTest.Tappable())
        {
            if (node == spare?.Face)
                yield return Gesture.Drag(Screen.ToDesign(point), game.Deck.Open.DesignPosition);
            // A tap only raises the spare card, so it is offered while none is raised; after that
            // the Discard button completes the move.
            if ((node == spare?.Face && game.disCard == null) || LeadsOn(node))
                yield return Gesture.Tap(Screen.ToDesign(point));
        }
    }

    bool LeadsOn(Node node) => node switch
    {
        Button { Text: "Sort" } => game.MayDiscard,
        Button button => button.Text is "Pass" or "Discard" or "Knock" or "Gin" or "Next hand" or "Play again",
        _ => game.Deck.TopCards.Any(card => card.Face == node && game.MayDraw(card)),
    };
}
