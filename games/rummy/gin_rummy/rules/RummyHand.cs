using static Rummy.RummyUtility;
using Cards = System.Collections.Generic.List<Rummy.RummyCard>;

namespace Rummy;

/// <summary>
/// A seat's cards and the melds among them, which always stand first. What lies in <see cref="Melds"/> is shown as correct,
/// counts for a call, and is laid open at the end of the hand.
/// </summary>
public partial class RummyHand(bool isBot)
{
    /// <summary>Between turns; a draw adds one.</summary>
    public const int Size = 10;

    /// <summary>Matched cards from which the person may knock, and from which the bot does.</summary>
    public const int KnockFrom = 7, BotCallsFrom = 8;

    public readonly bool AI = isBot;

    /// <summary>The groups at the end of the hand.</summary>
    public readonly List<Cards> matchCardList = [];

    public Cards cardsList = [];

    /// <summary>The person's are read from the hand as it lies; the bot keeps what it has found.</summary>
    public List<Cards> Melds { get; private set; } = [];

    /// <summary>The matched cards, meld after meld.</summary>
    public Cards AllmatchCardList => [.. Melds.SelectMany(meld => meld)];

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

    /// <summary>Brings the melds in line with the hand as it lies.</summary>
    public void CheckMatch()
    {
        if (AI)
            Record(CheckCardMatch(cardsList));
        else
            ReadMelds(cardsList);
    }

    /// <summary>Adds cards that make melds to those that are matched.</summary>
    public void AddMatchCard(Cards rummyCards)
    {
        if (AI)
            Record(rummyCards);
        else
            ReadMelds([.. AllmatchCardList.Union(rummyCards).Union(cardsList)]);
    }

    /// <summary>Gathers runs and then sets from the unmatched cards, and sorts what is left.</summary>
    public void GatherMelds()
    {
        AddMatchCard(CheckCardMatch(SortCard(playableCardList)));
        AddMatchCard(CheckCardMatch(GroupCard(SortCard(playableCardList))));
        cardsList = [.. AllmatchCardList, .. SortCard(playableCardList)];
        CheckMatch();
        if (!AI)
            LengthenMelds();
    }

    public void SortBySuit()
    {
        cardsList = SortCard(cardsList);
        CheckMatch();
    }

    /// <summary>The person puts a card down. Its meld is read anew, for the card may have come back for its other neighbours.</summary>
    public void Move(RummyCard card, int place)
    {
        Melds.RemoveAll(meld => meld.Contains(card));
        cardsList.Remove(card);
        cardsList.Insert(place, card);
        CheckMatch();
    }

    public void GiveUp(RummyCard card)
    {
        card.SetMatchCard(false);
        cardsList.Remove(card);
        if (AI)
            PutFirst(GetGroupMatchCardList(AllmatchCardList.FindAll(other => other != card)));
        else
            ReadMelds(cardsList);
    }

    /// <summary>What a knock with eleven cards throws away: the highest unmatched card, of equals the earlier.</summary>
    public RummyCard? KnockDiscard() => cardMoveActive && !HasGin ? playableCardList.MaxBy(card => card.cardValue) : null;

    public bool CheckTwoCards(RummyCard rummyCard) => playableCardList.Exists(rummyCard.IsPartnerOf);

    /// <summary>Finds the melds whose cards lie side by side. One that is known stays whole until a card leaves it or comes between.</summary>
    void ReadMelds(Cards row)
    {
        cardsList = row;
        List<Cards> pieces = [];
        for (var place = 0; place < row.Count; place += pieces[^1].Count)
            pieces.Add(Melds.Find(meld => row.Skip(place).Take(meld.Count).SequenceEqual(meld)) ?? [row[place]]);
        PutFirst(JoinToMelds(pieces));

        // The cards between which a meld has lain are neighbours now.
        if (!row.SequenceEqual(cardsList))
            ReadMelds(cardsList);
    }

    /// <summary>Puts each unmatched card that fits a meld at its end.</summary>
    void LengthenMelds()
    {
        while (Melds.SelectMany(meld => playableCardList, (meld, card) => Fit(card, meld)).FirstOrDefault(fit => fit != null) is { } fit)
        {
            cardsList.Remove(fit.Card);
            cardsList.Insert(cardsList.IndexOf(fit.Beside) + (fit.GoesFirst ? 0 : 1), fit.Card);
            ReadMelds(cardsList);
        }
    }

    void PutFirst(List<Cards> melds)
    {
        Melds = melds;
        cardsList = [.. AllmatchCardList, .. playableCardList];
        cardsList.ForEach(card => card.SetMatchCard(AllmatchCardList.Contains(card)));
    }
}
