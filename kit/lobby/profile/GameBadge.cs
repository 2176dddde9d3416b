/*
 * Draws a game's icon on a slab in that game's colours, sized in proportion to the box; without a
 * game it draws nothing.
 */
using Game = TavoKit.GameManagementSystem.Game;

namespace NewProfileMenu;

/// <summary>A game's lobby button in small.</summary>
sealed class GameBadge : Node
{
    public Game? Game { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Game == null)
            return;

        // The game is passed as an argument because a static lambda can't capture the property.
        painter.Kept(Area, Game, Surfaces.SlabBleed, static (painter, box, game) =>
        {
            var middle = new Vector2(box.Width / 2, box.Height * .45f);
            painter.Slab(box, game.Ramp, box.Width * .26f, lip: 6);
            painter.Circle(middle, box.Width * .44f, Brush.Glow(game.Ramp.Glow.WithAlpha(.7f)));
            if (game.Icon is { } icon)
                painter.Draw(icon, middle, box.Width * .8f);
        });
    }
}
