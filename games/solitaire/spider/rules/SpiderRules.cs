using VELTO_KIT.Patience;

namespace Spider;

/// <summary>The game on paper: what may move, and when it is over.</summary>
public sealed partial class SpiderRules
{
    public const int TableauCount = (int)SPIDER_VARS.TOTAL_TABLEAU, RunLength = (int)SPIDER_VARS.TOTAL_CARDS;
    public const int PackSize = 104, OpeningCards = 54;

    /// <summary>Where the run that ends at the pile's top begins.</summary>
    public static int RunStart(Pile pile) => pile.RunStart(Follows);

    public static bool Follows(PatienceCard under, PatienceCard card) => card.Rank == under.Rank - 1;

    public static bool IsSnapValid(Pile pile, PatienceCard card) => pile.Top is not { } top || Follows(top, card);

    /// <summary>Deals round the piles, turns their last cards up, and gives the cards in the order dealt.</summary>
    public List<PatienceCard> DealOpening()
    {
        List<PatienceCard> dealt = [];
        for (var count = 0; count < OpeningCards; count++)
        {
            dealt.Add(nowhere[^1]);
            nowhere[^1].FaceUp = count >= OpeningCards - TableauCount;
            nowhere.PassTop(tableaus[count % TableauCount]);
        }
        return dealt;
    }

    /// <summary>The first pile that takes a pile's top card, be it an empty one.</summary>
    public Pile? TapTarget(Pile source) => Array.Find(tableaus, pile => pile != source && IsSnapValid(pile, source[^1]));

    /// <summary>The last pile that ends in a face-up run from king to ace.</summary>
    public Pile? FinishedPile() => Array.FindLast(tableaus, pile => pile.Count - RunStart(pile) == RunLength);

    public PlayerEvent Move(Pile source, int index, Pile target)
    {
        var record = new PlayerEvent(PLAYER_EVENTS_TYPE.TABLEAU_TO_TABLEAU, source.Number, index, target.Number, target.Count);
        source.Pass(index, target);
        return record;
    }

    public PlayerEvent Collect(Pile pile)
    {
        for (var count = 0; count < RunLength; count++)
            pile.PassTop(emptyDeck);
        return new(PLAYER_EVENTS_TYPE.TABLEAU_TO_EMPTY_DECK, pile.Number, pile.Count);
    }

    /// <summary>The moves of whole runs; when there is none, those of parts that bring a king's run further.</summary>
    public List<Hint> Moves() => WholeRunMoves().ToList() is [_, ..] moves ? moves : [.. MovesOntoKings()];

    /// <summary>The moves, after what brings the next deal nearer if it can't wait.</summary>
    public List<Hint> Hints() => UrgentHint() is { } urgent ? [urgent, .. Moves().Where(move => move != urgent)] : Moves();

    public IEnumerable<Hint> MovesOf(Pile source, int index) =>
        tableaus.Where(target => target != source && IsSnapValid(target, source[index])).Select(target => new Hint(source, index, target));

    /// <summary>Part of a run onto a run headed by a king. From one king to another it would only go to and fro.</summary>
    public IEnumerable<Hint> MovesOntoKings() =>
        from source in tableaus
        where !IsHeadedByKing(source)
        from index in Enumerable.Range(RunStart(source), source.Count - RunStart(source)).Skip(1)
        from move in MovesOf(source, index)
        where IsHeadedByKing(move.dstTableau)
        select move;

    public bool IsGameWin() => emptyDeck.Count == PackSize;

    /// <summary>Why the game is lost, if it is.</summary>
    public string? LossReason()
    {
        if (IsGameWin())
            return null;

        // A deal needs a card on every pile.
        if (GetTotalCardsInAllTableaus() < TableauCount)
            return "Not enough cards in tableaus!";
        return deck.IsEmpty && Moves().Count == 0 ? "No more moves!" : null;
    }

    /// <summary>The stock, or a card for a gap that keeps it from dealing, when a finished run would leave too few cards for a deal.</summary>
    Hint? UrgentHint()
    {
        if (deck.IsEmpty || GetTotalCardsInAllTableaus() >= RunLength + TableauCount)
            return null;
        if (Array.Find(tableaus, pile => pile.IsEmpty) is not { } gap)
            return new(deck, deck.TopIndex, tableaus[0]);

        // The shortest run is the least loss.
        return tableaus.Where(pile => pile.Count > 1).MinBy(pile => pile.Count - RunStart(pile)) is { } pile ? new(pile, pile.TopIndex, gap) : null;
    }

    static bool IsHeadedByKing(Pile pile) => pile.ElementAtOrDefault(RunStart(pile)) is { IsKing: true };

    IEnumerable<Hint> WholeRunMoves() =>
        tableaus.Where(pile => RunStart(pile) < pile.Count).SelectMany(pile => MovesOf(pile, RunStart(pile)));
}
