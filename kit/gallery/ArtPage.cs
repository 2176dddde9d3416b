/*
 * Lays out a page of pictures on four captioned shelves: cards, portraits, moving emotions and
 * game pieces. Build asks a small method for the sprites of each shelf, turns each sprite into a
 * node and hands the nodes to Shelf, which sets them in a row.
 */
namespace Tavo.Kit.Gallery;

static class ArtPage
{
    public static Node Build() => new("Art")
    {
        FillsParent = true,
        Children =
        [
            Shelf("Cards", new(24, 108, 1552, 320), Cards().Select(card => Sized(card, 224))),
            Shelf("Portraits", new(24, 448, 940, 204), Faces().Select(face => new Portrait(face, 110))),
            Shelf("Emotions", new(988, 448, 588, 204), Moods().Select(Moving)),
            Shelf("Pieces", new(24, 672, 1552, 204), Toys().Select(toy => Sized(toy, 88))),
        ],
    };

    static Sprite[] Cards() =>
    [
        CardArt.Face(Suit.Spade, CardArt.Ace),
        CardArt.Face(Suit.Heart, 7),
        CardArt.Face(Suit.Club, CardArt.Jack),
        CardArt.Face(Suit.Diamond, CardArt.Queen),
        CardArt.Face(Suit.Heart, CardArt.King),
        CardArt.PatienceFace(Suit.Club, 10),
        CardArt.Joker(red: true),
        CardArt.Back(),
    ];

    /// <summary>
    /// Take gives fewer faces when a list is short, but the robot is fetched by index and needs a
    /// list that is not empty.
    /// </summary>
    static Sprite[] Faces() => [.. Portraits.Women.Take(3), .. Portraits.Men.Take(3), Portraits.Robots[0]];

    static IReadOnlyList<Sprite>[] Moods() => [Emotions.Laugh, Emotions.Angry, Emotions.Cry, Emotions.Wink];

    /// <summary>
    /// The pawns come from the enum, so a new player colour widens this shelf by one without a
    /// change here.
    /// </summary>
    static Sprite[] Toys() =>
    [
        .. Enum.GetValues<PlayerColour>().Select(player => Pieces.Pawn(player)),
        Pieces.Disc(Ramp.Cream),
        Pieces.Disc(Ramp.Ink),
        Pieces.Ball(Ramp.Blue),
        Pieces.Ball(Ramp.Pink),
        Pieces.Die(5),
        Pieces.Die(3, Ramp.Red),
        Pieces.Chip(1),
        Signs.Coin,
        Pieces.Star,
        Pieces.Trophy,
    ];

    /// <summary>
    /// The row sits 24 below the centre, which leaves room for the caption at the top.
    /// </summary>
    static Section Shelf(string caption, Rect box, IEnumerable<Node> things) => new(caption)
    {
        Box = box,
        Children = [new Row { Gap = 18, Place = Place.Centre.Down(24), Children = [.. things] }],
    };

    /// <summary>
    /// Scales by height and keeps the proportions: a sprite of 100 by 200 at height 224 becomes 112
    /// by 224.
    /// </summary>
    static Node Sized(Sprite sprite, float height) => new Picture(sprite) { Size = sprite.Size * height / sprite.Size.Y };

    static Node Moving(IReadOnlyList<Sprite> frames) => new SpriteAnimation(frames, Emotions.FramesPerSecond) { Size = new(116) };
}
