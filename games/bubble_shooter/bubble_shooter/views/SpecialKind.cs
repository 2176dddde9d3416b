namespace BubbleShooter;

/// <summary>How a special kind is introduced: at length in its announcement, briefly in the help.</summary>
sealed record SpecialKind(BubbleLook Look, string Name, string Text, string Brief)
{
    /// <summary>By <see cref="SpecialBubble.NumberOf"/>.</summary>
    public static readonly IReadOnlyList<SpecialKind> All =
    [
        new(new(BubbleType.NORMAL, BubbleColor.YELLOW, BubbleColor.SKYBLUE), "Two colours",
            "Either of its colours pops it.", "Either colour pops it"),
        new(new(BubbleType.CHAINED, BubbleColor.RED), "Chained bubble",
            "Match its colour once to break the chain, and once more to pop it.", "One more match for each chain"),
        new(new(BubbleType.COUNTER_BUBBLE, BubbleColor.PINK, Count: 7), "Counter bubble",
            "It counts down with every shot. Pop it before it hardens into a diamond.", "Turns into a diamond at zero"),
        new(new(BubbleType.STONE, BubbleColor.NONE), "Stone",
            "No colour pops it. Cut it loose, or use a bomb or a fire ball.", "Drop it, or use a booster"),
        new(new(BubbleType.DIAMOND, BubbleColor.NONE), "Diamond",
            "Nothing breaks it. Pop what holds it, and let it fall.", "Nothing breaks it: drop it"),
        new(new(BubbleType.BLACK_HOLE, BubbleColor.NONE), "Black hole",
            "It swallows every shot that lands beside it. Keep your distance.", "Swallows a shot beside it"),
        new(new(BubbleType.WATER_BUBBLE, BubbleColor.YELLOW), "Water bubble",
            "It spreads after a shot that pops nothing. Match its colour to dry it.", "Spreads when you miss"),
        new(new(BubbleType.SLIME, BubbleColor.BLUE), "Slime",
            "Shots can't start a match on it. Pop it through a clean bubble of its colour.", "Pops only through a clean bubble"),
        new(new(BubbleType.ICE, BubbleColor.RED), "Ice",
            "It pops like any bubble, but freezes two neighbours as it goes.", "Freezes two neighbours"),
    ];
}
