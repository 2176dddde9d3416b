using VELTO_KIT;

namespace PokerCardGame;

/// <summary>A seat's face and plate, and the other things on the table that are its own.</summary>
public sealed class PokerPlayerVisual : ChipSeat
{
    const float HighlightSeconds = .5f;

    public readonly WinnerHalo m_WinEffect;

    public PokerCardPool m_Cardpool = null!;
    public ChatVisual emotes = null!;

    /// <summary>Flies between <see cref="CoinSpot"/> and the pot.</summary>
    public BetMark CoinMarker = null!;
    public Node CoinSpot = null!;

    /// <summary>Only the person has one.</summary>
    public StrengthMeter? HandStrengthMeter;

    public PokerPlayerVisual(int seat) : base(seat == 0 ? 64 : 56)
    {
        m_WinEffect = new WinnerHalo(this);
        Loader.Dealer!.Position = new Vector2(FiveSeatTable.IsOnRight(seat) ? -.48f : .48f, .32f) * AvatarImage.Size;
    }

    public void ShowChips(int chips, bool pops = false)
    {
        ScoreText.Text = Numbers.Grouped(chips);
        if (pops)
            ScoreText.Pop(.3f);
    }

    public void ShowDealerButton(bool isShown) => Loader.ShowDealer(isShown);

    public void AvatarHighlight(float scale) => ScaleFace(scale, HighlightSeconds);
}
