/*
 * Sends each decision before the play either to a panel for the person or to the seat's BotBidder.
 * BidCall has to come first, because its calculation leaves the preferred trump, the reasons for
 * the bid and the wish for a full set in Bidding, and the later methods read them there. The
 * ShouldChallenge methods only give the bot's opinion; the Challenge methods then carry the offer
 * out. Answers come back through callbacks, which may run before the method returns.
 */
namespace VavavuZido;

// What a seat is asked before the play: bid, trump, challenges and the single hand.
public sealed partial class VavavuZidoPlayer
{
    const float TrumpThoughtSeconds = .5f;

    public readonly BotBidder Bidding = new();

    public int MinCallToGive = VavavuZidoRules.LowestBid;

    /// <summary>Not asked, passed or the seat's bid. While a bot's turn lasts, its secret limit.</summary>
    public int Call { get; set; } = Auction.NotAsked;

    public int GetMyTeamGamePoints() => game.allTeamData.TeamOf(indexInPlayerPool).gamePoint;

    public int GetOpponentGamePoints() => game.allTeamData.OpponentsOf(indexInPlayerPool).gamePoint;

    /// <summary>
    /// The limit is calculated for every seat, the person's included, so Call and Bidding are
    /// filled before the bid sequence starts. The partner's call and both teams' game points are
    /// read afresh for each turn.
    /// </summary>
    public void BidCall(Action onCallComplete)
    {
        var partnersCall = game.GetAPlayerCall(Seats.PartnerOf(indexInPlayerPool));
        var turn = new BidTurn(MinCallToGive, partnersCall, GetMyTeamGamePoints(), GetOpponentGamePoints());
        Call = Bidding.CalculateCall(distributedCards, turn, Chance.Source);
        uiManager.HandleBidSequence(indexInPlayerPool, MinCallToGive, onCallComplete, game.isTvMatch, game.hasWaitTime);
    }

    public void SetTrumpCard(Action<TNCardType> chosen)
    {
        if (IsPerson)
            uiManager.ShowTrumpPanel(chosen);
        else if (game.hasWaitTime)
            After(TrumpThoughtSeconds, () => chosen(Bidding.preferedTrumpCardType));
        else
            chosen(Bidding.preferedTrumpCardType);
    }

    /// <summary>
    /// The seat that doubles plays against the bidder, so its opponents' game points are the
    /// bidder's.
    /// </summary>
    public bool ShouldChallengeDouble() =>
        Bidding.ShouldChallengeDouble(GetTotalCards(), game.highestBid, GetOpponentGamePoints(), Chance.Source);

    /// <summary>
    /// Only the cards in the hand are passed, so a seventh card that is set aside can't complete a
    /// marriage here.
    /// </summary>
    public bool ShouldChallengeReDouble() => Bidding.ShouldChallengeReDouble(distributedCards, Call, GetMyTeamGamePoints());

    public bool ShouldChallengeSet() => Bidding.shouldChallengeSet;

    public void ChallengeDouble(Action accept, Action decline) => Challenge(Offer.Double, accept, decline);

    public void ChallengeReDouble(Action accept, Action decline) => Challenge(Offer.Redouble, accept, decline);

    public void ChallengeSet(Action accept, Action decline) => Challenge(Offer.FullSet, accept, decline);

    /// <summary>The person's partner never declares, since the person would have to sit out.</summary>
    public void PlaySingleHand(Action<int> accept, Action decline)
    {
        if (IsPerson)
            uiManager.SetNewCommonPanel(Offer.SingleHand, () => accept(indexInPlayerPool), decline);
        else if (indexInPlayerPool != (int)PlayerIdentity.TOP && VavavuZidoUtility.IsPlayingSingleHand(FullHand))
            accept(indexInPlayerPool);
        else
            decline();
    }

    /// <summary>A bot is asked only when it wants to.</summary>
    void Challenge(Offer offer, Action accept, Action decline)
    {
        if (IsPerson)
        {
            uiManager.SetNewCommonPanel(offer, accept, decline);
            return;
        }

        uiManager.SetGlowInAvatar(indexInPlayerPool, true);
        uiManager.AnnounceOffer(indexInPlayerPool, offer);
        accept();
    }
}
