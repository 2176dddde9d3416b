using VELTO_KIT;

namespace Spades;

/// <summary>One seat of the spades table. Its bid stands from one game into the next, until it bids again.</summary>
public sealed class SpadesPlayer(SpadesGame game, SpadesUIManager ui) : TrumpPlayer(ui)
{
    /// <summary>Only the person bids nil without seeing the cards.</summary>
    public bool BlindNilBid { get; set; }

    public SpadesTally Tally => new() { Call = Call, winCount = winCount, BlindNilBid = BlindNilBid };

    public override void BidCall(Action onCallComplete)
    {
        if (!BlindNilBid)
        {
            base.BidCall(onCallComplete);
            return;
        }

        Call = SpadesRules.Nil;
        uiManager.RevealBidOf(indexInPlayerPool);
        uiManager.Announce("You bid Blind Nil");
        onCallComplete();
    }

    public override Player? Addressee() => game.GetPlayer(Banter.OpponentOf(indexInPlayerPool));

    protected override int CalculateCall()
    {
        var partner = game.GetAPlayerCall(SpadesRules.PartnerOf(indexInPlayerPool));
        return SpadesBot.CalculateCall(distributedCards, partner.Call, Chance.Source);
    }

    protected override List<ICard> LegalCards(List<RoundData> finishedTricks, RoundData trick) =>
        SpadesRules.LegalCards(distributedCards, finishedTricks, trick);

    protected override ICard ChooseAsBot(List<RoundData> finishedTricks, RoundData trick) =>
        new SpadesBot(distributedCards, indexInPlayerPool, game.Tallies, finishedTricks).ChooseCard(trick);
}
