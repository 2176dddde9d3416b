namespace Tavo.Platform;

// A page or list that goes on shows it: the window's edge falls into a line or row, never between two.
public partial class ScrollView
{
    const float LeastOfRow = .3f, MostOfRow = .55f;

    /// <summary>
    /// The height that shows the whole content. Where that is more than there is <paramref name="room"/> for, the greatest at
    /// which the edge cuts a line of text.
    /// </summary>
    public float HeightWithin(float room)
    {
        Measure();
        if (Content.Size.Y <= room)
            return Content.Size.Y;

        return Content.children.OfType<Label>()
            .SelectMany(text => text.Block.Cuts.Select(cut => TopOf(text) + cut))
            .Where(cut => cut <= room)
            .DefaultIfEmpty(room)
            .Max();

        float TopOf(Node part) => Content.LocalBounds.Max.Y - part.Position.Y - part.LocalBounds.Max.Y;
    }

    /// <summary>The smallest gap, from <paramref name="least"/> on, at which the edge of a view this high cuts a row.</summary>
    public static float GapThatCuts(float height, float row, float least)
    {
        float whole = MathF.Floor((height - LeastOfRow * row) / (row + least));
        return MathF.Max(least, (height - MostOfRow * row) / whole - row);
    }
}
