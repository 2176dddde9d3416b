/*
 * Gathers the kit's shared pictures into named groups, each with the one box size its pictures are
 * shown in. All builds the list anew on each call: it sets up plain lists of suits, players,
 * faces, ramps and felts, then maps them through the kit's drawing methods. SpritesOf reads what a
 * type exposes as properties and GameArt searches the asset paths, so new art of those two kinds
 * turns up by itself, while anything made by a method with arguments has to be listed by hand.
 */
namespace Tavo.Kit;

/// <summary>Pictures that belong together, and the box that one of them has in play.</summary>
sealed record ArtFamily(string Name, Vector2 Size, IReadOnlyList<Sprite> Sprites)
{
    public static IReadOnlyList<ArtFamily> All()
    {
        var suits = Enum.GetValues<Suit>();
        // Small portraits and dice pick from this list with % 4, so it needs at least four
        // colours. Die face 4 takes players[0] and face 5 takes players[1].
        var players = Enum.GetValues<PlayerColour>();
        // Range takes a start and a count, so ranks run from 2 to 14. The cards go suit by suit,
        // thirteen each, and the patience family relies on that: deck[26..] begins at the third
        // suit.
        var deck = suits.SelectMany(suit => Enumerable.Range(2, 13).Select(rank => (Suit: suit, Rank: rank))).ToList();
        Sprite[] faces = [.. Portraits.People, .. Portraits.Robots, Portraits.Default, Portraits.Searching];
        Ramp[] ramps = [Ramp.Cream, Ramp.Ink, Ramp.Red, Ramp.Blue, Ramp.Green, Ramp.Gold, Ramp.Pink, Ramp.Purple];
        Felt[] felts = [Felt.Emerald, Felt.Ruby, Felt.Royal, Felt.Plum];
        // These are positions in ChipValues, counted from 0, not the values of the chips.
        var chips = Enumerable.Range(0, Pieces.ChipValues.Count);

        return
        [
            new("Cards", CardArt.Size * .45f, [.. deck.Select(card => CardArt.Face(card.Suit, card.Rank))]),
            new("Jokers, backs and places", CardArt.Size * .625f,
            [
                CardArt.Joker(red: true), CardArt.Joker(red: false), .. Enum.GetValues<CardBack>().Select(CardArt.Back),
                CardArt.SimpleFace(Suit.Heart, 7), CardArt.Veil, CardArt.Slot, CardArt.Hollow,
            ]),
            new("Patience cards", CardArt.Size * .37f, [.. deck[26..].Select(card => CardArt.PatienceFace(card.Suit, card.Rank))]),
            new("Portraits", new(120), [.. faces.Select(face => Portrait.Framed(face, 120, Ramp.Gold))]),
            new("Small portraits", new(60),
                [.. faces.Select((face, index) => Portrait.Framed(face, 60, Pieces.RampOf(players[index % 4])))]),
            new("Emotions", new(82),
            [
                .. Emotions.Laugh, .. Emotions.Angry, .. Emotions.Cry, .. Emotions.Wink,
                Emotions.Happy, Emotions.Neutral, Emotions.Sad,
            ]),
            new("Gifts", new(96), [.. Gifts.All.SelectMany(gift => new[] { gift.Flying, gift.Arrived })]),
            new("Signs", new(44),
                [.. SpritesOf(typeof(Signs)), Signs.Medal(1), Signs.Medal(2), Signs.Medal(3), .. suits.Select(CardArt.Glyph)]),
            new("Pieces", new(82),
            [
                .. players.Select(Pieces.Pawn), .. players.Select(Pieces.Disc), .. players.Select(Pieces.Ball),
                .. players.Select(Pieces.Mark), .. ramps.Select(ramp => Pieces.Disc(ramp)), .. ramps.Select(ramp => Pieces.Ball(ramp)),
                .. chips.Select(Pieces.Chip), .. chips.Select(Pieces.LyingChip), .. SpritesOf(typeof(Pieces)),
                BeadMarks.Shadow, BeadMarks.MayMove, BeadMarks.Target,
            ]),
            new("Dice", new(70),
            [
                .. Enumerable.Range(1, 6).Select(face => Pieces.Die(face, Pieces.RampOf(players[face % 4]))), .. Pieces.DieRoll(),
            ]),
            new("Flags", new(78, 54), [.. SpritesOf(typeof(Flags))]),
            new("Grounds", new(360, 203),
            [
                .. felts.Select(felt => Grounds.Table(felt)),
                Grounds.Tray(Felt.Royal, new(680, 480)), Grounds.Board(new(636, 440)), Portraits.Dealer, Grounds.Rangoli,
                Sprite.Drawn(new Vector2(360, 203), PaintLyingBoard),
            ]),
            new("Game icons", new(140), GameArt("icon.svg")),
            new("Featured games", new(360, 256), GameArt("featured.svg")),
        ];
    }

    /// <summary>
    /// The square runs from -110 to 110 both ways, which matches the half of 110, so the two must
    /// change together.
    /// </summary>
    static void PaintLyingBoard(Painter painter) => new LyingBoard(new(180, 84), Degrees: 45, Squash: .5f)
        .Paint(painter, half: 110, radius: 24, top => top.Fill(new Rect(-110, -110, 220, 220), 24, Ramp.Wood.Light));

    /// <summary>
    /// Fields and methods are not seen, only public properties. GetValue(null) can read a static
    /// property but throws on an instance one, so a holder must keep its properties static. OfType
    /// then drops nulls and values of other types.
    /// </summary>
    static IEnumerable<Sprite> SpritesOf(Type holder) =>
        holder.GetProperties().Select(property => property.GetValue(null)).OfType<Sprite>();

    /// <summary>
    /// The slash before the name makes it match whole: a path ending in /art/icon.svg counts, one
    /// ending in /art/big-icon.svg does not. Without a match the family is empty.
    /// </summary>
    static Sprite[] GameArt(string file) =>
        [.. Assets.List("games/").Where(path => path.EndsWith($"/art/{file}")).Select(Sprite.Load)];
}
