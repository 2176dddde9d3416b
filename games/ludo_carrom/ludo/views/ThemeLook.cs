using TavoUI;
using static Ludo.LudoTheme;

namespace Ludo;

enum ThemeStyle { Festival, Garden, Palace, Seaside, Midnight, Sweets }

/// <summary>What a theme changes: frame, squares, the shape of the yards and the background, but never the players' colours.</summary>
/// <param name="Squares">From top to bottom, like <paramref name="Sky"/>.</param>
sealed record ThemeLook(
    ThemeStyle Style, ThemeStatus FirstStatus, Ramp Frame, (int Top, int Foot) Squares, int Joints, (int Top, int Foot) Sky)
{
    public static readonly ThemeLook[] All =
    [
        new(ThemeStyle.Festival, ThemeStatus.SELECTED, Ramp.Wood, (0xFFF9EC, 0xFFF1D6), 0xE9D2A6, (0x157691, 0x082A4E)),
        new(ThemeStyle.Garden, ThemeStatus.UNLOCK, Ramp.Cream, (0xF6FFE4, 0xE4F7C4), 0x7DB85A, (0x2FA36B, 0x0A4F3B)),
        new(ThemeStyle.Palace, ThemeStatus.UNLOCK, Ramp.Gold, (0xFFF6FB, 0xF7E0F2), 0xA2569E, (0x9353BE, 0x38175C)),
        new(ThemeStyle.Seaside, ThemeStatus.VIDEOLOCK, Ramp.Teal, (0xFFF6DA, 0xFBE7B4), 0xDDB070, (0x4CC3FF, 0x1267D3)),
        new(ThemeStyle.Midnight, ThemeStatus.VIDEOLOCK, Ramp.Slate, (0x4A4590, 0x3A3478), 0x151136, (0x2F2A66, 0x0D0A2B)),
        new(ThemeStyle.Sweets, ThemeStatus.VIDEOLOCK, Ramp.Pink, (0xFFFFFF, 0xFFE6F1), 0xFF90C2, (0xB9773B, 0x4A2716)),
    ];

    public Brush SquareFace => Brush.Vertical(Colour.Hex(Squares.Top), Colour.Hex(Squares.Foot));

    public Sprite boardSprite => Sprite.Drawn(this, new Vector2(RaceTable.BoardSide), LudoBoardArt.PaintFramed, bleed: 36);

    public Sprite gamePlayBgSprite => Sprite.Drawn(this, new Vector2(720, 1280), ThemeScenery.PaintScreen);

    /// <summary>What lies behind the board, in the themes that have something there.</summary>
    public Sprite? boardBgSprite => Style == ThemeStyle.Palace ? ThemeScenery.Rangoli : null;

    public Sprite themeImage => Sprite.Drawn(this, new Vector2(260, 222), ThemeScenery.PaintPreview);
}
