/*
 * Shows one bead colour as a button and passes its choice on to the game. A click sets isSelected,
 * whose setter changes the look and tells GameManager, and only then hands the colour to
 * MyGameManager. The setter changes this button alone, so the one picked before has to be cleared
 * by its own isSelected.
 */
namespace BeadSort;

/// <summary>Picks the colour that the head takes. The picked one is larger and stands on a golden flower.</summary>
sealed class SelectionButton : Pressable
{
    const float SelectedScale = 1.3f, GrowSeconds = .18f;

    static readonly Sprite Frame = Sprite.Drawn(new Vector2(168), painter =>
    {
        painter.Glow(new(84), 84, Colour.Hex(0xFFE27A, .6f));
        painter.Fill(Shape.Flower(84, 88, 58, 12, .1f), Ramp.Gold.Shade, Ramp.Gold.Deep, 3);
        painter.Fill(Shape.Flower(84, 84, 57, 12, .1f), Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Light), Ramp.Gold.Deep, 2.4f);
    });

    public readonly BeadType beadType;

    readonly Node face;
    readonly Picture frame = new(Frame) { Active = false };

    public SelectionButton(BeadType type) : base(type.ToString())
    {
        (beadType, Size, PressScale) = (type, new(132), .92f);
        face = Add(new Node("Face") { Children = [frame, new Picture(Sprite.Drawn(type, new Vector2(116), PaintSwatch))] });
    }

    public bool isSelected
    {
        get;
        set
        {
            // Setting the same value again is not filtered out: a second true replays the growth
            // and tells GameManager once more.
            field = frame.Active = value;
            // Without this a quick change of choice would leave two tweens pulling at one scale.
            face.KillTweens();
            face.ScaleTo(value ? SelectedScale : 1, GrowSeconds).SetEase(Ease.OutBack);
            if (value)
                GameManager.instance.OnBeadSelectionChange(beadType);
        }
    }

    public void OnSelectionButtonClick()
    {
        isSelected = true;
        // The colour is stored first because the call after it takes no argument.
        MyGameManager.Instance!.SuckerBeadType = beadType;
        MyGameManager.Instance.SuckerHeadColorSelection();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.PopIn();
    }

    static void PaintSwatch(Painter painter, BeadType type)
    {
        var ramp = Utility.GetColorFromBeadType(type);
        // Moves the origin to the middle of the 116 wide sprite, so that what follows is measured
        // from there.
        using var centred = painter.At(58, 58);
        painter.Circle(0, 8, 45, Palette.Shadow.WithAlpha(.3f));
        painter.Circle(0, 1, 45, ramp.Deep);
        painter.Circle(0, 1, 42, ramp.Shade);
        painter.Ellipse(0, -3, 41, 38, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Mark(type, new(0, 1), 40, type == BeadType.white ? ramp.Shade : ramp.Deep);
        // White on white would vanish, so the white bead gets a slate mark. It lies 3 units above
        // the darker one, which shows below it as an edge.
        painter.Mark(type, new(0, -2), 40, type == BeadType.white ? Ramp.Slate.Shade : Colour.White);
        painter.Highlight(-30, -19, 11, 6, degrees: -42);
    }
}
