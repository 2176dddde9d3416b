namespace Spider;

/// <summary>The order of the 104 cards: eight sets of spades, each of which ends with its king however it is mixed.</summary>
public sealed class SpiderDeal
{
    const int Sets = 8;

    /// <summary>Mixes every other set.</summary>
    public bool enableRainbowShuffle;

    /// <summary>With the rainbow shuffle, mixes them all.</summary>
    public bool enableThunderShuffle;

    public List<CARDS> Pack(Random chance) =>
    [
        .. Enumerable.Range(1, Sets).SelectMany(set =>
            enableRainbowShuffle && (enableThunderShuffle || set % 2 == 1) ? Drawn(chance) : GetOneSetCard13()),
    ];

    static List<CARDS> GetOneSetCard13() => [.. Enum.GetValues<CARDS>().Where(rank => rank != CARDS.SPADE_JOKER)];

    static IEnumerable<CARDS> Drawn(Random chance)
    {
        for (var left = GetOneSetCard13(); left.Count > 0;)
        {
            var place = chance.Range(0, left.Count - 1);
            yield return left[place];
            left.RemoveAt(place);
        }
    }
}
