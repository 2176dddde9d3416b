namespace Tavo.Kit;

public enum Suit { Club, Diamond, Heart, Spade }

public enum CardBack { Peacock, Purple, Red }

/// <summary>The one deck of all card games. Ranks run from 2 to 14: jack 11, queen 12, king 13, ace 14.</summary>
public static partial class CardArt
{
    public const int Jack = 11;
    public const int Queen = 12;
    public const int King = 13;
    public const int Ace = 14;
    public const float CornerRadius = 22;

    public static readonly Vector2 Size = new(240, 336);

    static readonly Rect Box = new(Size);
    static readonly Sprite[] backs = Sheet.Cards.All("back-peacock", "back-purple", "back-red");
    static readonly Sprite[] glyphs = Sheet.Cards.All("club", "diamond", "heart", "spade");
    static readonly Sprite[] emblems = Sheet.Cards.All("club-large", "diamond-large", "heart-large", "spade-large");

    public static Sprite Blank => Sheet.Cards["blank"];

    /// <summary>Goes under a card, in the same rectangle.</summary>
    public static Sprite Shadow { get; } =
        Sprite.Drawn(Size, painter => painter.Fill(Box.Moved(2, 9), CornerRadius, Palette.Shadow.WithAlpha(.28f)), bleed: 10);

    /// <summary>Goes over a card that can't be played.</summary>
    public static Sprite Veil { get; } = Sprite.Drawn(Size, painter => painter.Fill(Box, CornerRadius, Colour.Hex(0x0B2036, .42f)));

    /// <summary>Goes under a card that is hinted at or has won, in the same rectangle.</summary>
    public static Sprite Glow { get; } = Sprite.Drawn(Size, PaintGlow, bleed: 20);

    /// <summary>The dashed place where a card is awaited.</summary>
    public static Sprite Slot { get; } = Sprite.Drawn(Size, PaintSlot);

    /// <summary>The place of an empty pile, pressed into the felt.</summary>
    public static Sprite Hollow { get; } = Sprite.Drawn(Size, PaintHollow);

    /// <summary>The face for hands and tricks: an index that shows in a fan, and pips, court figure or large suit.</summary>
    public static Sprite Face(Suit suit, int rank) =>
        Sprite.Drawn(Checked(suit, rank), Size, static (painter, card) => PaintFace(painter, card.Suit, card.Rank, pips: true));

    /// <summary>As <see cref="Face"/>, with one large suit in place of the pips.</summary>
    public static Sprite SimpleFace(Suit suit, int rank) =>
        Sprite.Drawn(Checked(suit, rank), Size, static (painter, card) => PaintFace(painter, card.Suit, card.Rank, pips: false));

    /// <summary>The face for piles that cover each other downwards: rank and suit stand side by side at the top.</summary>
    public static Sprite PatienceFace(Suit suit, int rank) =>
        Sprite.Drawn(Checked(suit, rank), Size, static (painter, card) => PaintPatienceFace(painter, card.Suit, card.Rank));

    public static Sprite Joker(bool red) => Sprite.Drawn(red, Size, PaintJoker);

    public static Sprite Back(CardBack back = CardBack.Peacock) => backs[(int)back];

    /// <summary>The suit in white, to be tinted.</summary>
    public static Sprite Glyph(Suit suit) => glyphs[(int)suit];

    /// <summary>The suit in its flat colour.</summary>
    public static Sprite Pip(Suit suit) => Sprite.Drawn(suit, new Vector2(100), static (painter, suit) =>
        PaintPip(painter, suit, new Vector2(50), 100));

    /// <summary>The suit lit from above, for where it stands large.</summary>
    public static Sprite Emblem(Suit suit) => emblems[(int)suit];

    /// <summary>Jack, queen or king in the arched window.</summary>
    public static Sprite Court(Suit suit, int rank)
    {
        string figure = rank switch
        {
            Jack => "jack",
            Queen => "queen",
            King => "king",
            _ => throw new ArgumentOutOfRangeException(nameof(rank), rank, "Not a court card"),
        };
        return Sheet.Cards[$"{figure}-{suit.ToString().ToLowerInvariant()}"];
    }

    public static bool IsRed(Suit suit) => suit is Suit.Diamond or Suit.Heart;

    public static Colour ColourOf(Suit suit) => IsRed(suit) ? Palette.RedSuit : Palette.BlackSuit;

    static (Suit Suit, int Rank) Checked(Suit suit, int rank) =>
        rank is >= 2 and <= Ace ? (suit, rank) : throw new ArgumentOutOfRangeException(nameof(rank), rank, "Not a rank");

    static void PaintGlow(Painter painter)
    {
        painter.Fill(Box.Grown(19), CornerRadius + 19, Ramp.Gold.Light.WithAlpha(.35f));
        painter.Fill(Box.Grown(10), CornerRadius + 10, Ramp.Gold.Light);
    }

    static void PaintSlot(Painter painter)
    {
        painter.Fill(Box, CornerRadius, Colour.White.WithAlpha(.1f));
        painter.Stroke(Box.Grown(-4), CornerRadius, Colour.Hex(0xFFE36A), 7, dash: 19, gap: 25.9f);
    }

    static void PaintHollow(Painter painter)
    {
        painter.Fill(Box.Grown(-3), CornerRadius, Palette.Shadow.WithAlpha(.2f));
        painter.Stroke(Box.Grown(-4), CornerRadius, Colour.White.WithAlpha(.3f), 7);
    }
}
