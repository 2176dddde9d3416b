/*
 * Builds and layers what lies on the felt, and links the parts that need each other: the chips fly
 * between the person's avatar and the dealer, and both card pools discard to the same pack. Other
 * code reaches the parts through the public members, while shuffles and wins have their own small
 * effects here.
 */
using VELTO_KIT;
using static TAVO_BlackJack.BlackJackCardPool;

namespace TAVO_BlackJack;

/// <summary>All that lies on the felt: the dealer and his words, the cards of both seats, the used cards and the chips.</summary>
public sealed class BlackJackPlayerVisuals : Node
{
    const float ConfettiSeconds = 1, UsedCardsSeconds = .3f;

    public readonly DealerStand Dealer = new();
    public readonly TableChips Chips;
    public readonly TableSpeech Notification = new(Vector2.UnitX, 24, widest: 420) { Place = DealerStand.AtRight };

    readonly CardPack usedCards = new() { Place = Place.At(576, 150), Rotation = 12 };
    readonly Confetti confetti = new() { PlaysWhenShown = false };

    public BlackJackPlayerVisuals(SeatedTable table)
    {
        FillsParent = true;
        table.Builder.Place = Place.At(DealerStand.Deck);
        Chips = new TableChips(table.Avatars[0], Dealer);
        // The person's row closes up from the fifth card, as four need 354 of the 380. The
        // dealer's closes up from the third, which would need 256 of 250, and without a Fan it
        // lies straight.
        BlackJackCardPool persons = new(PersonsCardWidth) { CardSpacing = 118, WidestSpan = 380, Fan = 5, m_usedCardsTarget = usedCards };
        BlackJackCardPool dealers = new(DealersCardWidth) { CardSpacing = 128, WidestSpan = 250, m_usedCardsTarget = usedCards };
        playerVisuals = [new(persons) { Place = Place.At(800, 664) }, new(dealers) { Place = Place.At(800, 366) }];
        // The chips' Markers are listed after the cards, apart from the chips themselves, so that
        // they fly over them.
        Children = [Dealer, usedCards, Chips, playerVisuals[1], playerVisuals[0], Chips.Markers, Notification, confetti];
    }

    /// <summary>The person's, then the dealer's.</summary>
    public IReadOnlyList<BlackJackPlayerVisual> playerVisuals { get; }

    public void ShowHideNotificationObject(bool value) => Notification.Active = value;

    public void ShowShuffle()
    {
        usedCards.PunchRotation(14, UsedCardsSeconds);
        Dealer.Nod();
    }

    public void Celebrate()
    {
        confetti.Play();
        After(ConfettiSeconds, () => confetti.Stop());
    }
}
