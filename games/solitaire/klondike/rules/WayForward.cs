using VELTO_KIT.Patience;
using static ClassicSolitaire.PLAYER_EVENTS_TYPE;

namespace ClassicSolitaire;

/// <summary>A card, with all that lies on it, goes onto another. Without one it goes home or, as a king, into a gap.</summary>
public readonly record struct WayStep(PatienceCard Card, PatienceCard? Onto, bool GoesHome);

/// <summary>
/// A shortest series of moves that gets the game further, of which only the last does so by itself. It is kept while the player
/// follows it: looked for anew after each step, it would soon lead back.
/// </summary>
public sealed class WayForward
{
    readonly KlondikeRules rules;
    readonly Queue<WayStep> steps;

    WayForward(KlondikeRules rules, List<WayStep> steps)
    {
        (this.rules, this.steps) = (rules, new(steps));
        Next = NextHint();
    }

    /// <summary>The next step, or the stock until that step's card is on top.</summary>
    public Hint Next { get; private set; }

    /// <summary>None means that the game is over.</summary>
    public static WayForward? Find(KlondikeRules rules) =>
        !rules.IsGameWin() && WaySearch.Find(rules) is { } steps ? new(rules, steps) : null;

    /// <summary>Whether there is more to follow after the player's move, which has just changed the table.</summary>
    public bool GoesOnAfter(PLAYER_EVENTS_TYPE move)
    {
        if (IsDone(steps.Peek()))
            steps.Dequeue();
        else if (move is not (D2E or E2D) || !rules.IsInReserve(steps.Peek().Card))
            return false;

        if (steps.Count == 0)
            return false;

        Next = NextHint();
        return true;
    }

    bool IsDone(WayStep step)
    {
        var pile = rules.PileOf(step.Card);
        return step.GoesHome ? rules.IsUpperSlot(pile)
            : rules.IsLowerSlot(pile) && pile.ElementAtOrDefault(pile.IndexOf(step.Card) - 1) == step.Onto;
    }

    Hint NextHint()
    {
        var (card, onto, goesHome) = steps.Peek();
        if (rules.IsInReserve(card) && card != rules.emptyDeck.Top)
            return rules.StockHint();

        var source = rules.PileOf(card);
        var target = goesHome ? rules.upperSlots.First(slot => rules.Takes(slot, card)) : rules.lowerSlots.First(column => column.Top == onto);
        return rules.HintOf(source, source.IndexOf(card), target, keepsGameAlive: true);
    }
}
