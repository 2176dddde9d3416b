namespace BubbleShooter;

/// <summary>All that decides how a bubble looks.</summary>
readonly record struct BubbleLook(BubbleType Type, BubbleColor Color, BubbleColor Color2 = BubbleColor.NONE, int Count = 0);

/// <summary>The bubble of one cell, and the changes of kind that hits cause.</summary>
sealed class BubbleScript(Database state)
{
    public const int maxCounterNumber = 16;

    public BubbleType bubbleType;
    public BubbleColor bubblleColor, bubblleColor2;
    public int counterBubbleCount;

    /// <summary>This water bubble has already spread.</summary>
    public bool isDoIWaterOther;

    /// <summary>The shots that were left when it last changed.</summary>
    public int visitedBy = -1;

    /// <summary>Whether the cell is occupied.</summary>
    public bool Active { get; set; }

    public bool HasColor => !Database.noColorBubbleType.Contains(bubbleType);

    public BubbleLook Look => bubbleType switch
    {
        BubbleType.STONE or BubbleType.DIAMOND or BubbleType.BLACK_HOLE => new(bubbleType, BubbleColor.NONE),
        BubbleType.COUNTER_BUBBLE => new(bubbleType, bubblleColor, bubblleColor2, Math.Clamp(counterBubbleCount, 1, maxCounterNumber)),
        _ => new(bubbleType, bubblleColor, bubblleColor2),
    };

    bool WasTouchedByThisShot => visitedBy == state.currentLevelBubbleCounter;

    public bool Has(BubbleColor color) => color == bubblleColor || color == bubblleColor2;

    public void SetBubbleCharacter(BubbleType type)
    {
        bubbleType = type;
        visitedBy = state.currentLevelBubbleCounter;
        isDoIWaterOther = false;
    }

    public void SetBubbleColor_As_ShootBubble(BubbleColor color) =>
        (bubbleType, bubblleColor, bubblleColor2) = (BubbleType.NORMAL, color, BubbleColor.NONE);

    public void SetBubbleAsDeffult() => SetBubbleColor_As_ShootBubble(BubbleColor.NONE);

    public void UpdateChainAfterHit() => bubbleType = bubbleType == BubbleType.DOUBLE_CHAINED ? BubbleType.CHAINED : BubbleType.NORMAL;

    public void WaterToNormalBubble() => (bubbleType, isDoIWaterOther) = (BubbleType.NORMAL, false);

    /// <summary>False for ice that this very shot has made.</summary>
    public bool SlimeOrIceToNormalBubble()
    {
        if (bubbleType == BubbleType.ICE && WasTouchedByThisShot)
            return false;

        SetBubbleCharacter(BubbleType.NORMAL);
        return true;
    }

    public void MakeItIceBubble()
    {
        if (!WasTouchedByThisShot)
            SetBubbleCharacter(BubbleType.ICE);
    }

    public void UpadateCounterBubbleNumber()
    {
        if (bubbleType == BubbleType.COUNTER_BUBBLE && --counterBubbleCount <= 0)
            SetBubbleCharacter(BubbleType.DIAMOND);
    }
}
