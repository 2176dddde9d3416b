namespace BoxLine;

// The stud that shows a dot, and its highlight under a press.
sealed partial class BLDot
{
    const float PointedScale = 1.35f, SwellSeconds = .14f;

    static readonly Ramp FreeDotColor = Ramp.Green, BookedDotColor = Ramp.Slate, TappedDotColor = Ramp.Gold;

    readonly Ramp?[] LastColors = new Ramp?[4];
    Ramp? myLastColor;

    public bool isHighLighted { get; private set; }

    /// <summary>Keeps its size, so that a swelling picture does not take touches from the sides next to it.</summary>
    public Node rectTransform => field ??= new Node($"Dot {Location}") { Children = [DotImage] };

    public Ramp Colour
    {
        get;
        private set => DotImage.Sprite = BLArt.Stud(field = value);
    } = BLArt.Pearl;

    Picture DotImage => field ??= new Picture(BLArt.Stud(Colour)) { FillsParent = true };

    public bool ContainsPoint(Vector2 worldPosition) => rectTransform.Holds(worldPosition);

    public void ShowPointedAt(bool isPointedAt)
    {
        DotImage.KillTweens();
        DotImage.ScaleTo(isPointedAt ? PointedScale : 1, SwellSeconds).SetEase(Ease.OutBack);
    }

    /// <summary>Colours the dot, and its neighbours by whether a line can still go there.</summary>
    public void HighLightNearbyDots()
    {
        if (isHighLighted)
            return;

        isHighLighted = true;
        myLastColor = Colour;
        Colour = TappedDotColor;
        foreach (var way in Directions.All)
        {
            if (GetDot(way) is not { } neighbour)
                continue;
            LastColors[(int)way] = neighbour.Colour;
            neighbour.Colour = IsClosed(way) ? BookedDotColor : FreeDotColor;
        }
    }

    public void GetBackToDefaultColor()
    {
        if (!isHighLighted)
            return;

        isHighLighted = false;
        Colour = myLastColor!;
        foreach (var (neighbour, colour) in NearbyDots.Zip(LastColors))
            neighbour?.Colour = colour!;
    }
}
