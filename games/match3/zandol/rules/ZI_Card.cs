using VELTO_KIT;

namespace ZandolMatch3;

public sealed class ZI_Card : Card
{
    /// <summary>The rank that lines are judged by: the ace is 1.</summary>
    public int CM3CardValue => Value == CardValue.Ace ? 1 : Value;

    public static ZI_Card Of(CardType suit, int rank) => new() { CardType = suit, Value = rank == 1 ? CardValue.Ace : rank };

    /// <summary>From the first letter of its suit and its rank: "HA", "S10".</summary>
    public static ZI_Card Parse(string name) => Of(
        Suits["CDHS".IndexOf(name[0])],
        name[1..] switch { "A" => 1, "J" => CardValue.Jack, "Q" => CardValue.Queen, "K" => CardValue.King, var pips => int.Parse(pips) });
}
