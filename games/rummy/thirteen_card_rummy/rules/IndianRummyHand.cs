using static IndianRummy.IndianRummyComboUI;
using Cards = System.Collections.Generic.List<IndianRummy.IndianRummyCard>;

namespace IndianRummy;

/// <summary>A seat's cards in their groups, and what they are worth.</summary>
public partial class IndianRummyHand
{
    /// <summary>Between turns; a draw adds one.</summary>
    public const int Size = 13;

    public readonly Cards selectCards = [];

    public Cards playerCards = [];

    /// <summary>The hand as groups, from the left.</summary>
    public List<Cards> allCards = [];

    public List<ComboType> comboTypes = [];
    public List<IndianRummyCardGroup> CardGroups = [];

    /// <summary>The points of the groups that do not count, as of the last regrouping.</summary>
    public int Score;

    public bool HasDrawn => playerCards.Count > Size;

    public bool HasWon => Score == 0 && playerCards.Count == Size;

    /// <summary>What the plates say. <see cref="comboTypes"/> calls later sequences pure by their order, not by their cards.</summary>
    public List<ComboType> Labels => [.. comboTypes.Zip(allCards, LabelOf)];

    /// <summary>Whether the hand will be without a point once the chosen card has left it.</summary>
    public bool DiscardWins
    {
        get
        {
            var groups = GroupsWithSelection().FindAll(group => group.Count > 0);
            return GetScore(GetComboList(groups), groups) == 0;
        }
    }

    public static ComboType GetCardGroupCombo(Cards group) => IndianRummyUtility.Classify(group);

    public static List<ComboType> GetComboList(List<Cards> groups) => UpdateCombo([.. groups.Select(GetCardGroupCombo)]);

    public static int GetSumScore(Cards cards) => cards.Sum(card => card.point);

    public static int GetScore(List<ComboType> types, List<Cards> groups) => types.Zip(groups)
        .Where(pair => pair.First is ComboType.NotCorrect or ComboType.FirstLifeNeeded or ComboType.SecondLifeNeeded)
        .Sum(pair => GetSumScore(pair.Second));

    /// <summary>Turns what each group is by itself into what it is in this hand. The labels follow the order of the groups.</summary>
    public static List<ComboType> UpdateCombo(List<ComboType> types)
    {
        var firstLife = types.IndexOf(ComboType.FirstLife);
        var pureCount = types.Count(type => type == ComboType.FirstLife);
        var hasSecondLife = pureCount > 1 || types.Contains(ComboType.SecondLife);
        var laterSequences = 0;

        for (var index = 0; index < types.Count; index++)
        {
            if (types[index] == ComboType.NotCorrect || index == firstLife)
                continue;

            if (firstLife < 0)
                types[index] = ComboType.FirstLifeNeeded;
            else if (!hasSecondLife)
                types[index] = ComboType.SecondLifeNeeded;
            else if (types[index] != ComboType.Set)
                types[index] = ++laterSequences switch
                {
                    1 => ComboType.SecondLife,
                    2 when pureCount > 1 => ComboType.PureSequence,
                    _ => ComboType.ImpureSequence,
                };
        }
        return types;
    }

    public void RemoveCard(IndianRummyCard card) => playerCards.Remove(card);

    public Cards RemoveSelectCards(Cards group) => [.. group.Except(selectCards)];

    /// <summary>Makes these groups the hand's, and scores them.</summary>
    public void Arrange(List<Cards> groups)
    {
        allCards = groups.FindAll(group => group.Count > 0);
        foreach (var (index, group) in allCards.Index())
            group.ForEach(card => card.groupIndex = index);
        CardGroups = [.. allCards.Select(group => new IndianRummyCardGroup(group))];
        Rescore();
    }

    public void Rescore()
    {
        comboTypes = GetComboList(allCards);
        Score = GetScore(comboTypes, allCards);
    }

    /// <summary>The chosen cards first, then what is left of each group, then all lone cards together.</summary>
    /// <remarks>A single chosen card is a discard, and is left out.</remarks>
    public List<Cards> GroupsWithSelection()
    {
        var left = allCards.ConvertAll(RemoveSelectCards);
        Cards chosen = selectCards.Count > 1 ? [.. selectCards] : [];
        Cards singles = [.. left.Where(group => group.Count == 1).Select(group => group[0])];
        return [chosen, .. left.Where(group => group.Count > 1), singles];
    }

    static ComboType LabelOf(ComboType type, Cards group) =>
        type is not (ComboType.PureSequence or ComboType.ImpureSequence) ? type
        : GetCardGroupCombo(group) == ComboType.FirstLife ? ComboType.PureSequence
        : ComboType.ImpureSequence;
}
