namespace PokerCardGame;

/// <summary>One layer of the pot, with the seats that can win it.</summary>
public sealed record SidePot(List<PokerSeat> PlayersInthisPot, int SidePotAmount)
{
    /// <summary>
    /// One pot for each amount that a seat in the hand has paid, the lowest first. Folded seats feed every layer up to
    /// what they paid, and what they paid beyond the highest joins that one.
    /// </summary>
    public static List<SidePot> Layers(Betting betting)
    {
        var inHand = betting.InHand;
        var levels = inHand.Select(seat => seat.Paid).Distinct().Order().ToList();
        var pots = new List<SidePot>();
        var below = 0;
        foreach (var level in levels)
        {
            var upToHere = betting.Seats.Sum(seat => level == levels[^1] ? seat.Paid : Math.Min(seat.Paid, level));
            pots.Add(new(inHand.FindAll(seat => seat.Paid >= level), upToHere - below));
            below = upToHere;
        }
        return pots;
    }

    /// <summary>Equal shares. The odd chips go to the first winners, one each.</summary>
    public IEnumerable<(PokerSeat Winner, int Share)> SplitAmong(IReadOnlyList<PokerSeat> winners) => winners.Select(
        (winner, place) => (winner, SidePotAmount / winners.Count + (place < SidePotAmount % winners.Count ? 1 : 0)));
}
