/*
 * Plays a pack on piles of its own, to tell whether following the hints wins it. The constructor
 * deals and settles; IsWon then alternates Suggest and Follow until the first suggestion no longer
 * keeps the game alive. The guide hears of each move after the piles have changed, as it checks
 * its way against them.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>A game on paper, in which the player always does what is suggested first.</summary>
sealed class Rehearsal
{
    readonly KlondikeRules rules = new();
    readonly Guide guide;

    Rehearsal(List<CS_CARD> pack)
    {
        guide = new(rules);
        rules.deck.AddRange(pack.Select(ClassicSolitaireCard.Of));
        // Deals 7 + 6 + 5 + 4 + 3 + 2 + 1 = 28 cards from the pack's end, which leaves 24 in the
        // stock.
        foreach (var column in rules.DealingOrder)
            rules.deck.PassTop(column);
        Settle();
    }

    public static bool IsWon(List<CS_CARD> pack)
    {
        var game = new Rehearsal(pack);
        while (game.guide.Suggest() is [{ KeepsGameAlive: true } hint, ..])
            game.Follow(hint);
        return game.rules.IsGameWin();
    }

    void Follow(Hint hint)
    {
        var turnsStock = hint.src == rules.deck;
        guide.NoteMove(turnsStock && rules.IsDeckHasNoCards() ? rules.Recycle() : rules.Move(hint.src, hint.srcChildId, hint.dst));
        // Move doesn't turn a drawn card, so it is done here. After a recycling the waste is empty
        // and nothing turns.
        if (rules.emptyDeck.Top is { } drawn)
            drawn.FaceUp = true;
        Settle();
    }

    /// <summary>Uncovered cards turn, aces go home, and what they uncover turns too.</summary>
    void Settle()
    {
        TurnTops();
        foreach (var pile in rules.PilesToppedByAces())
            guide.NoteMove(rules.Move(pile, pile.TopIndex, rules.GetLeftMostUpperSlot()!));
        TurnTops();
    }

    void TurnTops()
    {
        foreach (var column in rules.lowerSlots)
        {
            if (column.Top is not { FaceUp: false } top)
                continue;

            top.FaceUp = true;
            guide.NoteMove(KlondikeRules.TurnOf(column));
        }
    }
}
