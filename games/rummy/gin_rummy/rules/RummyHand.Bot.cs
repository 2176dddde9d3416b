using static Rummy.RummyUtility;
using Cards = System.Collections.Generic.List<Rummy.RummyCard>;

namespace Rummy;

// What a bot remembers and decides.
public partial class RummyHand
{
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
        return card;
    }

    /// <summary>Any card without a partner; failing that any unmatched one, or the end of a meld that can spare it.</summary>
    public RummyCard ChooseDiscard(Random chance) =>
        newPlayableCardList is [_, ..] lonely ? chance.Pick(lonely)
        : playableCardList is [_, ..] unmatched ? chance.Pick(unmatched)
        : AllmatchCardList.First(card => AreMelds(AllmatchCardList.FindAll(other => other != card)));

    void Record(Cards found)
    {
        // A find that leans on the end of a recorded meld would tear that meld apart.
        Cards matched = [.. AllmatchCardList.Union(found)];
        PutFirst(AllmatchCardList.Count < BotCallsFrom && AreMelds(matched) ? GetGroupMatchCardList(matched) : Melds);
    }
}
