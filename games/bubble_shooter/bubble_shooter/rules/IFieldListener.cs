namespace BubbleShooter;

/// <summary>Keeps the boosters of a <see cref="BubbleField"/>, and may show and sound what happens on it.</summary>
interface IFieldListener
{
    void SetBombCount(bool _isAdded);

    void SetFireCount(bool _isAdded);

    void Gifted(ShootBubbleType booster) { }

    /// <summary>The run of popping shots that leads to a fire ball has grown or ended.</summary>
    void StreakChanged() { }

    /// <summary>A bomb goes off; the bubbles that it hits follow.</summary>
    void Blasted(BubbleCell bomb) { }

    void Popped(BubbleCell cell, BubbleLook look) { }

    void Changed(BubbleCell cell, BubbleLook before) { }

    void Wobbled(BubbleCell cell) { }

    /// <summary>Bubbles of a special kind have answered the shot.</summary>
    void Reacted(BubbleType kind) { }

    void Scored(int points) { }
}
