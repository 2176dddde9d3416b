using System.Runtime.InteropServices;

namespace ClassicSolitaire;

/// <summary>The order of the pack, whose last card is dealt first.</summary>
public sealed class KlondikeDeal
{
    const int StockSize = 24, TopsPasses = 20, TopsBlock = 3, Swaps = 4;

    /// <summary>Of the 28 cards dealt, those that end on top of a column.</summary>
    static readonly int[] TopPlaces = [0, 7, 13, 18, 22, 25, 27];

    public int maxShuffleCount = 6;
    public int cardAmountToShuffle = 4;

    /// <summary>Shuffles the whole pack, in which otherwise only the stock and the columns' top cards are mixed.</summary>
    public bool randomSwapping;

    /// <summary>Deals the pack in its plain order.</summary>
    public bool debugMode;

    Task<List<CS_CARD>>? prepared;

    public List<CS_CARD> Pack(Random chance)
    {
        if (debugMode)
            return Get52Cards();
        if (!randomSwapping)
            return GetRedNBlack52RandCheckerCards(chance);

        var pack = (prepared ?? TryOut(chance)).Result;
        prepared = null;
        return pack;
    }

    /// <summary>Begins with the next shuffled pack on another core, as the first takes more than a frame.</summary>
    public void Prepare(Random chance) => prepared = TryOut(chance);

    public static List<CS_CARD> Get52Cards() =>
        [.. Suit(CARD_TYPE.CLUB), .. Suit(CARD_TYPE.DIAMOND), .. Suit(CARD_TYPE.HEART), .. Suit(CARD_TYPE.SPADE)];

    public List<CS_CARD> GetRedNBlack52RandCheckerCards(Random chance)
    {
        var pack = Checkered(chance);
        var (stock, dealt) = (pack[..StockSize], pack[StockSize..]);
        var tops = TopPlaces.Select(place => dealt[place]).ToList();
        for (var round = 0; round < 2; round++)
        {
            stock.Reverse();
            tops.Reverse();
            ShuffleCards(stock, maxShuffleCount, cardAmountToShuffle, chance);
            ShuffleCards(tops, TopsPasses, TopsBlock, chance);
        }

        for (var swap = 0; swap < Swaps; swap++)
            SwapItRandom(stock, tops, chance);
        foreach (var (place, top) in TopPlaces.Zip(tops))
            dealt[place] = top;
        dealt.Reverse();
        return [.. stock, .. dealt];
    }

    /// <summary>Brings blocks of cards to the front, never the block that ends the list.</summary>
    public static void ShuffleCards(List<CS_CARD> cards, int passes, int blockSize, Random chance)
    {
        for (var pass = 0; pass < passes; pass++)
        {
            var start = chance.Range(0, cards.Count - blockSize);
            var block = cards.GetRange(start, blockSize);
            cards.RemoveRange(start, blockSize);
            cards.InsertRange(0, block);
        }
    }

    public static void SwapItRandom(List<CS_CARD> first, List<CS_CARD> second, Random chance) =>
        Exchange(first, chance.Next(first.Count), second, chance.Next(second.Count));

    /// <summary>Hints win four of ten shuffled packs. With a second one for those that they lose, it is more than six.</summary>
    static Task<List<CS_CARD>> TryOut(Random chance)
    {
        var (first, second) = (Shuffled(chance), Shuffled(chance));
        return Task.Run(() => Rehearsal.IsWon(first) ? first : second);
    }

    static List<CS_CARD> Shuffled(Random chance)
    {
        var pack = Get52Cards();
        chance.Shuffle(CollectionsMarshal.AsSpan(pack));
        return pack;
    }

    static IEnumerable<CS_CARD> Suit(CARD_TYPE type) => Enumerable.Range(0, 13).Select(rank => new CS_CARD((CARDS)rank, type));

    static void Exchange(List<CS_CARD> first, int here, List<CS_CARD> second, int there) =>
        (first[here], second[there]) = (second[there], first[here]);

    List<CS_CARD> Checkered(Random chance)
    {
        List<CS_CARD> red = [.. Suit(CARD_TYPE.DIAMOND).Reverse(), .. Suit(CARD_TYPE.HEART).Reverse()];
        List<CS_CARD> black = [.. Suit(CARD_TYPE.CLUB).Reverse(), .. Suit(CARD_TYPE.SPADE).Reverse()];
        for (var place = 0; place < red.Count; place++)
        {
            if (place % 2 == 0 || (chance.Next(red.Count) % 2 == 0 && randomSwapping))
                Exchange(red, place, black, place);
        }
        return [.. red, .. black];
    }
}
