using VELTO_KIT.Patience;

namespace Spider;

public enum SPIDER_VARS { TOTAL_TABLEAU = 10, TOTAL_CARDS = 13 }

public enum TABLEAUS { TABLEAU_1, TABLEAU_2, TABLEAU_3, TABLEAU_4, TABLEAU_5, TABLEAU_6, TABLEAU_7, TABLEAU_8, TABLEAU_9, TABLEAU_10 }

// The piles, and what lies on them. A pile's number and a card's ordinal in its pile both count from 1.
public sealed partial class SpiderRules
{
    public readonly Pile[] tableaus = Pile.Row("Tableau_", TableauCount);

    /// <summary>The stock.</summary>
    public readonly Pile deck = new("Deck");

    /// <summary>The completed runs, each with its ace first.</summary>
    public readonly Pile emptyDeck = new("EmptyDeck");

    /// <summary>Where the whole pack lies before the opening deal.</summary>
    public readonly Pile nowhere = new("Nowhere");

    public Pile this[int number] => tableaus[number - 1];

    public Pile? GetTableauICardListByIndex(int number) => tableaus.ElementAtOrDefault(number - 1);

    public bool IsIndexedTableauHasCards(int number) => GetTableauICardListByIndex(number) is { IsEmpty: false };

    public bool IsAllTableauIsNotEmpty() => tableaus.All(pile => !pile.IsEmpty);

    public int GetTotalCardsInAllTableaus() => tableaus.Sum(pile => pile.Count);

    public bool IsTopMostCard(int number, int ordinal) => ordinal == this[number].Count;

    public bool IsNextOrderExist(int number, int ordinal) => ordinal < this[number].Count;

    public bool IsNextCardInOrder(int number, int ordinal) =>
        IsNextOrderExist(number, ordinal) && Follows(this[number][ordinal - 1], this[number][ordinal]);

    public bool IsAallTheNextCardInOrder(int number, int ordinal) => this[number].IsInOrderFrom(ordinal - 1, Follows);

    /// <summary>The card heads a sequence of two or more that ends at the top.</summary>
    public bool IsOrderValid(int number, int ordinal) => IsNextOrderExist(number, ordinal) && IsAallTheNextCardInOrder(number, ordinal);

    public bool IsThereARevealKing() => tableaus.Any(pile => pile.Exists(card => card is { IsKing: true, FaceUp: true }));

    /// <summary>Some open king has exactly the twelve cards of a run above it, in whatever order.</summary>
    public bool IsThereEnoughCardsAfterKing() =>
        tableaus.Any(pile => pile.ElementAtOrDefault(^RunLength) is { IsKing: true, FaceUp: true });

    /// <summary>The number of the <see cref="FinishedPile"/>, or 0.</summary>
    public int GetKingTableauIndex() => FinishedPile()?.Number ?? 0;

    /// <summary>The ordinal of its king, or 0.</summary>
    public int GetKingTableauChildIdIndex() => FinishedPile() is { } pile ? RunStart(pile) + 1 : 0;
}
