/*
 * Draws one store tile and keeps its look in step with ContentState. Setting the state shows the
 * matching badge and picks the ramp, which colours both the caption and the slab that Draw paints.
 * A press runs OnClick, which passes the tile itself to OnContentClick, so one handler can serve
 * many tiles.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>One tile of the store.</summary>
public sealed class ZI_StoreContent : Pressable
{
    public const float Width = 214;

    static readonly Sprite LockBadge = Sprite.Centred(new(120, 54), Surfaces.SlabBleed, painter =>
    {
        painter.Slab(new Rect(-60, -27, 120, 54), Ramp.Purple, radius: 18, lip: 6);
        painter.Sign(Signs.Lock, new(-23, -4), 30, Ramp.Purple.Deep);
        painter.Sign(Signs.Video, new(21, -4), 34, Ramp.Purple.Deep);
    });

    static readonly Sprite Unknown = Sprite.Centred(new(132), bleed: 4, painter =>
    {
        painter.Fill(Shape.Flower(0, 0, 66, 12, .1f), Colour.Hex(0x2A6C88));
        painter.Text("?", 0, 0, new TextStyle(76, Night, FontWeight.ExtraBold) { Puff = .04f });
    });

    readonly Picture m_RewardBG = new(LockBadge) { Place = Place.Bottom.Up(103) };
    /// <summary>
    /// The window in Draw starts 12 below the top and ends 66 above the bottom, so its middle is
    /// (66 - 12) / 2 = 27 above the tile's, whatever the height. ContentVisual uses the same
    /// offset.
    /// </summary>
    readonly Picture m_CommingSoonBG = new(Unknown) { Place = Place.Centre.Up(27) };
    readonly ChosenMark m_SelectedBorder = new() { Place = Place.TopRight.Left(16).Down(16) };
    readonly Label m_CaptionText = new() { Size = new(Width - 24, 40), Place = Place.Bottom.Up(37) };
    Ramp ramp = Ramp.Slate;

    public ZI_StoreContent(float height)
    {
        (Size, PressScale) = (new(Width, height), .97f);
        // Back to front: the badges, caption and mark lie over the picture.
        Children = [ContentVisual, m_CommingSoonBG, m_RewardBG, m_CaptionText, m_SelectedBorder];
        (ContentState, Caption) = (StoreContentState.COMMING_SOON, "Default");
        Clicked += OnClick;
    }

    public event Action<ZI_StoreContent>? OnContentClick;

    public Picture ContentVisual { get; } = new() { Place = Place.Centre.Up(27) };

    public string Caption { get => m_CaptionText.Text; set => m_CaptionText.Text = value; }

    public StoreContentState ContentState
    {
        get;
        set
        {
            field = value;
            m_RewardBG.Active = value == StoreContentState.LOCKED;
            m_SelectedBorder.Active = value == StoreContentState.SELECTED;
            m_CommingSoonBG.Active = value == StoreContentState.COMMING_SOON;
            // Reads the flags set just above, so it has to follow them. Every state but selected
            // and coming soon gets blue, locked included.
            ramp = m_SelectedBorder.Active ? Ramp.Gold : m_CommingSoonBG.Active ? Ramp.Slate : Ramp.Blue;
            m_CaptionText.Style = TextStyle.Outlined(25, ramp);
        }
    }

    static Colour Night => Colour.Hex(0x0C4265);

    /// <summary>
    /// Hides the inherited member of the same name, so a call through the base type does not reach
    /// this method.
    /// </summary>
    public new void OnClick() => Log.Contain(OnContentClick, this);

    /// <summary>
    /// The lambda is static and cannot see the tile, so the box and ramp are handed to it.
    /// </summary>
    protected override void Draw(Painter painter) => painter.Kept(Area, ramp, Surfaces.SlabBleed, static (painter, box, ramp) =>
    {
        // A tile 316 high gets a window of 190 by 238, and the 66 below it hold the caption.
        var window = new Rect(12, 12, box.Width - 24, box.Height - 78);
        painter.Slab(box, ramp, radius: 26, lip: 10);
        painter.Fill(window.Grown(3), 19, ramp.Deep);
        painter.Clip(window, 16);
        painter.Fill(window, Night);
        // Only the coming-soon state uses slate, so those tiles stay unlit.
        if (ramp != Ramp.Slate)
            painter.Glow(window.Centre, 130, Palette.NightGlow.WithAlpha(.6f));
    });
}
