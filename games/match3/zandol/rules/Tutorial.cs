namespace ZandolMatch3;

/// <summary>The first game ever: a stacked deck, and five turns that show one kind of line after the other.</summary>
public static class Tutorial
{
    public const int Turns = 5;

    const string DeckOrder =
        "HA HK DA DK HQ CJ CK DQ S10 S9 CQ H10 C4 S4 C10 H2 DJ SA CA H9 D2 SQ C9 H3 D10 S2 " +
        "C2 H8 D3 SK C8 H4 D9 S3 C3 H7 D4 SJ C5 H6 D5 S8 C7 H5 D8 S5 C6 HJ D6 D7 S6 S7";

    static readonly Move[] PersonMoves = [new(0, new(4, 3)), new(2, new(3, 1)), new(1, new(2, 1))];
    static readonly Move[] BotMoves = [new(2, new(4, 1)), new(2, new(4, 2))];

    public static IEnumerable<ZI_Card> Cards() => DeckOrder.Split(' ').Select(ZI_Card.Parse);

    /// <summary>What a seat must play in its own turn of this number, from 1; none once the lesson is over.</summary>
    public static Move? MoveOf(bool person, int turn) => (person ? PersonMoves : BotMoves).ElementAtOrDefault(turn - 1);

    public sealed record Move(int Slot, M3_CELLS Cell);
}
