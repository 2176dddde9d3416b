namespace IndianRummy;

/// <summary>Chooses as a bot would: draws, groups its melds with the button, and discards by the button or by a drag.</summary>
sealed class IndianRummyPlayable(IndianRummyGameManager game) : Component, IPlayable
{
    public int Progress => game.TurnsBegun;

    public int RoundsFinished => game.ui.GameOverMenu.Active ? 1 : 0;

    IndianRummyPlayer Person => game.Person;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (game.ui.GameOverMenu.Active)
            return Taps(game.ui.GameOverMenu.FindAll<Button>().Where(button => button.Text == "Play again"));
        if (game.input.inputCardActive)
            return Taps([(Person.OpenDeckCheck(game.Deck.openCardDeck[^1]) ? game.Deck.openCardDeck : game.Deck.hideCardDeck)[^1].Face]);
        return Person.HasDrawn && !game.input.isCardMoving ? GroupAndDiscard() : [];
    }

    static IEnumerable<Gesture> Taps(IEnumerable<Node> nodes) =>
        nodes.Select(node => HitTest.FindPointOn(node)).OfType<Vector2>().Select(point => Gesture.Tap(Screen.ToDesign(point)));

    IEnumerable<Gesture> GroupAndDiscard()
    {
        // In an order of its own, so that the plan stays the same while the rack is rearranged.
        var plan = new IndianRummyHand { playerCards = IndianRummyUtility.Sorted(Person.playerCards.OrderBy(card => card.deckIndex)) };
        var spare = plan.ChooseDiscard(new Random(0));
        plan.RemoveCard(spare);
        var meld = IndianRummyUtility.AiCardsCheck(plan.playerCards).Find(group =>
            IndianRummyUtility.OpenDeckCheck(group) && !Person.allCards.Exists(group.ToHashSet().SetEquals));

        var toToggle = (meld ?? [spare]).ToHashSet();
        toToggle.SymmetricExceptWith(Person.selectCards);
        if (toToggle.Count == 0)
            return Taps([meld != null ? game.menu.GroupButton : game.menu.DiscardButton]);

        var taps = Taps(toToggle.Select(card => card.Face)).ToList();
        return meld == null && Person.selectCards.Count == 0
            ? [.. taps, .. taps.Select(tap => Gesture.Drag(tap.From, game.Deck.Open.DesignPosition))]
            : taps;
    }
}
