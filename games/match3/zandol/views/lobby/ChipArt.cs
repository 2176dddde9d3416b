/*
 * Draws the chips of the game: a mixed heap for the pot and a single stack for a player's stake.
 * Both go through Stack, which turns a colour and a count into a pile.
 */
using Tavo.Kit;

namespace ZandolMatch3;

static class ChipArt
{
    /// <summary>A heap of six stacks.</summary>
    public static readonly Sprite Pot = Sprite.Centred(new(290, 230), bleed: 16, painter =>
    {
        const float Width = 112;
        painter.Translate(0, 34);
        Stack(painter, -53, -17, Width, Ramp.Blue, 5);
        Stack(painter, 53, -17, Width, Ramp.Green, 4);
        Stack(painter, 0, -31, Width, Ramp.Gold, 8);
        // The last three stacks stand lower on the picture and are painted last, so they overlap
        // those behind.
        Stack(painter, -76, 20, Width, Ramp.Red, 2);
        Stack(painter, 76, 20, Width, Ramp.Purple, 2);
        Stack(painter, 0, 32, Width, Ramp.Red, 3);
    });

    /// <summary>What one player puts in.</summary>
    public static Sprite Stake(Ramp ramp) =>
        Sprite.Drawn(ramp, new Vector2(112, 130), static (painter, ramp) => Stack(painter, 56, 90, 96, ramp, 6), bleed: 8);

    /// <summary>
    /// The painter takes one colour per chip, so the length of the list sets the height.
    /// </summary>
    public static void Stack(Painter painter, float x, float y, float width, Ramp ramp, int chips) =>
        painter.ChipStack(new(x, y), width, [.. Enumerable.Repeat(ramp, chips)]);
}
