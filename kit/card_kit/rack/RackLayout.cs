namespace VELTO_KIT;

/// <summary>How a row of groups would like to stand, and the room that it has.</summary>
/// <param name="Step">From one card to the next within a group.</param>
/// <param name="Gap">Between the edges of two groups.</param>
public sealed record RackSteps(float CardWidth = 156, float Step = 70, float Gap = 26, float Room = 1400);

/// <summary>Where the cards of a row of groups stand, counted from the middle of the row.</summary>
public sealed class RackLayout
{
    /// <summary>The share of a card's width that shows its index.</summary>
    const float TightestStep = .33f;

    /// <summary>For a game that places its cards itself.</summary>
    /// <param name="cards">The x of each card's middle, from the left.</param>
    /// <param name="groupSizes">Empty groups are left out.</param>
    public RackLayout(IReadOnlyList<float> cards, IEnumerable<int> groupSizes, float cardWidth)
    {
        List<(float, float)> groups = [];
        var first = 0;
        foreach (var size in groupSizes.Where(size => size > 0))
        {
            var (left, right) = (cards[first], cards[first + size - 1]);
            groups.Add(((left + right) / 2, right - left + cardWidth));
            first += size;
        }
        (Cards, Groups, CardWidth) = (cards, groups, cardWidth);
    }

    public IReadOnlyList<float> Cards { get; }

    public IReadOnlyList<(float Middle, float Width)> Groups { get; }

    public float CardWidth { get; }

    /// <summary>The step as it came out.</summary>
    public float Step { get; private init; }

    public float Width => Cards.Count == 0 ? 0 : Cards[^1] - Cards[0] + CardWidth;

    public float WidthOf(int groupSize) => CardWidth + (groupSize - 1) * Step;

    /// <summary>A row that is too wide closes its step first, then its gaps; at last the cards grow smaller.</summary>
    /// <param name="roomyCard">The index of a card that gets half a step more: the place of one that is being dragged.</param>
    public static RackLayout Of(IEnumerable<int> groupSizes, RackSteps wanted, int roomyCard = -1)
    {
        var sizes = groupSizes.Where(size => size > 0).ToList();
        var (cardWidth, step, gap, room) = wanted;
        var steps = sizes.Sum() - sizes.Count + (roomyCard >= 0 ? .5f : 0);
        var gaps = sizes.Count - 1;

        if (Width() > room && steps > 0)
            step = MathF.Max(step - (Width() - room) / steps, MathF.Min(step, TightestStep * cardWidth));
        if (Width() > room && gaps > 0)
            gap = MathF.Max(gap - (Width() - room) / gaps, gap / 2);
        var zoom = Width() > room ? room / Width() : 1;

        List<float> cards = [];
        var x = (cardWidth - Width()) / 2;
        foreach (var size in sizes)
        {
            for (var card = 0; card < size; card++)
            {
                var margin = cards.Count == roomyCard ? step / 4 : 0;
                cards.Add((x + margin) * zoom);
                x += step + 2 * margin;
            }
            x += cardWidth - step + gap;
        }
        return new RackLayout(cards, sizes, cardWidth * zoom) { Step = step * zoom };

        float Width() => sizes.Count * cardWidth + steps * step + gaps * gap;
    }
}
