using VELTO_KIT;
using static Hearts.HeartsRules;

namespace Hearts;

/// <summary>The computer's play. It sees its own hand, the tricks and the points taken, as a person would.</summary>
public static class HeartsBot
{
    const int HighestHeartWorthLeading = 9;
    const int MoonAlarmPoints = 16;

    public static List<ICard> ChoosePass(List<ICard> cards)
    {
        var kept = new HandBySuits(cards).Cards;
        var passed = new List<ICard>();
        while (passed.Count < CardsPassed)
        {
            passed.Add(kept[HeartsUtility.GetMaxCardIndex(kept)]);
            kept.Remove(passed[^1]);
        }
        return passed;
    }

    /// <summary>The only seat with points, once it has most of them; otherwise <see cref="Nobody"/>.</summary>
    public static int LikelyMoonShooter(int[] pointsTaken) =>
        pointsTaken.Count(points => points > 0) == 1 ? Array.FindIndex(pointsTaken, points => points >= MoonAlarmPoints) : Nobody;

    /// <summary>Null when the hand holds no card that may be played.</summary>
    public static ICard? ChooseCard(List<ICard> cards, List<RoundData> finishedTricks, RoundData trick, int likelyMoonShooter)
    {
        var hand = new HandBySuits(cards);
        var isFirstTrick = finishedTricks.Count == 0;

        if (trick.IsEmpty)
            return isFirstTrick ? hand.clubList[^1] : Lead(hand, AreHeartsBroken(finishedTricks));
        return PlayLogicalCard(hand, trick, isFirstTrick, likelyMoonShooter);
    }

    /// <summary>The number of tricks that the hand promises, for a table that bids: 2 to 8.</summary>
    public static int CalculateCall(List<ICard> cards, Random chance)
    {
        var hand = new HandBySuits(cards);
        var call = hand.spadeList.Count - hand.Suits.Min(suit => suit.Count);
        foreach (var suit in hand.SideSuits)
            call += ManipulateCall(suit, chance);

        if (call >= 8)
            return chance.NextSingle() > .5f ? 8 : 7;
        return Math.Max(call, 2);
    }

    static ICard Lead(HandBySuits hand, bool areHeartsBroken)
    {
        var lowest = hand.Cards[HeartsUtility.GetMinCardIndex(hand.Cards)];
        if (!IsHeart(lowest) || (areHeartsBroken && lowest.Value <= HighestHeartWorthLeading))
            return lowest;
        return LowestOfLongest(hand.clubList, hand.diamondList, hand.spadeList) ?? lowest;
    }

    static ICard? PlayLogicalCard(HandBySuits hand, RoundData trick, bool isFirstTrick, int likelyMoonShooter)
    {
        if (hand[trick.LedSuit] is { Count: > 0 } suit)
            return Follow(suit, trick, likelyMoonShooter);
        return isFirstTrick ? DiscardInFirstTrick(hand) : Discard(hand);
    }

    static ICard Follow(List<ICard> suit, RoundData trick, int likelyMoonShooter)
    {
        var (highest, lowest) = (suit[0], suit[^1]);
        var (winner, winningCard) = HeartsUtility.GetMaxCardHolderIndex(trick);
        var queenWouldLose = winningCard.Value > CardValue.Queen;

        var playsLast = trick.playedCards.Count == Seats - 1;
        if (!playsLast)
            return queenWouldLose ? suit.Find(IsQueenOfSpades) ?? lowest : lowest;

        if (winner == likelyMoonShooter)
            return highest;

        // A trick without points is the place to be rid of a high card, unless that card is the queen and takes it.
        var wouldCostPoints = Points(trick) > 0 || (IsQueenOfSpades(highest) && !queenWouldLose);
        return wouldCostPoints ? lowest : highest;
    }

    static ICard? Discard(HandBySuits hand) =>
        hand.heartList.FirstOrDefault() ?? hand.spadeList.Find(IsQueenOfSpades) ?? PlayAnyLowestCard(hand);

    static ICard? DiscardInFirstTrick(HandBySuits hand) =>
        hand.diamondList.LastOrDefault() ?? hand.spadeList.FindLast(card => !IsQueenOfSpades(card));

    static ICard? PlayAnyLowestCard(HandBySuits hand)
    {
        if (hand.Cards.Count == 0)
            Log.Info("HEARTS_AI_PLAYER : You are Fooked !");
        return LowestOfLongest(hand.Suits);
    }

    static ICard? LowestOfLongest(params List<ICard>[] suits) => suits.MaxBy(suit => suit.Count)?.LastOrDefault();

    /// <summary>The tricks that a side suit's ace and its guarded king and queen add to the estimate.</summary>
    static int ManipulateCall(List<ICard> suit, Random chance)
    {
        bool Holds(int value) => suit.Exists(card => card.Value == value);

        var tricks = Holds(CardValue.Ace) ? 1 : 0;
        if (suit.Count >= 2 && Holds(CardValue.King))
            tricks++;
        if (suit.Count >= 4 && Holds(CardValue.Queen) && chance.NextSingle() > .5f)
            tricks++;
        return tricks;
    }
}
