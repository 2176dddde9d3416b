namespace Tavo.Kit;

/// <summary>Three stars on an arch round the middle one, which is the largest.</summary>
public sealed class StarArch : Node
{
    const float DropSeconds = .22f, DropGap = .25f;

    readonly LevelStar[] stars;

    /// <param name="radius">Of the middle star.</param>
    public StarArch(float radius, bool onPaper = false)
    {
        stars = [.. new[] { -1, 0, 1 }.Select(side => Add(new LevelStar(side == 0 ? radius : radius * .78f)
        {
            OnPaper = onPaper,
            Position = new Vector2(1.62f * side, -.42f * side * side) * radius,
            Rotation = -16 * side,
        }))];
        stars[1].BringToFront();
    }

    /// <summary>How many are won, from the left.</summary>
    public int Count
    {
        get;
        set
        {
            CancelCalls();
            field = value;
            foreach (var (index, star) in stars.Index())
                star.IsWon = index < value;
        }
    }

    /// <summary>Wins stars one after the other: each drops in from twice its size.</summary>
    public void DropIn(int count, float delay = 0)
    {
        Count = count;
        foreach (var (index, star) in stars.Take(count).Index())
        {
            star.IsWon = false;
            After(delay + index * DropGap, () => Drop(star, index));
        }
    }

    void Drop(LevelStar hollow, int index)
    {
        var falling = hollow.Add(new LevelStar(hollow.Size.X / 2) { IsWon = true });
        falling.Animate(DropSeconds, share => (falling.Scale, falling.Opacity) = (new(2 - share), MathF.Min(1, share * 5)))
            .SetEase(Ease.InQuad)
            .OnComplete(() =>
            {
                falling.Destroy();
                hollow.IsWon = index < Count;
                hollow.Pop();
                Petals.Burst(this, hollow.Position, count: 8, Ramp.Gold, scale: 1.5f);
                Sounds.Pop(5 + 2 * index).Play();
            });
    }
}
