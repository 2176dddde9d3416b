using VELTO_KIT;

namespace ZandolMatch3;

/// <summary>Ties a card to its face on the screen.</summary>
public sealed class ZI_CardData(ZI_Card card) : Component
{
    const float RevealSeconds = .3f;

    /// <summary>Its slot in a hand, or -1.</summary>
    public int indexInPlayerCardHolder = -1;

    Vector2 dragOffset;

    public ZI_Card Card => card;

    public CardType CardType => card.CardType;

    public int CM3CardValue => card.CM3CardValue;

    public int ICardValue => card.Value;

    public ZI_CardVisualExtended CardVisual => (ZI_CardVisualExtended)Node;

    /// <summary>A new face, face up, with the back that this match is played with.</summary>
    public static ZI_CardData Build(ZI_Card card, Node? parent = null)
    {
        var data = CardBuilder.instance!.BuildCard(card, parent).AddComponent(new ZI_CardData(card));
        data.CardVisual.SetCardStyle(CardStyle.SIMPLE);
        if (!ZI_GameManager.TavoMode && ZI_Store.instance is { } store)
            data.CardVisual.UpdateBackImage(store.SelectedCardSkin, store.SelectedCardSkinValue == 0);
        return data;
    }

    public bool IsCardRevealed() => !CardVisual.flipped;

    public void RevealCard(Action? _finishCallback, bool _noAnimation = false)
    {
        if (IsCardRevealed())
            _finishCallback?.Invoke();
        else
            CardVisual.Flip(_noAnimation ? 0 : RevealSeconds, _finishCallback);
    }

    /// <summary>The card is held where it was pressed, and never beside itself.</summary>
    public void CalculateDragOffset()
    {
        var reach = Node.Size / 2 / Screen.UnitsPerWorld;
        dragOffset = Vector2.Clamp(CardVisual.PressPoint - Node.WorldPosition, -reach, reach);
    }

    public void UpdateCardDragPos() => Node.WorldPosition = Pointer.WorldPosition - dragOffset;
}
