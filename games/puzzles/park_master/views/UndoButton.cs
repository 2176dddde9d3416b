/*
 * Pairs the undo button with a flower whose fade loops from the start without end. Hint begins
 * inactive and is left for the owner to switch on, so showing the flash takes no new tween.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>Calls every car home. After a crash a gold flower flashes behind it.</summary>
sealed class UndoButton : Node
{
    static readonly Sprite Flower = Sprite.Drawn(new Vector2(240), painter =>
    {
        painter.Glow(new(120), 120, Colour.Hex(0xFFE27A, .95f));
        painter.Fill(Shape.Flower(120, 120, 72, 12, .1f), Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Base), Ramp.Gold.Deep, 4);
    });

    /// <summary>
    /// Hint comes first so that the button is drawn over it.
    /// </summary>
    public UndoButton() => Children = [Hint, Button];

    public Picture Hint { get; } = new(Flower, "Undo hint") { Active = false };

    public Button Button { get; } = new(Signs.Undo, Ramp.Blue, side: 88) { Name = "Undo" };

    protected override void OnStarted() => Hint.FadeTo(0, 1).SetEase(Ease.Flash).SetLoops(Tween.Forever);
}
