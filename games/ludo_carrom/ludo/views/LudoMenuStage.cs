/*
 * Builds the menu's upper part once and afterwards changes only the toy board's sprite, through
 * ShowBoard. Kinds and ThemeButton are exposed for the menu that holds the stage; the theme button
 * is active only for classic ludo. PaintToy paints the board flat through the Lying transform,
 * then sets upright pawns on it.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>The upper part of both menus: four pawns on a lying board, and the choice between classic and rush ludo.</summary>
sealed class LudoMenuStage : Node
{
    const float BoardSide = 372, Rim = 17, Thickness = 26, Squash = .56f;

    /// <summary>
    /// Applied from left to right: turn, flatten, then move. The corner (186, 186) turns to (0,
    /// 263), flattens to (0, 147) and lands at (300, 427). Flattening before the turn would give a
    /// slanted shape instead of a lying one.
    /// </summary>
    static readonly Matrix3x2 Lying =
        Matrix3x2.CreateRotation(MathF.PI / 4) * Matrix3x2.CreateScale(1, Squash) * Matrix3x2.CreateTranslation(300, 280);

    static readonly Sprite palette = Sprite.Load("games/ludo_carrom/ludo/art/palette.svg");

    readonly Picture toy = new() { Box = new(60, 280, 600, 500) };

    public LudoMenuStage(bool isRush)
    {
        var (title, titleSize) = isRush ? ("Rush Ludo", 96) : ("Ludo", 112);
        Kinds = new(new Choice("Classic", Signs.Dice), new Choice("Rush", Signs.Clock))
        {
            Place = Place.At(360, 856),
            Chosen = isRush ? 1 : 0,
            LeavesGame = true,
        };
        ThemeButton = new(palette, Ramp.Purple, 84) { Name = "Themes", Place = Place.At(646, 706), Active = !isRush };
        ThemeButton.Add(new Label("Themes", TextStyle.Outlined(20, Colour.Hex(0x06263F))) { Place = Place.Centre.Down(66) });
        Children =
        [
            new FlowerStand(Ramp.Red, 258) { Place = Place.At(360, 488) },
            new Glow(220, Colour.Hex(0xFFF3B8, .5f)) { Place = Place.At(360, 440) },
            toy,
            RaceArt.FloatingDie(6, 96, Place.At(482, 330), degrees: -22),
            new Picture(Pieces.Sparkle) { Size = new(42), Place = Place.At(226, 334) },
            new Lettering(title, Ramp.Red, titleSize) { Place = Place.At(360, 150), Arch = 10, DropsIn = true },
            ThemeButton,
            Kinds,
        ];
        ShowBoard(ThemeLook.All[0]);
    }

    public ChoiceRow Kinds { get; }

    public Button ThemeButton { get; }

    public void ShowBoard(ThemeLook look) => toy.Sprite = Sprite.Drawn(look, toy.Size, PaintToy);

    static void PaintToy(Painter painter, ThemeLook look)
    {
        painter.Stroke(Shape.Parse("M332 16Q344 -4 366 -10M336 44Q342 30 356 24").Moved(0, 14), Colour.White.WithAlpha(.8f), 6);
        // The outline is transformed here and not by the painter, so the shifts by depth below go
        // straight down the picture and give the board its thickness.
        var top = Shape.Rectangle(Rect.Around(default, new Vector2(BoardSide + 2 * Rim)), 24).Transformed(Lying);
        var frame = look.Frame;
        painter.Fill(top.Moved(0, Thickness + 16), Palette.Shadow.WithAlpha(.35f));
        // All strokes come before the fills, which cover their inner halves and leave a contour
        // only round the outside.
        for (float depth = Thickness; depth >= 0; depth -= 2)
            painter.Stroke(top.Moved(0, depth), frame.Deep, 8);
        for (float depth = Thickness; depth > 0; depth -= 2)
            painter.Fill(top.Moved(0, depth), frame.Shade);
        painter.Fill(top, Brush.Vertical(frame.Light, frame.Base));
        // The transform ends with this block; otherwise the pawns below would be turned and
        // flattened too.
        using (painter.Save())
        {
            painter.Transform(Lying);
            painter.Fill(Rect.Around(default, new Vector2(BoardSide + 8)), 9, frame.Deep);
            painter.Scale(BoardSide / RaceTable.BoardSide);
            LudoBoardArt.PaintSquares(painter, look);
        }

        // From back to front, so that nearer pawns overlap farther ones, and taller the nearer
        // they stand: yard 1 lies at the back corner, 0 and 2 at the sides, 3 in front.
        foreach (var (colour, height) in new[] { (1, 146), (0, 168), (2, 168), (3, 172) })
        {
            var foot = Vector2.Transform(LudoLayout.Yard(colour).Painted() * BoardSide / RaceTable.BoardSide, Lying);
            painter.Pawn(Pieces.Pawn((PlayerColour)colour), foot.X, foot.Y + 14, height);
        }
    }
}
