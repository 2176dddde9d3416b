using Tavo.Kit;

namespace BoxLine;

// How lines, boxes and dots answer: to a move, and to the pointer before it.
sealed partial class BLBoardView
{
    const float EndPulseScale = 2.5f;

    /// <summary>Seconds for a line to grow.</summary>
    public float FillAmountSpeed = .6f;

    /// <summary>Seconds for one pulse of a dot.</summary>
    public float FadingSpeed = 1;

    BLLine? LastSpawnedLine;
    BLDot? LastHoveringDot, pointedDot;

    /// <param name="newest">For this line.</param>
    /// <param name="older">For the line that was the newest.</param>
    public void SpawnLine(BLBox box, Direction dir, Sprite newest, Sprite older, bool growsBackwards)
    {
        LastSpawnedLine?.Sprite = older;

        var line = LastSpawnedLine = LineParent.Add(new BLLine { Sprite = newest, Fill = 0, GrowsBackwards = growsBackwards });
        LayOnSide(line, box, dir);
        line.TweenValue(0, 1, FillAmountSpeed, share => line.Fill = share).SetEase(Ease.OutCubic);
    }

    public void PulseEndDots(BLDot from, BLDot to, PlayerColour colour)
    {
        foreach (var (pulse, dot) in FadingDots.Zip([from, to]))
        {
            pulse.KillTweens();
            pulse.Tint = Pieces.RampOf(colour).Light;
            pulse.Position = dot.rectTransform.Position;
            Swell(pulse, EndPulseScale);
        }
    }

    /// <summary>Gives a completed box the colour and the mark of its owner.</summary>
    public void ChangeBoxSprite(Picture image, PlayerColour owner)
    {
        image.Sprite = BLArt.OwnedBox(owner);
        image.Scale = new(.55f);
        image.ScaleTo(1, .32f).SetEase(Ease.OutBack, 2.4f);
        Petals.Burst(this, image.Position, count: 8, Pieces.RampOf(owner), scale: .9f);
    }

    /// <summary>Lets the boxes of one owner hop, one after the other, in a node that has the board's pose.</summary>
    public void ShowBoxesOf(PlayerColour owner, Node spotlight)
    {
        var owned = BLArt.OwnedBox(owner);
        var tiles = grid.AllBoxes.Select(box => box.rectTransform).Where(tile => tile.Sprite == owned);
        foreach (var (index, tile) in tiles.Index())
            spotlight.Add(new Picture(owned) { Size = tile.Size, Position = tile.Position }).Pop(.18f).SetDelay(.3f + index * .04f);
    }

    /// <summary>Shows where a line can still go from a pressed dot, and nothing for none.</summary>
    public void Highlight(BLDot? dot)
    {
        if (dot == LastHoveringDot)
            return;

        LastHoveringDot?.GetBackToDefaultColor();
        LastHoveringDot = dot;
        dot?.HighLightNearbyDots();
        ArrowActivity(dot);
        FadingActivity(dot);
    }

    /// <summary>Answers a pointer that could draw: a dot under it swells, anywhere else the line that it would draw shows.</summary>
    public void Preview(Vector2? pointer, PlayerColour colour)
    {
        var dot = pointer == null ? null : DotAt(pointer.Value);
        if (dot != pointedDot)
        {
            pointedDot?.ShowPointedAt(false);
            pointedDot = dot;
            dot?.ShowPointedAt(true);
        }

        if (pointer != null && SideAt(pointer.Value) is { Box: { } box } side)
            OnHover(box, side.direction, colour);
        else
            LineIndicator.Active = false;
        GridBG.OffersMove = LineIndicator.Active;
    }

    /// <summary>Shows where a line would go, unless that side is drawn already.</summary>
    void OnHover(BLBox box, Direction direction, PlayerColour colour)
    {
        LineIndicator.Active = !box.isDirectionBooked(direction);
        LineIndicator.Sprite = BLArt.GhostLine(colour);
        LayOnSide(LineIndicator, box, direction);
    }

    void ArrowActivity(BLDot? dot)
    {
        Arrow.Active = dot != null;
        if (dot != null)
            Arrow.ShowAt(dot.rectTransform.Position, [.. Directions.All.Select(dot.IsClosed)]);
    }

    void FadingActivity(BLDot? dot)
    {
        FadingDot.KillTweensBelow();
        FadingDot.Active = dot != null;
        if (dot == null)
            return;

        FadingDot.Position = dot.rectTransform.Position;
        foreach (var (way, pulse) in Directions.All.Zip(FadingDot.Children))
        {
            pulse.Active = !dot.IsClosed(way);
            if (dot.GetDot(way) is { } neighbour)
                pulse.Position = neighbour.rectTransform.Position - FadingDot.Position;
            Swell(pulse, scale: 2).SetLoops(Tween.Forever);
        }
    }

    void LayOnSide(Node line, BLBox box, Direction side)
    {
        line.Size = LineSize;
        line.Position = MiddleOfSide(box, side);
        line.Rotation = side.IsSideways() ? 90 : 0;
    }

    /// <summary>Grows from the natural size while it fades away.</summary>
    Tween Swell(Node pulse, float scale) => pulse.Animate(FadingSpeed, share =>
    {
        pulse.Scale = new(float.Lerp(1, scale, share));
        pulse.Opacity = 1 - share;
    });
}
