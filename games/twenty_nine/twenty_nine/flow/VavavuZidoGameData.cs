/*
 * Keeps what a match needs to be resumed and judges whether a loaded record is consistent. IsSound
 * tests the standing in every case, but the terms, tricks and cards only when HoldsGame is true,
 * so stale fields of a record without a playable game do no harm there. The three tests run in
 * that order and stop at the first failure. Both the tricks and the cards are checked against the
 * recorded rounds, so a change to what is saved there must keep these tests in step.
 */
using VELTO_KIT;
using static VavavuZido.VavavuZidoRules;

namespace VavavuZido;

/// <summary>The saved match. A finished game's result holds the running totals: key 0 team TopDown, key 1 team LeftRight.</summary>
public sealed class VavavuZidoGameData : SessionRecord
{
    /// <summary>From the brink of winning, a full set with all points.</summary>
    const int MostGamePoints = 2 * MatchPoints;

    public TNCardType trumpCardType = TNCardType.NONE;
    public int MarriageHolderIndex = Seats.Nobody;
    public BothTeamData teamData;
    public Challenges gameChallanges;
    /// <summary>
    /// A seat's value may be null when nothing is set aside, but HoldsGame needs at least one entry
    /// to be present.
    /// </summary>
    public Dictionary<int, ICard?> seventhCardOfPlayers = [];
    public Dictionary<int, CardType> notSafeCardType = [];
    public bool hasTrumpRevealed;
    public int topBidderIndex = Seats.Nobody;
    public int heighestBid;
    public int lastDealerIndex;
    public bool noTrumpInATeam;
    public List<bool> trumpCardSeenState = [];
    public int lastHB;

    /// <summary>The game points after the last finished game.</summary>
    public (int TopDown, int LeftRight) Standing =>
        AllGameData is [.., var last] ? (last.scoreOfAllPlayers[0], last.scoreOfAllPlayers[1]) : (0, 0);

    /// <summary>Without its own part of the record, a game can't be played on and is dealt anew.</summary>
    public bool HoldsGame => ((IGameData)this).HasGameInProgress && seventhCardOfPlayers.Count > 0;

    IEnumerable<RoundData> Rounds => ((IGameData)this).Rounds;

    public bool IsSound() =>
        Standing is ( >= -MostGamePoints and <= MostGamePoints, >= -MostGamePoints and <= MostGamePoints)
        && (!HoldsGame || (AreTermsInRange() && AreTricksWhole() && IsEveryCardInOnePlace()));

    static bool IsBid(int bid) => bid is >= LowestBid and <= AllPoints;

    /// <summary>
    /// A marriage is optional, and lastHB is tested only when somebody holds one. In a single hand
    /// the lone player must be the top bidder, and seat 0 may not be sitting out.
    /// </summary>
    bool AreTermsInRange() =>
        trumpCardType is >= TNCardType.NONE and <= TNCardType.SPADE
        && Seats.Exists(topBidderIndex)
        && Seats.Exists(lastDealerIndex)
        && IsBid(heighestBid)
        && (MarriageHolderIndex == Seats.Nobody || (Seats.Exists(MarriageHolderIndex) && IsBid(lastHB)))
        && (!gameChallanges.playSingleHand || (gameChallanges.singleHandPlayerIndex == topBidderIndex && !gameChallanges.SitsOut(0)))
        && notSafeCardType.Values.All(Enum.IsDefined)
        && seventhCardOfPlayers.All(aside => aside.Value == null || IsHiddenTrump(aside.Key, aside.Value));

    /// <summary>
    /// Only the bidder can have a card aside, it must be of the trump suit, and it must be back in
    /// the hand once trump is revealed.
    /// </summary>
    bool IsHiddenTrump(int seat, ICard card) => seat == topBidderIndex && card.CardType == (CardType)trumpCardType && !hasTrumpRevealed;

    /// <summary>
    /// Each finished trick needs one entry in trumpCardSeenState and a play from every seat. The
    /// saved team scores must equal the points added up again from the tricks won.
    /// </summary>
    bool AreTricksWhole() =>
        trumpCardSeenState.Count == PreviousRoundData.Count
        && PreviousRoundData.All(trick => trick.playedCards.Count == Seats.Count)
        && Rounds.All(IsPlayedInTurn)
        && teamData.TopDownTeamData.score == PointsOfTeam(0)
        && teamData.LeftRightTeamData.score == PointsOfTeam(1);

    /// <summary>
    /// Relies on the keys coming in the order of play. Seats 1, 2, 3 give the pairs (1, 2) and (2,
    /// 3), each of which must be neighbours in turn; a trick with one card or none has no pairs and
    /// passes this part. Each seat plays exactly one card, which is a placeholder just when the
    /// seat sits out.
    /// </summary>
    bool IsPlayedInTurn(RoundData trick) =>
        trick.playedCards.Keys.Zip(trick.playedCards.Keys.Skip(1)).All(turn => turn.Second == Seats.After(turn.First))
        && trick.playedCards.All(play => play.Value is [var card] && card.IsPlaceholder == gameChallanges.SitsOut(play.Key));

    int PointsOfTeam(int seat) =>
        PreviousRoundData.Where(trick => Seats.AreTeam(trick.winnerPlayerIndex, seat)).Sum(VavavuZidoUtility.GetTotalPoints);

    /// <summary>
    /// The set drops duplicates, so a card held twice does not show in it. It is found because
    /// every hand must also have its full count: the repeated card then takes the place of another,
    /// and the set no longer equals the pack.
    /// </summary>
    bool IsEveryCardInOnePlace()
    {
        var hands = Enumerable.Range(0, Seats.Count).Select(DealtTo).ToList();
        var dealt = hands.SelectMany(hand => hand).Select(card => (card.CardType, card.Value)).ToHashSet();
        return hands.All(hand => hand.Count == Tricks)
            && dealt.SetEquals(Card.Pack<VavavuZidoCard>(VavavuZidoCard.LowestValue).Select(card => (card.CardType, card.Value)));
    }

    /// <summary>
    /// Rebuilds what a seat was dealt from the cards it still holds, those it has played and the
    /// one set aside. Placeholders are left out because they are not cards of the pack.
    /// </summary>
    List<ICard> DealtTo(int seat) =>
    [
        .. NonPlayedCards.GetValueOrDefault(seat) ?? [],
        .. Rounds.SelectMany(trick => trick.playedCards.GetValueOrDefault(seat) ?? []).Where(card => !card.IsPlaceholder),
        .. seventhCardOfPlayers.GetValueOrDefault(seat) is { } aside ? new[] { aside } : [],
    ];
}
