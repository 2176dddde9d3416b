namespace IndianRummy;

/// <summary>The record of one group of a hand, as it stood at the last regrouping.</summary>
public sealed class IndianRummyCardGroup(List<IndianRummyCard> cards)
{
    public readonly RummyCardGroupType GroupType = IndianRummyNewUtillity.GetGroupType(cards);
    public readonly int TotalPoint = IndianRummyHand.GetSumScore(cards);
    public readonly List<IndianRummyCard> Cards = [.. cards];

    public string GroupName => GroupType.ToString();

    public int GetTotalPoint() => TotalPoint;
}
