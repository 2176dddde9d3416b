using VELTO_KIT;

namespace TeenPattie;

// The seats' hands as the ranking sees them.
public sealed partial class TeenPattieGame
{
    public const int NoSeat = -1;

    /// <summary>By seat, as of the last <see cref="CheckTheHighHands"/>.</summary>
    public List<int> playerRankValue = [], playersTotalCardValue = [];

    public List<int> highCardHoldersIndex = [];

    /// <summary>It is kept from hand to hand.</summary>
    public int winnerPlayerIndex;

    IEnumerable<int> SeatsInHand => playerList.Where(seat => !seat.IsPacked).Select(seat => seat.indexInPlayerPool);

    public int TotalActivePlayer() => SeatsInHand.Count();

    public HandCategory CategoryOf(int index) => HandRanking.CategoryOf(HandOf(index));

    public string GetPlayerCardRank(int index) => HandRanking.NameOf(CategoryOf(index));

    public int GetCardStrength(int index) => (int)CategoryOf(index);

    public int GetSortedCardTotalValue(int index) => HandRanking.OrderValue(HandOf(index));

    public int GetCardTotalStrength(int index) => GetCardStrength(index) + GetSortedCardTotalValue(index);

    public int GetCardTotalValue(int index) => HandOf(index).Sum(card => card.Value);

    public int GetTheHighestPickCardValue(int index) => HandOf(index).Max(card => card.Value);

    /// <summary>Above 0 when the first seat holds the better hand.</summary>
    public int CompareHands(int index, int other) => HandRanking.Compare(HandOf(index), HandOf(other));

    public bool IsAllCardsHighCard() => SeatsInHand.All(IsHighCard);

    public void CheckTheHighHands()
    {
        playerRankValue = BySeat(GetCardStrength);
        playersTotalCardValue = BySeat(GetSortedCardTotalValue);
        highCardHoldersIndex = [.. SeatsInHand.Where(IsHighCard)];

        List<int> BySeat(Func<int, int> measure) =>
            playerList.ConvertAll(seat => seat.IsPacked ? HandRanking.Packed : measure(seat.indexInPlayerPool));
    }

    /// <summary>Needs <see cref="CheckTheHighHands"/> first.</summary>
    public int GetWinnerIndex() => winnerPlayerIndex = HandRanking.Winner(playerRankValue, playersTotalCardValue, winnerPlayerIndex);

    /// <summary>The seat that would share a pot with this one, or <see cref="NoSeat"/>.</summary>
    public int CheckIsThereAnySameCardHolder(int index) =>
        SeatsInHand.FirstOrDefault(seat => seat != index && CompareHands(seat, index) == 0, NoSeat);

    public void CheckMultipleWinner(int pIndex, Action? callback) => CheckIsThereAnySameCardHolder(pIndex);

    List<ICard> HandOf(int index) => playerList[index].distributedCards;

    bool IsHighCard(int index) => CategoryOf(index) == HandCategory.HighCard;
}
