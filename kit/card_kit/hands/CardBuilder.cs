using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Makes the faces of a scene in the styles that the player has chosen. It stands where the deck lies.</summary>
public sealed class CardBuilder : SingletonNode<CardBuilder>
{
    public const string CARD_FRONT_STYLE_INDEX = "CardFrontStyleIndex";
    public const string CARD_BACK_STYLE_INDEX = "CardBackStyleIndex";

    /// <summary>One for each front style.</summary>
    public Func<CardVisual>[] m_CardTemplates = [() => new CardVisual()];

    /// <summary>One for each back style.</summary>
    public Sprite[] m_CardBackImages = [.. Enum.GetValues<CardBack>().Select(CardArt.Back)];

    Func<CardVisual> cardTemplate = null!;

    public static CardBuilder? instance => Instance;

    /// <summary>The back of the cards built from now on; those on the table have <see cref="CardVisual.BackImage"/>.</summary>
    public Sprite BackImage { get; set; } = null!;

    /// <summary>Paints the pack ahead at this width, so that no face is painted in the moment that it is turned up.</summary>
    public static void WarmFaces(float width, CardStyle style = CardStyle.DETAILED)
    {
        Func<Suit, int, Sprite> face = style == CardStyle.SIMPLE ? CardArt.SimpleFace : CardArt.Face;
        var faces = Enum.GetValues<Suit>().SelectMany(suit => Enumerable.Range(2, 13), face);
        Sprite.Warm([.. faces, CardArt.Back(CardBack.Peacock), CardArt.Shadow, CardArt.Veil], CardArt.Size * width / CardArt.Size.X);
    }

    /// <summary>A new face, face up, under <paramref name="parent"/> or else under the builder.</summary>
    public CardVisual BuildCard(ICard card, Node? parent = null)
    {
        if (!CardValue.IsValid(card.Value))
            throw new ArgumentOutOfRangeException(nameof(card), card.Value, "No card has this value");

        var face = cardTemplate();
        face.Init(card.Value, card.CardType, BackImage);
        return (parent ?? this).Add(face);
    }

    protected override void OnCreated()
    {
        cardTemplate = Chosen(m_CardTemplates, CARD_FRONT_STYLE_INDEX);
        BackImage = Chosen(m_CardBackImages, CARD_BACK_STYLE_INDEX);
    }

    static T Chosen<T>(T[] styles, string key) => styles.ElementAtOrDefault(Preferences.GetInt(key)) ?? styles[0];
}
