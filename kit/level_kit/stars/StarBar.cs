namespace Tavo.Kit;

/// <summary>The score as a bar, with a star at each of the three places that earn one.</summary>
public sealed class StarBar : Bar
{
    const float StarRadius = 25, EndInset = 16;

    readonly LevelStar[] stars;

    public StarBar(float width = 436)
    {
        Size = new(width, 26);
        stars = [.. Enumerable.Range(0, 3).Select(_ => Add(new LevelStar(StarRadius)))];
        PlaceStars(.4f, .7f, 1);
    }

    /// <summary>How many are lit, from the left. One that lights up pops and throws petals.</summary>
    public int Stars
    {
        get;
        set
        {
            field = value;
            foreach (var (index, star) in stars.Index())
            {
                if (index < value && !star.IsWon && IsActiveInScene)
                    Celebrate(star);
                star.IsWon = index < value;
            }
        }
    }

    /// <param name="shares">Of the bar's length, one for each star.</param>
    public void PlaceStars(params ReadOnlySpan<float> shares)
    {
        for (int index = 0; index < stars.Length; index++)
            stars[index].Place = Place.LeftEdge.Right(Math.Clamp(shares[index] * Size.X, EndInset, Size.X - EndInset));
    }

    void Celebrate(LevelStar star)
    {
        star.PunchScale(.6f, .4f);
        Petals.Burst(this, star.Position, count: 8, Ramp.Gold, scale: .7f);
    }
}
