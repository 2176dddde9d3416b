using Tavo.Kit;

namespace TavoUI;

/// <summary>What the boards and menus of the dice games are painted with.</summary>
public static class RaceArt
{
    /// <summary>A pawn that stands on a point.</summary>
    public static void Pawn(this Painter painter, Sprite pawn, float x, float foot, float height)
    {
        var size = Pieces.PawnSize * height / 100;
        painter.Draw(pawn, new Rect(x - size.X / 2, foot - height * 1.01f, size.X, size.Y));
    }

    /// <summary>One square of a board, with its lip and the joint round it.</summary>
    public static void Tile(this Painter painter, Vector2 middle, float side, Colour top, Colour bottom, Colour lip)
    {
        var box = Rect.Around(middle, new Vector2(side - 2.4f));
        painter.Fill(box, side * .13f, lip);
        painter.Fill(box with { Height = box.Height - 3.3f }, side * .13f, Brush.Vertical(top, bottom));
    }

    /// <summary>The cream flower that lies in a player's colour.</summary>
    public static void Doily(this Painter painter, Vector2 middle, float radius, Ramp under)
    {
        painter.Fill(Shape.Flower(middle.X, middle.Y + 4, radius + 2, 16, .07f), under.Shade.WithAlpha(.55f));
        painter.Fill(Shape.Flower(middle.X, middle.Y, radius, 16, .07f), Brush.Vertical(Ramp.Cream.Light, Ramp.Cream.Base));
    }

    public static void Tinted(this Painter painter, Sprite sprite, Vector2 middle, float size, Colour tint)
    {
        using var tinted = painter.Save();
        painter.Tint(tint);
        painter.Draw(sprite, middle, size);
    }

    /// <summary>A die that floats and rocks, for a menu.</summary>
    public static Picture FloatingDie(int face, float side, Place place, float degrees)
    {
        var die = new Picture(Pieces.Die(face)) { Size = new(side * 1.2f), Place = place, Rotation = degrees };
        die.RotateBy(9, 1.6f).Sway();
        return die;
    }
}
