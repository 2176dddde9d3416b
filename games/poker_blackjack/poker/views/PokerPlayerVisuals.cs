using Tavo.Kit;
using VELTO_KIT;

namespace PokerCardGame;

/// <summary>The emerald table with all that lies on it: pack, pot, board, the person's meter and the table's words.</summary>
public sealed class PokerPlayerVisuals : FiveSeatTable
{
    const float EmoteSeconds = 3, ConfettiSeconds = 2.5f;

    // From the upper left. A seat's bets set out from its spot.
    static readonly Vector2 deck = new(590, 138);
    static readonly Vector2[] coinSpots = [new(300, 690), new(1250, 500), new(1234, 322), new(366, 322), new(350, 500)];

    public readonly PotHeap Pot = new() { Place = Place.At(800, 130), Scale = new(.84f) };
    public readonly PokerCardPool m_MidPool = PokerCardPool.ForBoard();
    public readonly NotificationBar m_NotificationBar = new() { Place = Place.At(800, 482) };

    readonly Confetti confetti = new() { PlaysWhenShown = false };

    public PokerPlayerVisuals(IReadOnlyList<PokerCardPool> pools)
        : base(Felt.Emerald, TableSelector.Pick(), pools, deck, seat => new PokerPlayerVisual(seat))
    {
        var meter = new StrengthMeter(HandEvaluator.MeterPieces) { Place = Place.At(492, 642), Active = false };
        Furniture = [new CardPack { Place = Place.At(deck) }, meter, m_MidPool, m_NotificationBar];
        Add(Pot).Index = Bets[0].Index;
        Add(confetti);

        playerVisuals = [.. Avatars.Cast<PokerPlayerVisual>()];
        playerVisuals[0].HandStrengthMeter = meter;
        foreach (var (seat, visual) in playerVisuals.Index())
        {
            (visual.m_Cardpool, visual.CoinMarker, visual.emotes) = (pools[seat], Bets[seat], Bubbles[seat]);
            visual.CoinSpot = Add(new Node("CoinSpot") { Place = Place.At(coinSpots[seat]) });
            visual.emotes.RestSeconds = EmoteSeconds;
        }

        // The upper seats show their cards above the board's corners.
        pools[2].Seat(pools[2].Place, pools[2].Rotation, Place.At(1218, 180), ShownCardWidth);
        pools[3].Seat(pools[3].Place, pools[3].Rotation, Place.At(382, 180), ShownCardWidth);
    }

    /// <summary>In seat order.</summary>
    public IReadOnlyList<PokerPlayerVisual> playerVisuals { get; }

    public void Celebrate()
    {
        confetti.Play();
        After(ConfettiSeconds, () => confetti.Stop());
    }
}
