/*
 * Supplies the posters that AdManager hands to the house ads when it starts. Each poster names a
 * method that arranges its toys, so every call builds new nodes. The methods give widths and
 * offsets from the centre, and Toy turns these into pictures.
 */
using Tavo.Kit;

namespace TavoKit.AdsSystem;

/// <summary>What the house ads show: the app's own games, with their toys.</summary>
public static class HousePosters
{
    public static IReadOnlyList<HousePoster> All { get; } =
    [
        new("Card tables", "A seat is always free for you", Ramp.Green, Cards),
        new("Board games", "Play the computer or a friend", Ramp.Purple, Pawns),
        new("Puzzles", "Pop, match and unwind", Ramp.Blue, Bubbles),
    ];

    /// <summary>
    /// The four cards form a mirrored fan: the tilt runs from 21 to -21 degrees, and the outer
    /// cards sit 27 units lower than the inner ones.
    /// </summary>
    static Node[] Cards() =>
    [
        Toy(CardArt.Face(Suit.Spade, CardArt.King), width: 200, x: -140, y: 15, degrees: 21),
        Toy(CardArt.Face(Suit.Heart, CardArt.Queen), width: 200, x: -48, y: 42, degrees: 7),
        Toy(CardArt.Face(Suit.Club, CardArt.Jack), width: 200, x: 48, y: 42, degrees: -7),
        Toy(CardArt.Face(Suit.Diamond, CardArt.Ace), width: 200, x: 140, y: 15, degrees: -21),
        Toy(Pieces.Chip(Ramp.Blue), width: 108, x: -52, y: -168, degrees: 10),
        Toy(Pieces.Chip(Ramp.Red), width: 124, x: 36, y: -178),
    ];

    static Node[] Pawns() =>
    [
        Toy(Pieces.Pawn(PlayerColour.Green), width: 150, x: -70, y: 115),
        Toy(Pieces.Pawn(PlayerColour.Blue), width: 150, x: 75, y: 115),
        Toy(Pieces.Pawn(PlayerColour.Red), width: 185, x: -155, y: -25),
        Toy(Pieces.Pawn(PlayerColour.Yellow), width: 185, x: 155, y: -25),
        Toy(Pieces.Die(6), width: 190, x: 0, y: -135, degrees: 14),
    ];

    static Node[] Bubbles() =>
    [
        .. new[] { Ramp.Red, Ramp.Green, Ramp.Purple, Ramp.Orange, Ramp.Pink, Ramp.Teal }.Select((ramp, index) =>
        {
            // SinCos returns the sine first, hence y before x. Six steps of 60 degrees make a ring
            // of radius 160: index 0 lies at (160, 0), index 1 at about (80, 139).
            var (y, x) = MathF.SinCos(index * MathF.Tau / 6);
            return Toy(Pieces.Ball(ramp), width: 140, x * 160, y * 160);
        }),
        Toy(Pieces.Star, width: 190, x: 0, y: 4, degrees: -8),
    ];

    /// <summary>
    /// The height follows the width, so a sprite of 100 by 150 at width 200 becomes 200 by 300.
    /// </summary>
    static Picture Toy(Sprite sprite, float width, float x, float y, float degrees = 0) =>
        new(sprite) { Size = sprite.Size * (width / sprite.Size.X), Place = Place.Centre.Right(x).Up(y), Rotation = degrees };
}
