using Tavo.Kit;

namespace BoxLine;

// How lines, boxes and dots look and move. What belongs to whom is told by its colour.
sealed partial class BLBoardManager
{
    const float EndPulseScale = 2.5f;

    /// <summary>Seconds for a line to grow.</summary>
    public float FillAmountSpeed = .6f;

    /// <summary>Seconds for one pulse of a dot.</summary>
    public float FadingSpeed = 1;

    public Ramp FreeDotColor = Ramp.Green;
    public Ramp BookedDotColor = Ramp.Slate;
    public Ramp TappedDotColor = Ramp.Gold;

    public required BLBoardView view;

    BLLine? LastSpawnedLine;

    /// <summary>Gives a completed box the colour and the mark of its owner.</summary>
    public void ChangeBoxSprite(Picture image)
    {
        var colour = LineColour;
        image.Sprite = BLArt.OwnedBox(colour);
        image.Scale = new(.55f);
        image.ScaleTo(1, .32f).SetEase(Ease.OutBack, 2.4f);
        Petals.Burst(view, image.Position, count: 8, Pieces.RampOf(colour), scale: .9f);
    }

    /// <summary>Lets the boxes of one colour hop, one after the other, in a node that has the board's pose.</summary>
    public void ShowBoxesOf(PlayerColour colour, Node spotlight)
    {
        var owned = BLArt.OwnedBox(colour);
        var tiles = Grid.AllBoxes.Select(box => box.rectTransform).Where(tile => tile.Sprite == owned);
        foreach (var (index, tile) in tiles.Index())
            spotlight.Add(new Picture(owned) { Size = tile.Size, Position = tile.Position }).Pop(.18f).SetDelay(.3f + index * .04f);
    }

    /// <param name="arrowsToDisable">By direction.</param>
    public void ArrowActivity(bool on, Vector2 position = default, bool[]? arrowsToDisable = null)
    {
        view.Arrow.Active = on;
        if (on)
            view.Arrow.ShowAt(position, arrowsToDisable ?? []);
    }

    /// <param name="dots">The neighbours, by direction.</param>
    public void FadingActivity(bool on, Vector2 position = default, bool[]? arrowsToDisable = null, BLDot?[]? dots = null)
    {
        view.FadingDot.KillTweensBelow();
        view.FadingDot.Active = on;
        if (!on)
            return;

        view.FadingDot.Position = position;
        foreach (var (direction, pulse) in view.FadingDot.Children.Index())
        {
            pulse.Active = arrowsToDisable?[direction] != true;
            if (dots?[direction] is { } neighbour)
                pulse.Position = neighbour.rectTransform.Position - position;
            Swell(pulse, scale: 2).SetLoops(Tween.Forever);
        }
    }

    /// <param name="newest">For this line.</param>
    /// <param name="older">For the line that was the newest.</param>
    void SpawnLine(BLBox box, Direction dir, Sprite newest, Sprite older)
    {
        LastSpawnedLine?.Sprite = older;

        var line = LastSpawnedLine = view.LineParent.Add(new BLLine
        {
            Sprite = newest,
            Fill = 0,
            GrowsBackwards = swipeDirection is BLSwipeDirection.Left or BLSwipeDirection.Down,
        });
        LayOnSide(line, box, dir);
        line.TweenValue(0, 1, FillAmountSpeed, share => line.Fill = share).SetEase(Ease.OutCubic);
    }

    void PulseEndDots(BLDot from, BLDot to)
    {
        foreach (var (pulse, dot) in view.FadingDots.Zip([from, to]))
        {
            pulse.KillTweens();
            pulse.Tint = Pieces.RampOf(LineColour).Light;
            pulse.Position = dot.rectTransform.Position;
            Swell(pulse, EndPulseScale);
        }
    }

    /// <summary>Grows from the natural size while it fades away.</summary>
    Tween Swell(Node pulse, float scale) => pulse.Animate(FadingSpeed, share =>
    {
        pulse.Scale = new(float.Lerp(1, scale, share));
        pulse.Opacity = 1 - share;
    });
}
