/*
 * Plays the last of the bid sounds for a blind nil, and the base class's choice for other bids.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Spades;

public sealed class SpadesCallSystem : BiddingRound
{
    public SoundClip m_BlindNilAudio = Sounds.Bid(Sounds.BidCount - 1);

    protected override SoundClip SoundOf(IPlayerCall bidder) =>
        bidder is SpadesPlayer { BlindNilBid: true } ? m_BlindNilAudio : base.SoundOf(bidder);
}
