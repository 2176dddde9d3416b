using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace Spades;

/// <summary>Spades on paper: who gets which hand, what may be played, what it scores and which team has won.</summary>
public static class SpadesRules
{
    public const int Teams = 2;
    public const int Nil = 0;
    public const int NilPoints = 100;
    public const int BlindNilPoints = 200;
    public const int WinningTotal = 500;

    const int TrickPoints = 10;
    const int FreeBags = 10;
    const int BagPenalty = 10;

    public static int TeamOf(int seat) => seat % Teams;

    public static int PartnerOf(int seat) => (seat + Teams) % Seats;

    public static T[] MatesOf<T>(int team, IReadOnlyList<T> bySeat) => [bySeat[team], bySeat[PartnerOf(team)]];

    /// <summary>The hands in seat order. The first strong one and the next go to the person's team, either way round.</summary>
    public static List<List<ICard>> Steer(List<List<ICard>> hands, Random chance)
    {
        var strong = hands.FindIndex(IsStrong);
        if (strong < 0)
            return hands;

        var (persons, partners) = (hands[strong], hands[(strong + 1) % Seats]);
        if (chance.NextSingle() <= .5f)
            (persons, partners) = (partners, persons);
        var others = hands.FindAll(hand => hand != persons && hand != partners);
        return [persons, others[0], partners, others[1]];
    }

    /// <summary>Follow suit; without it, anything.</summary>
    public static List<ICard> LegalCards(List<ICard> hand, List<RoundData> finishedTricks, RoundData trick)
    {
        if (trick.IsEmpty)
            return LegalLeads(hand, finishedTricks);
        return hand.FindAll(card => card.CardType == trick.LedSuit) is [_, ..] following ? following : [.. hand];
    }

    /// <summary>A nil bidder's tricks count for the team, and bags earn nothing.</summary>
    public static (int Points, int Bags) CalculateTeamScoreForCurrentGame(SpadesTally[] mates)
    {
        var (bid, won) = (mates.Sum(mate => mate.Call), mates.Sum(mate => mate.winCount));
        var points = TrickPoints * (won < bid ? -bid : bid) + mates.Sum(NilScore);
        return PayForBags(points, Math.Max(0, won - bid));
    }

    /// <summary>The result of a game, with the totals carried on from the one before it.</summary>
    public static GameData Score(GameData? previous, IReadOnlyList<SpadesTally> seats)
    {
        var result = new GameData { scoreOfAllPlayers = seats.Select(seat => Math.Min(0, NilScore(seat))).Index().ToDictionary() };
        for (var team = 0; team < Teams; team++)
        {
            var game = CalculateTeamScoreForCurrentGame(MatesOf(team, seats));
            var before = previous?.TotalOf(team) ?? default;
            result.Enter(team, game, PayForBags(before.Points + game.Points, before.Bags + game.Bags));
        }
        return result;
    }

    public static bool IsMatchOver(GameData last) => Math.Max(last.TotalOf(0).Points, last.TotalOf(1).Points) >= WinningTotal;

    /// <summary>The bags that a team still carries count a tenth each.</summary>
    public static decimal FinalScore(GameData last, int team) => last.TotalOf(team).Points + last.TotalOf(team).Bags / 10m;

    /// <summary>The person's team wins a tie.</summary>
    public static bool PersonWins(GameData last) => FinalScore(last, 0) >= FinalScore(last, 1);

    // A hand of nothing at all counts too: it is a safe nil.
    static bool IsStrong(List<ICard> hand) =>
        FairDeal.Count(hand) is { Aces: 3 } or { Aces: >= 1, Spades: >= 4 } or { Spades: >= 7 } or (0, 0, 0);

    static int NilScore(SpadesTally seat)
    {
        if (!seat.IsNil)
            return 0;
        var stake = seat.BlindNilBid ? BlindNilPoints : NilPoints;
        return seat.winCount == 0 ? stake : -stake;
    }

    static (int Points, int Bags) PayForBags(int points, int bags) =>
        bags > FreeBags ? (points - BagPenalty, bags % FreeBags) : (points, bags);
}
