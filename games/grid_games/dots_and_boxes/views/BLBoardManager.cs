using Tavo.Kit;

namespace BoxLine;

/// <summary>The board on the screen. Every line, a person's or the computer's, goes through <see cref="DrawLine"/>.</summary>
sealed partial class BLBoardManager : Singleton<BLBoardManager>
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
    public required BLPlayerManager players;

    /// <summary>The ends of the side that is being drawn.</summary>
    readonly BLDot?[] NearestDots = new BLDot?[2];

    BLLine? LastSpawnedLine;

    public static BLBoardManager? instance => Instance;

    public int LinesDrawn => view.LineParent.Children.Count;

    public bool HasPersonDrawn { get; private set; }

    /// <summary>Draws a side for the player whose turn it is. A side that is drawn already changes nothing.</summary>
    public void DrawLine(BLBox box, Direction dir)
    {
        box.DotsOnDir(NearestDots, dir);
        if (NearestDots[0] == null)
            return;

        BLUIManager.instance?.StopThinking();
        HasPersonDrawn |= !players.IsComputersTurn;
        box.BookADirection(dir, out bool completed);
        SpawnLine(box, dir);
        PulseEndDots();
        BLAudioManager.instance?.Play(players.isPlayerTurn ? BLSoundType.PlayerLineSpawn : BLSoundType.EnemyLineSpawn);
        if (completed)
        {
            BLAudioManager.instance?.Play(players.isPlayerTurn ? BLSoundType.PlayerBoxFillUp : BLSoundType.EnemyBoxFillUp);
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        }
        players.ChangeTurn(completed);
    }

    /// <summary>Gives a completed box the colour and the mark of the player whose turn it is.</summary>
    public void ChangeBoxSprite(Picture image)
    {
        var colour = players.GetBoxColor();
        image.Sprite = BLArt.OwnedBox(colour);
        image.Scale = new(.55f);
        image.ScaleTo(1, .32f).SetEase(Ease.OutBack, 2.4f);
        Petals.Burst(view, image.Position, count: 8, Pieces.RampOf(colour), scale: .9f);
    }

    /// <summary>Lets the boxes of one player hop, one after the other, in a node that has the board's pose.</summary>
    public void ShowBoxesOf(BLPlayerType player, Node spotlight)
    {
        var owned = BLArt.OwnedBox(players.ColourOf(player));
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

    void OnBoxCompleted(BLBox box)
    {
        ChangeBoxSprite(box.rectTransform);
        players.UpdateScore();
    }

    void SpawnLine(BLBox box, Direction dir)
    {
        LastSpawnedLine?.Sprite = players.GetFinalTurnSprite();

        var line = LastSpawnedLine = view.LineParent.Add(new BLLine
        {
            Sprite = players.GetLastTurnSprite(),
            Fill = 0,
            GrowsBackwards = swipeDirection is BLSwipeDirection.Left or BLSwipeDirection.Down,
        });
        LayOnSide(line, box, dir);
        line.TweenValue(0, 1, FillAmountSpeed, share => line.Fill = share).SetEase(Ease.OutCubic);
    }

    void PulseEndDots()
    {
        foreach (var (pulse, dot) in view.FadingDots.Zip(NearestDots))
        {
            pulse.KillTweens();
            pulse.Tint = Pieces.RampOf(players.GetBoxColor()).Light;
            pulse.Position = dot!.rectTransform.Position;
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
