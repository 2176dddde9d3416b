namespace BoxLine;

// The stud that shows a dot, and its highlight under a press.
sealed partial class BLDot
{
    const float PointedScale = 1.35f, SwellSeconds = .14f;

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

    /// <summary>Shows where a line can still go from here.</summary>
    public void HighLightNearbyDots()
    {
        if (isHighLighted || BLBoardManager.instance is not { } board)
            return;

        isHighLighted = true;
        myLastColor = Colour;
        Colour = board.TappedDotColor;
        bool[] closed = [.. Directions.All.Select(way => GetDot(way) == null || isDirectionBooked(way))];
        foreach (var direction in Directions.All)
        {
            if (GetDot(direction) is not { } neighbour)
                continue;
            LastColors[(int)direction] = neighbour.Colour;
            neighbour.Colour = closed[(int)direction] ? board.BookedDotColor : board.FreeDotColor;
        }

        board.ArrowActivity(on: true, rectTransform.Position, closed);
        board.FadingActivity(on: true, rectTransform.Position, closed, NearbyDots);
    }

    public void GetBackToDefaultColor()
    {
        if (!isHighLighted)
            return;

        isHighLighted = false;
        Colour = myLastColor!;
        foreach (var (neighbour, colour) in NearbyDots.Zip(LastColors))
            neighbour?.Colour = colour!;

        BLBoardManager.instance?.ArrowActivity(on: false);
        BLBoardManager.instance?.FadingActivity(on: false);
    }
}
