/*
 * Decides a bot's bid, trump and challenges from its cards, the score and chance. CalculateCall
 * first rates the hand in ByShape, then lets ByStanding raise, keep or drop that limit. On the way
 * it leaves the preferred trump, the reasons and the first limit in fields, which the challenge
 * methods read later, so a bid must be calculated before they are asked. CalculateCall does not
 * clear old reasons or the wish for a full set at its start; ResetBidBasis and ResetChallenges do
 * that.
 */
using VELTO_KIT;

namespace VavavuZido;

/// <summary>Why a bot bid as it did.</summary>
public record struct BidBasis(bool totalPoints, bool opponentScore, bool maxCardNum, bool luck);

/// <summary>What a seat knows when it is asked for a bid, beside its cards.</summary>
public readonly record struct BidTurn(int MinCallToGive, int PartnersCall, int OwnGamePoints, int OpponentsGamePoints);

/// <summary>A bot's decisions before the play. Its reasons stay with it from game to game.</summary>
public sealed class BotBidder
{
    public const int MinimumCallAllowed = VavavuZidoRules.LowestBid;

    /// <summary>
    /// This is one below the lowest bid, not the 0 that Auction records; the auction turns any
    /// answer below its least bid into a pass.
    /// </summary>
    const int Pass = MinimumCallAllowed - 1;

    /// <summary>One more lost or won game may end the match.</summary>
    const int Brink = VavavuZidoRules.MatchPoints - 1;

    public BidBasis myBidBasis;
    public bool shouldChallengeSet;
    public TNCardType preferedTrumpCardType = TNCardType.NONE;

    /// <summary>The latest limit as the cards alone gave it.</summary>
    public int myInitialCall { get; private set; }

    /// <summary>The highest bid that the seat would stand to; below the lowest bid for a pass.</summary>
    public int CalculateCall(List<ICard> hand, BidTurn turn, Random chance) => ByStanding(ByShape(hand, turn, chance), turn, chance);

    /// <summary>
    /// A bidder on the brink of losing is not doubled, as one lost game may end the match anyway.
    /// Otherwise the bid must be 19 or more, and the bot needs a first limit above 17 or, once it
    /// holds more than the first packet, a lucky draw.
    /// </summary>
    public bool ShouldChallengeDouble(int cardsHeld, int highestBid, int biddersGamePoints, Random chance) =>
        biddersGamePoints > -Brink
        && highestBid >= 19
        && (myInitialCall > 17 || (cardsHeld > VavavuZidoRules.Packet && Draw(chance) < .5f));

    /// <summary>
    /// ByShape sets luck for every hand without a suit of three, so a bid based on a long suit is
    /// the kind that can pass here. It must also hold the marriage in its preferred trump.
    /// </summary>
    public bool ShouldChallengeReDouble(List<ICard> hand, int bid, int ownGamePoints) =>
        myBidBasis is { luck: false, opponentScore: false } and ({ maxCardNum: true } or { totalPoints: true })
        && VavavuZidoRules.HasMarriage(hand, (CardType)preferedTrumpCardType)
        && bid <= 19
        && ownGamePoints >= 3;

    /// <summary>
    /// This calculates a whole new call, so it also overwrites the preferred trump, the first limit
    /// and possibly the reasons.
    /// </summary>
    public bool ShouldPlaySingle(List<ICard> hand, BidTurn turn, Random chance) =>
        CalculateCall(hand, turn, chance) > 25 && Draw(chance) > .5f;

    public void ResetBidBasis() => myBidBasis = default;

    public void ResetChallenges() => shouldChallengeSet = false;

    /// <summary>
    /// A draw of .9 gives no trump, unless only the seventh card is allowed; a draw of .85 or less
    /// gives the seventh card.
    /// </summary>
    public void SetPreferedTrumpByLuck(float _rand, bool _onlySeventh)
    {
        myBidBasis.luck = true;
        preferedTrumpCardType = _rand > .85f && !_onlySeventh ? TNCardType.NONE : TNCardType.SEVENTH;
    }

    static float Draw(Random chance) => chance.Range(0f, 1f);

    /// <summary>The longest suit; of two such the richer, and of four single cards the best.</summary>
    static List<ICard> BestSuit(List<ICard> hand)
    {
        var suits = Card.Suits.Select(hand.OfSuit).ToList();
        var length = suits.Max(suit => suit.Count);
        var longest = suits.Where(suit => suit.Count == length);
        // MaxBy keeps the first of equals, so the reversal makes the later of two equally rich
        // long suits win. Among single cards the earlier suit wins a tie.
        return (length < 2 ? longest : longest.Take(2).Reverse()).MaxBy(VavavuZidoRules.Points)!;
    }

    /// <summary>
    /// The hand must not be empty, since the best suit is read through its first card.
    /// </summary>
    int ByShape(List<ICard> hand, BidTurn turn, Random chance)
    {
        var (jacks, total) = VavavuZidoUtility.CalculateData(hand);
        var (risk, range) = (chance.Range(-1, 2), Draw(chance));
        var best = BestSuit(hand);
        var (suit, length, suitPoints) = (best[0].CardType, best.Count, VavavuZidoRules.Points(best));
        // Four cards with a best suit of three worth 6 points, 8 points in all and a risk of 0
        // give LowestBid - 4 + 6 + 3 + 1, which is LowestBid + 6. Points outside the best suit
        // count half, rounded down.
        var limit = myInitialCall = MinimumCallAllowed - hand.Count + suitPoints + length + (total - suitPoints) / 2 + risk;

        if (length >= 3)
        {
            preferedTrumpCardType = (TNCardType)suit;
            myBidBasis.maxCardNum = true;
            return limit <= 19 && length == 4 && VavavuZidoRules.HasMarriage(hand, suit) && Draw(chance) > .5f ? 20 : limit;
        }

        if (length == 2 && suitPoints >= 4 && total >= 8)
        {
            if (range > .9f && jacks <= 1)
            {
                preferedTrumpCardType = (TNCardType)suit;
            }
            else
            {
                // Three or more jacks favour playing without trump; with fewer, the seventh card
                // decides it.
                preferedTrumpCardType = jacks <= 2 ? TNCardType.SEVENTH : TNCardType.NONE;
                myBidBasis = myBidBasis with { maxCardNum = true, luck = true, totalPoints = true };
                shouldChallengeSet |= myInitialCall >= 20 && risk <= 0;
            }
            // The deduction comes after myInitialCall was stored, so the later challenges still
            // see the undiminished limit.
            return limit - chance.Range(0, 2);
        }

        // A best suit of one card is never rich. A poor hand with a pair that is asked for 16
        // agrees to 16 if range is above .35, but passes when asked for 17.
        var isRich = length == 2 && range > .65f && total >= 10;
        SetPreferedTrumpByLuck(Draw(chance), _onlySeventh: !isRich);
        if (isRich)
            return limit;

        // A poor hand goes along with a low bid now and then.
        return turn.MinCallToGive < (length == 2 ? 17 : 18) && range > .35f ? turn.MinCallToGive : Pass;
    }

    int ByStanding(int limit, BidTurn turn, Random chance)
    {
        if (turn.OpponentsGamePoints >= Brink && Draw(chance) > .5f)
            return KeepOpponentsOut(limit, turn, chance);

        var mustNotLose = Math.Abs(turn.OpponentsGamePoints) <= 2 && turn.OwnGamePoints <= -Brink;
        // If the partner has bid 18 and this seat is asked for 19, it passes rather than outbid
        // its own side.
        var leavesItToPartner = turn.PartnersCall >= 17 && turn.MinCallToGive >= 18;
        return mustNotLose || leavesItToPartner ? GiveUp() : limit;
    }

    int KeepOpponentsOut(int limit, BidTurn turn, Random chance)
    {
        var ceiling = 20 + chance.Range(-4, 2);
        // A partner who hasn't been asked or has passed is no help, so the bot stretches: asked
        // for 17, its limit becomes 18. As this is only a limit, the auction still records the
        // least bid needed.
        if (limit < turn.MinCallToGive && turn.PartnersCall <= Pass && turn.MinCallToGive <= ceiling)
        {
            limit = turn.MinCallToGive + 1;
            myBidBasis = new() { opponentScore = true };
        }
        // This may undo the stretch above. With a first limit of 20, the bot gives up once fewer
        // than 10 points lie between the bid asked for and AllPoints.
        if (myInitialCall / 2 > VavavuZidoRules.AllPoints - turn.MinCallToGive)
            limit = GiveUp();
        shouldChallengeSet |= Draw(chance) > .5f;
        return limit;
    }

    /// <summary>
    /// Drops the reasons but leaves the preferred trump and the wish for a full set as they are.
    /// </summary>
    int GiveUp()
    {
        ResetBidBasis();
        return Pass;
    }
}
