/*
 * Draws one tile and turns clicks on it into a callback. SetTile gives it identity, size and icon,
 * and TileActivation then decides whether a tap reaches Tapped or is refused. The running shade
 * and slide tweens are kept in fields, so that a new one can stop its predecessor instead of
 * fighting it over the same value.
 */
using Tavo.Kit;

namespace TileMaster;

/// <summary>One tile: on the board, in the tray or in the editor.</summary>
sealed class Tile : Node
{
    const float UncoverSeconds = .15f, TiltDegrees = 10, LiftGrowth = .16f, PaletteSize = 76;

    public Action<Tile>? Tapped;

    Sprite? m_TileIcon;
    Badge? m_NumberText;
    Tween? shading, sliding;
    Vector2? destination;
    /// <summary>
    /// Runs from 0, clear, to 1, fully covered; values between occur only while the tween runs.
    /// </summary>
    float shade;
    bool isPointedAt;
    int _cnt;

    public int Id { get; private set; }

    public int TypeId { get; private set; }

    /// <summary>A tile of the editor's palette.</summary>
    public bool IsIcon { get; private set; }

    public bool IsActivated { get; private set; } = true;

    protected override Gestures TakenGestures => Gestures.Click;

    protected override PointerCursor Cursor => IsActivated ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <param name="size">Negative for a tile of the palette.</param>
    public void SetTile(int id, int typeId, float size)
    {
        (Id, TypeId, IsIcon) = (id, typeId, size < 0);
        // A negative size is only a marker for the palette and never becomes the real size, which
        // is then 76.
        Size = new(IsIcon ? PaletteSize : size);
        SetSprite(TileArt.IconOf(typeId));
    }

    public void SetSprite(Sprite? sprite) => m_TileIcon = sprite;

    public void TileActivation(bool activate)
    {
        IsActivated = activate;
        shading?.Kill();
        // Starts from the present shade, so a change halfway through does not jump. Outside the
        // scene it takes no time: TileHeap activates tiles before adding them, and they should not
        // fade in their first state.
        shading = this.TweenValue(shade, activate ? 0 : 1, IsActiveInScene ? UncoverSeconds : 0, share => shade = share);
    }

    public void SetCnt(int newCnt)
    {
        _cnt = newCnt;
        // The badge is made on the first count, so tiles that are never counted carry none.
        m_NumberText ??= Add(new Badge(radius: 14) { Place = Place.TopRight.Left(6).Down(6) });
        m_NumberText.Text = $"{_cnt}";
        // Green marks a count that divides into triples: 6 is green, 7 is red. Zero hides the
        // badge altogether.
        m_NumberText.Ramp = _cnt % TileTray.Triple == 0 ? Ramp.Green : Ramp.Red;
        m_NumberText.Active = _cnt != 0;
    }

    public void ChangeCnt(int delta) => SetCnt(_cnt + delta);

    public void OnTap()
    {
        if (IsActivated)
            Tapped?.Invoke(this);
        else
            this.Refuse();
    }

    public void SlideTo(Vector2 position, float seconds)
    {
        // The tray calls this for all its tiles whenever one arrives; restarting the tween would
        // slow those already under way. The destination stays set after arrival, so a repeated
        // call for the same place does nothing then either.
        if (destination == position)
            return;

        destination = position;
        sliding?.Kill();
        sliding = this.MoveTo(position, seconds).SetEase(Ease.InQuad);
    }

    /// <summary>Lifts, tilts and trails sparks, as it does on its way to the tray.</summary>
    public void ShowFlight(float seconds)
    {
        this.PunchScale(LiftGrowth, seconds * .75f);
        this.PunchRotation(-TiltDegrees, seconds, swings: 1);
        var sparks = Add(new ParticleEmitter(Pieces.Sparkle)
        {
            Size = Size,
            Rate = 45,
            Seconds = (.25f, .45f),
            Speed = (10, 60),
            ParticleSize = (16, 30),
            EndScale = .3f,
            Colours = [Colour.White, Ramp.Gold.Glow],
            LeavesBehind = true,
            DestroysWhenDone = true,
        });
        // Stops new sparks shortly before landing, at .34 s of a .4 s flight, while those already
        // out live on for up to .45 s.
        After(seconds * .85f, () => sparks.Rate = 0);
    }

    protected override void OnPointerClick(PointerEvent pointer) => OnTap();

    protected override void OnPointerEnter(PointerEvent pointer) => isPointedAt = true;

    protected override void OnPointerExit(PointerEvent pointer) => isPointedAt = false;

    protected override void Draw(Painter painter)
    {
        // A fully covered tile uses a face with the shade painted in, so the separate overlay
        // below is needed only during the change.
        painter.Draw(TileArt.Face(m_TileIcon, covered: shade >= 1), Area);
        if (isPointedAt && IsActivated)
            painter.Draw(TileArt.Rim, Area);
        if (shade is <= 0 or >= 1)
            return;

        painter.Fade(shade);
        painter.Draw(TileArt.Shade, Area);
    }
}
