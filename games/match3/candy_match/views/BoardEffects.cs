/*
 * Turns the board's events into flashes, crumbs, point texts, sounds, vibration and ripples. The
 * constructor subscribes the handlers, which ask BoardView where a cell lies and start the effects
 * there. They read type, colour and cell from the candy or tile during the event, so these must
 * still hold when it is raised. The light for swaps and new specials goes to the layer passed in,
 * not to this node's own.
 */
using Tavo.Kit;
using static CandyMatch.FlashLooks;

namespace CandyMatch;

/// <summary>What the board's events look, sound and feel like.</summary>
sealed class BoardEffects : Node
{
    const int CrumbCount = 5;
    const float RayGap = .03f, RippleAmount = 12, RippleFriction = .85f;

    /// <summary>Light, to be tinted.</summary>
    static readonly Sprite Crumb = Sprite.Drawn(new Vector2(22), painter =>
        painter.Fill(Shape.Parse("M1 11C6 3 18 4 21 11C18 18 6 19 1 11Z"), Colour.White, Colour.Hex(0x777777), 2));

    readonly BoardView view;
    readonly FlashLayer flashes, points;

    readonly ParticleEmitter crumbs = new(Crumb)
    {
        Seconds = (.4f, .65f),
        Speed = (220, 460),
        ParticleSize = (14, 25),
        Spin = (-420, 420),
        Gravity = new(0, -900),
        Drag = 3.5f,
        EndScale = .6f,
    };

    /// <param name="underSweets">For the light under a swap.</param>
    public BoardEffects(BoardEvents events, BoardView view, FlashLayer underSweets)
    {
        (this.view, FillsParent) = (view, true);
        // The order stacks them: crumbs over flashes, and points over both so that they stay
        // readable.
        Children = [flashes = new(view), crumbs, points = new(view)];

        events.CandyDestroyed += CandyParticlePlay;
        events.TileDestroyed += TileParticlePlay;
        events.TileCracked += tile => Scatter(tile, CandyArt.RampOf(tile.m_Type), count: 2);
        events.ChocolateSpread += tile => Scatter(tile, CandyArt.RampOf(tile.m_Type));
        events.ColourCalled += ShowRays;
        events.CrossSwept += ShowCross;
        events.BoosterApplied += ShowBooster;
        events.BonusMade += candy => underSweets.Play(new(Sparkle, view.PointOf(candy.Tile), BlastSeconds));
        events.SpecialMade += candy =>
        {
            underSweets.Play(new(Sparkle, view.PointOf(candy.Tile), BlastSeconds));
            CandyMatchAudioManager.SpecialMade.Play();
        };
        // The candy's otherCandy must be set when this event is raised, since both cells light up.
        events.Swapped += candy =>
        {
            underSweets.Play(new(Highlight, view.PointOf(candy.Tile), HighlightSeconds));
            underSweets.Play(new(Highlight, view.PointOf(candy.otherCandy!.Tile), HighlightSeconds));
            CandyMatchAudioManager.Swap.Play();
        };
    }

    /// <summary>
    /// Plain candies give NONE, for which the audio manager has no sound.
    /// </summary>
    static Clip CueOf(CandyType type) => type switch
    {
        CandyType.VERTICAL_STRIPED or CandyType.HORIZONTAL_STRIPED => Clip.VERTICAL_HORIZONTAL,
        CandyType.WRAPPED => Clip.CANDY_WRAP,
        CandyType.COLOR_BOMB => Clip.COLOR_BOMB,
        CandyType.CHERRY or CandyType.HAZELNUT => Clip.COLLECTABLE,
        _ => Clip.NONE,
    };

    static Clip CueOf(TileType type) => type switch
    {
        TileType.JELLY => Clip.SYRUP,
        TileType.REGULAR_ICING => Clip.ICE,
        TileType.LIQUORICE_LOCK => Clip.HONEY,
        TileType.CHOCOLATE => Clip.CHOCOLATE_EXPAND,
        _ => Clip.MARSHMALLOW,
    };

    void CandyParticlePlay(Candy candy)
    {
        var (at, ramp) = (view.PointOf(candy.Tile), CandyArt.RampOf(candy.m_Color));
        // A collectable leaves the board instead of bursting, so it gets another flash and a
        // longer-named time of its own.
        var going = candy.IsCollectable ? new Flash(Leave, at, BlastSeconds) : new Flash(Burst, at, BurstSeconds);
        flashes.Play(going with { Sprite = CandyArt.GetSprite(candy.m_Type, candy.m_Color) });
        Scatter(candy.Tile, ramp);
        CandyMatchAudioManager.Play(CueOf(candy.m_Type));
        if (candy.IsSpecial || candy.IsCollectable)
            ShowPoint(at, candy.m_Point, candy.m_Color);
        if (!candy.IsSpecial)
            return;

        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        if (candy.IsStriped)
        {
            // The beam runs the way the stripe clears: upright for the column, level for the row.
            ShowBeam(at, isUpright: candy.m_Type == CandyType.VERTICAL_STRIPED);
        }
        else
        {
            flashes.Play(new(Flower, at, BlastSeconds));
            // The ripple takes its centre as column and row, unlike the flashes, which take a
            // point.
            view.Ripple.SetRippleEffect(new(candy.column, candy.row), RippleAmount, RippleFriction);
        }
        flashes.Play(new(Sparkle, at, BlastSeconds));
    }

    /// <summary>
    /// The tile must still have its type here for the picture, crumbs and cue. Tile.DamageTile
    /// therefore calls DestroyTile before it sets the type to NONE.
    /// </summary>
    void TileParticlePlay(Tile tile)
    {
        flashes.Play(new(Burst, view.PointOf(tile), BurstSeconds) { Sprite = CandyArt.GetSprite(tile.m_Type) });
        Scatter(tile, CandyArt.RampOf(tile.m_Type), count: 8);
        CandyMatchAudioManager.Play(CueOf(tile.m_Type));
    }

    void ShowPoint(Vector2 at, int point, CandyColor color) => ShowText(at, Numbers.Grouped(point), CandyArt.RampOf(color).Glow);

    void ShowText(Vector2 at, string text, Colour colour) => points.Play(new(Points, at, PointsSeconds) { Text = text, Colour = colour });

    void Scatter(Tile tile, Ramp ramp, int count = CrumbCount)
    {
        // One emitter serves all crumbs, so its colours are set anew right before each burst.
        crumbs.Colours = [ramp.Light, ramp.Base];
        // The emitter is placed by PositionOf, measured from the board's middle with y up; flashes
        // use PointOf, measured from the top left with y down.
        crumbs.Burst(count, view.PositionOf(new(tile.column, tile.row)));
    }

    void ShowBeam(Vector2 at, bool isUpright, float delay = 0)
    {
        // The beam reaches from its cell to both edges. On a board 900 wide, a cell at 250 gives
        // 250 to one side and 650 to the other, before Drawn converts them.
        var (along, length) = isUpright ? (at.Y, Size.Y) : (at.X, Size.X);
        var reach = (Drawn(along), Drawn(length - along));
        flashes.Play(new(Beam, at, BlastSeconds) { Degrees = isUpright ? 90 : 0, Reach = reach, Delay = delay });
    }

    /// <summary>The beams arrive as the board removes what they cross.</summary>
    void ShowCross(Candy middle)
    {
        var (board, at) = (new Rect(Size), view.PointOf(middle.Tile));
        // Three level and three upright beams, less those off the board: with the middle in column
        // 0, side -1 lies half a cell outside and is left out.
        for (int side = -1; side <= 1; side++)
        {
            var (above, beside) = (at + new Vector2(0, side * view.Cell), at + new Vector2(side * view.Cell, 0));
            if (board.Contains(above))
                ShowBeam(above, isUpright: false, delay: .15f);
            if (board.Contains(beside))
                ShowBeam(beside, isUpright: true, delay: .15f);
        }
    }

    void ShowRays(Candy bomb, IReadOnlyList<Candy> called)
    {
        var at = view.PointOf(bomb.Tile);
        foreach (var (index, candy) in called.Index())
        {
            // From the bomb to the called candy; its angle turns the ray and its length sets how
            // far it reaches.
            var way = view.PointOf(candy.Tile) - at;
            flashes.Play(new(Ray, at, RaySeconds)
            {
                // With many sweets the rays close up, or the last would point at an empty cell.
                Delay = index * MathF.Min(RayGap, RaySeconds / called.Count),
                Degrees = way.Degrees(),
                Reach = (0, Drawn(way.Length())),
                Colour = CandyArt.RampOf(candy.m_Color).Light,
            });
        }
    }

    void ShowBooster(Candy candy, BoosterType booster)
    {
        var at = view.PointOf(candy.Tile);
        // Goes by name, so a booster needs a member of the same name in BoosterButtonType, or
        // Parse throws.
        var button = Enum.Parse<BoosterButtonType>($"{booster}");
        flashes.Play(new(Strike, at, RaySeconds) { Sprite = CandyArt.GetSprite(button) });
        // Delayed so that it follows the start of the strike.
        flashes.Play(new(booster == BoosterType.BOOSTER_BOMB ? Flower : Sparkle, at, BlastSeconds) { Delay = .22f });
    }

    /// <summary>
    /// Converts a length on the view to the flash layer's units, where a cell measures DrawnCell.
    /// Three cells become 3 * DrawnCell at whatever size the board is shown.
    /// </summary>
    float Drawn(float length) => length * FlashLayer.DrawnCell / view.Cell;
}
