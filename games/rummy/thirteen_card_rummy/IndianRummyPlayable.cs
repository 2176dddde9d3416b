namespace IndianRummy;

/// <summary>Draws, and gives up the last card of the hand, by its button or by a drag.</summary>
sealed class IndianRummyPlayable(IndianRummyGameManager game) : Component, IPlayable
{
    public int Progress => game.TurnsBegun;

    public int RoundsFinished => game.ui.GameOverMenu.Active ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves()
    {
        var person = game.Person;
        var spare = person.HasDrawn && person.selectCards.Count == 0 ? person.playerCards[^1].Face : null;
        foreach (var (node, point) in HitTest.Tappable())
        {
            if (node == spare)
                yield return Gesture.Drag(Screen.ToDesign(point), game.Deck.Open.DesignPosition);
            if (node == spare || LeadsOn(node))
                yield return Gesture.Tap(Screen.ToDesign(point));
        }
    }

    bool LeadsOn(Node node) => node is Button button
        ? button == game.menu.DiscardButton || button == game.menu.GroupButton || button.Text == "Play again"
        : game.Deck.TopCards.Any(card => card.Face == node && game.input.MayDraw(card));
}
