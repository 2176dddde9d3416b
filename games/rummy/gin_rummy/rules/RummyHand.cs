using static Rummy.RummyUtility;
using Cards = System.Collections.Generic.List<Rummy.RummyCard>;

namespace Rummy;

/// <summary>A seat's cards, the melds among them, and what a bot decides. The matched cards always stand first.</summary>
public class RummyHand(bool isBot)
{
    /// <summary>Between turns; a draw adds one.</summary>
    public const int Size = 10;

    /// <summary>Matched cards from which the person may knock, and from which the bot does.</summary>
    public const int KnockFrom = 7, BotCallsFrom = 8;

    public readonly bool AI = isBot;

    /// <summary>The matched cards, meld after meld. The person's follow the order of the hand; the bot keeps what it has found.</summary>
    public readonly Cards AllmatchCardList = [];

    /// <summary>The groups at the end of the hand.</summary>
    public readonly List<Cards> matchCardList = [];

    public Cards cardsList = [];

    /// <summary>The unmatched cards, in the order of the hand.</summary>
    public Cards playableCardList => [.. cardsList.Except(AllmatchCardList)];

    /// <summary>The unmatched cards that have no partner among the others.</summary>
    public Cards newPlayableCardList => playableCardList.FindAll(card => !CheckTwoCards(card));

    /// <summary>The seat has drawn and not yet discarded.</summary>
    public bool cardMoveActive => cardsList.Count > Size;

    public int unmatchingScore => playableCardList.Sum(card => card.point);

    /// <summary>The unmatched points of the ended hand, after the lay-offs.</summary>
    public int totalPoint => LooseAtEnd.Sum(card => card.point);

    public bool HasGin => AllmatchCardList.Count == Size;

    public List<Cards> MeldsAtEnd => HasGin ? matchCardList : matchCardList[..^1];

    public Cards LooseAtEnd => HasGin ? [] : matchCardList[^1];

    public int GetTotalPoint() => totalPoint;

    /// <summary>Reads the melds from the hand as it lies.</summary>
    public void CheckMatch()
    {
        if (!AI)
            AllmatchCardList.Clear();
        AddMatchCard(CheckCardMatch(cardsList));
    }

    public void AddMatchCard(Cards rummyCards)
    {
        // A find that leans on the end of a recorded meld would tear that meld apart.
        Cards matched = [.. AllmatchCardList.Union(rummyCards)];
        if (AllmatchCardList.Count < BotCallsFrom && AreMelds(matched))
            AllmatchCardList.AddRange(matched[AllmatchCardList.Count..]);

        cardsList = [.. AllmatchCardList, .. playableCardList];
        cardsList.ForEach(card => card.SetMatchCard(AllmatchCardList.Contains(card)));
    }

    /// <summary>Gathers runs and then sets from the unmatched cards, and sorts what is left.</summary>
    public void GatherMelds()
    {
        AddMatchCard(CheckCardMatch(SortCard(playableCardList)));
        AddMatchCard(CheckCardMatch(GroupCard(SortCard(playableCardList))));
        cardsList = [.. AllmatchCardList, .. SortCard(playableCardList)];
    }

    public void SortBySuit()
    {
        cardsList = SortCard(cardsList);
        CheckMatch();
    }

    public void GiveUp(RummyCard card)
    {
        card.SetMatchCard(false);
        cardsList.Remove(card);
        AllmatchCardList.Remove(card);
    }

    /// <summary>What a knock with eleven cards throws away: the highest unmatched card, of equals the earlier.</summary>
    public RummyCard? KnockDiscard() => cardMoveActive && !HasGin ? playableCardList.MaxBy(card => card.cardValue) : null;

    public bool CheckTwoCards(RummyCard rummyCard) => playableCardList.Exists(rummyCard.IsPartnerOf);

    /// <summary>The bot takes the open card if that makes a meld or has a partner, and else the closed one.</summary>
    public RummyCard DrawFrom(RummyPiles piles)
    {
        Cards melds = [];
        var takesOpen = false;
        if (piles.openCardsDeck is [.., var top])
        {
            var work = SortCard([.. playableCardList, top]);
            melds = CheckCardMatch(work);
            if (melds.Count == 0 && !CheckTwoCards(top))
                melds = CheckCardMatch(GroupCard(work));
            takesOpen = melds.Count > 0 || CheckTwoCards(top);
        }

        var card = takesOpen ? piles.GetOpenDeckCard_() : piles.GetHideDeckCard_();
        card.SetCardHolder(RummyCard.CardHolder.AI);
        cardsList.Add(card);
        AddMatchCard(melds);
        GatherMelds();
        CheckMatch();
        return card;
    }

    /// <summary>Any card without a partner; failing that any unmatched one, or the end of a meld that can spare it.</summary>
    public RummyCard ChooseDiscard(Random chance) =>
        newPlayableCardList is [_, ..] lonely ? chance.Pick(lonely)
        : playableCardList is [_, ..] unmatched ? chance.Pick(unmatched)
        : AllmatchCardList.First(card => AreMelds(AllmatchCardList.FindAll(other => other != card)));
}
