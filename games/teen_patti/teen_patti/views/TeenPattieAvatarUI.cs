using Tavo.Kit;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>A seat: its face in four sizes, the gift button, and under a bot's name whether it plays blind.</summary>
public sealed class TeenPattieAvatarUI : ChipSeat
{
    public const string Blind = "Blind", Seen = "Seen";

    const float GrowSeconds = .9f, ShrinkSeconds = .8f, BlindTextSeconds = 12;
    const float PackedScale = .75f, WinnerScale = 1.3f;

    public readonly Button m_GiftBtn;

    readonly int m_AvaterIndex;
    readonly float restScale, turnScale;

    public TeenPattieAvatarUI(int seat) : base(RadiusOf(seat), new TeenPattieAvatarLoader(RadiusOf(seat)))
    {
        m_AvaterIndex = seat;
        (restScale, turnScale) = seat == 0 ? (1.05f, 1.3f) : (.9f, 1.2f);
        Face.Scale = new(restScale);

        // The marigolds lie over the ring's glow.
        Ring.WinParticle = Ring.Add(new WinnerHalo(this));
        Ring.WinParticle.Index = Ring.Dealer!.Index;
        if (seat != 0)
            ScoreText.Style = TextStyle.Second(22, FontWeight.Bold);

        // The gift button is on the side of the table and the dealer's badge on the other.
        var inwards = FiveSeatTable.IsOnRight(seat) ? -1 : 1;
        m_GiftBtn = Add(new Button(Signs.Gift, Ramp.Purple, 50) { Name = $"Gift for {seat}", TouchMargin = 7, OnClick = OnTapGiftBtn });
        m_GiftBtn.Position = seat == 0 ? new(84, 50) : new(68 * inwards, 34);
        Loader.Dealer?.Position *= new Vector2(inwards, 1);
    }

    public TeenPattieAvatarLoader Ring => (TeenPattieAvatarLoader)Loader;

    /// <summary>For the seat whose turn it is.</summary>
    public void Grow() => ScaleFace(turnScale, GrowSeconds);

    /// <summary>A seat that has packed rests smaller.</summary>
    public void Rest() => ScaleFace(IsOut ? PackedScale : restScale, ShrinkSeconds);

    public void StandAsWinner() => ScaleFace(WinnerScale, 0);

    public void OnTapGiftBtn()
    {
        GiftManager.Instance?.SetAvatarIndex(m_AvaterIndex);
        GiftManager.Instance?.FadeInGiftPanel();
    }

    public int GetAvatarIndex() => m_AvaterIndex;

    public void SetEnableNameHolder(bool state) => AvatarName.Active = state;

    public void SetBlindText(string text)
    {
        if (ScoreText.Text != text)
            ScoreText.Pop(.25f);
        (ScoreText.Text, ScoreIcon) = (text, text == Blind ? Signs.Blind : Signs.Eye);
        SetScoreboxView(ProfileViewOptions.NONE);
    }

    public void DisableBlindText() => HideScorePanel();

    public IEnumerable<Wait> DisableBlindTextDelay() => Pauses.Before(DisableBlindText, BlindTextSeconds);

    public void SetDealerIcon() => Loader.Dealer?.PopIn();

    public void DisableDealerIcon() => Loader.Dealer?.Active = false;

    static float RadiusOf(int seat) => seat == 0 ? 60 : 58;
}
