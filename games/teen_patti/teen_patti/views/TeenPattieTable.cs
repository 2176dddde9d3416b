/*
 * Builds the table's fixed pieces and the chip movers, and offers a few switches for whoever runs
 * the game. Chips pass between the movers and the one Pot: a seat's mover throws its stake into
 * it, and a winner's mover sweeps from it. The movers borrow their chips from the BidCoinManager
 * that the constructor hangs on the Pot, so it has to be there before the first bet. The buttons
 * get no action here.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>The ruby table with all that lies on it: dealer, pot, meter, and the buttons for a look and a tip.</summary>
public sealed class TeenPattieTable : FiveSeatTable
{
    const float WinningsSeconds = 2;
    const int MeterBars = 8;

    public readonly DealerStand Dealer = new();
    public readonly PotHeap Pot = new() { Place = Place.At(800, 408) };
    public readonly StrengthMeter Meter = new(MeterBars) { Place = Place.At(460, 652), Active = false };
    public readonly TableSpeech DealerTitle = new(-Vector2.UnitY) { Place = DealerStand.Below };
    public readonly TableSpeech DealerThanks = new(-Vector2.UnitX, 22, widest: 230) { Place = DealerStand.AtLeft };
    public readonly Button InfoButton = TableCorners.BesideSettings("Info", Signs.Info);

    public readonly Button TipButton = new("Tip", Ramp.Purple, Signs.Token)
    {
        Box = new(964, 170, 124, 64),
        TextSize = 25,
        Interactable = false,
    };

    public readonly Button SeeCardsButton = new("See cards", Ramp.Purple, Signs.Eye)
    {
        Box = new(690, 676, 220, 68),
        TextSize = 26,
        Active = false,
    };

    /// <summary>
    /// It stays still when the table appears; only Celebrate starts it.
    /// </summary>
    readonly Confetti confetti = new() { PlaysWhenShown = false };

    public TeenPattieTable(IReadOnlyList<TeenPattieCardPool> pools)
        : base(Felt.Ruby, Weave, pools, DealerStand.Deck, seat => new TeenPattieAvatarUI(seat))
    {
        Pools = pools;
        Furniture = [Dealer, TipButton, Meter, Pot];
        // Each mover stands where its seat stands, because a thrown chip starts from the mover.
        // The winners' movers below need no place of their own: a sweep is told which node to go
        // to.
        SeatMovers = [.. Seats.Select(seat => Add(new TeenPattieCardAnimate(Pot) { Place = seat.Place }))];
        WinnerMovers = [Add(new TeenPattieCardAnimate(Pot)), Add(new TeenPattieCardAnimate(Pot))];
        // StartLoad takes its chips from BidCoinManager.Instance without a null check, so a throw
        // would fail if this component were left out.
        Pot.AddComponent(new BidCoinManager(Pot.Pool));
        Children = [SeeCardsButton, DealerTitle, DealerThanks, InfoButton, confetti];
    }

    public IReadOnlyList<TeenPattieCardPool> Pools { get; }

    /// <summary>One for each seat's bets.</summary>
    public IReadOnlyList<TeenPattieCardAnimate> SeatMovers { get; }

    /// <summary>For the sweeps to the first and the second winner.</summary>
    public IReadOnlyList<TeenPattieCardAnimate> WinnerMovers { get; }

    public void ShowSeeCardsButton(bool isShown)
    {
        if (isShown)
            SeeCardsButton.PopIn();
        else
            SeeCardsButton.Active = false;
    }

    /// <summary>
    /// The amount is shown by the seat's bet for WinningsSeconds. Only seat 0, the person's, also
    /// gets the pop and the coin sound.
    /// </summary>
    public void ShowWinnings(int seat, int amount)
    {
        Bets[seat].Show("+" + Numbers.Grouped(amount), WinningsSeconds);
        if (seat != 0)
            return;

        Avatars[seat].ScoreText.Pop(.3f);
        Sounds.Coin.Play();
    }

    public void Celebrate(bool isOn)
    {
        if (isOn)
            confetti.Play();
        else
            confetti.Stop();
    }

    /// <summary>
    /// Static because it is handed to the base constructor, where no instance method may be used
    /// yet. The ring and the pattern share a centre two units from the Pot's place, so moving one
    /// means moving the other.
    /// </summary>
    static void Weave(Painter painter)
    {
        var middle = new Vector2(800, 410);
        painter.Ring(middle, 286, Colour.White.WithAlpha(.12f), 3);
        painter.Fade(.07f);
        painter.Draw(Grounds.Rangoli, middle, 524);
    }
}
