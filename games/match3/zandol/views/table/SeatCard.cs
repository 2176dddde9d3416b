/*
 * Shows one seat with its portrait, name, score and a ring that runs during its turn. RunTimer
 * reveals the ring and hands its tween to the caller, who can follow its end; StopTimer stops and
 * hides it. The text styles follow the plate's Gold flag, which is compared late in the frame with
 * the value last styled.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>A seat's plate: portrait in the turn's ring, name and score.</summary>
public sealed class SeatCard : Plate
{
    const float TextLeft = 98, ColourSeconds = 30;

    static readonly Colour m_loadingStartColor = TurnRing.Plenty;

    // The colour runs for twice the length of a turn, so its end lies as far beyond red as red lies from green.
    static readonly Colour m_loadingEndColor = Colour.Lerp(TurnRing.Plenty, TurnRing.Little, 2);

    readonly Portrait m_ProfilePic;
    readonly TurnRing m_LoadingPic;
    readonly Label m_NameText = new() { Align = TextAlign.Left };
    readonly Label m_ScoreText = new("Score: 0") { Align = TextAlign.Left };
    /// <summary>
    /// Null until the first late frame, so that frame styles both labels whichever value Gold has.
    /// </summary>
    bool? styledGold;

    public SeatCard(Rect box, Ramp ring)
    {
        (Box, Pulses) = (box, false);
        float middle = box.Height / 2 - 2, room = box.Width - TextLeft - 10;
        m_LoadingPic = new TurnRing(35, 7) { Place = Place.At(49, middle), Active = false };
        m_ProfilePic = new Portrait(null, 64) { Place = Place.At(49, middle), Ring = ring };
        m_NameText.Box = new(TextLeft, middle - 33, room, 36);
        m_ScoreText.Box = new(TextLeft, middle - 1, room, 34);
        Children = [m_ProfilePic, m_LoadingPic, m_NameText, m_ScoreText];
    }

    public Sprite? Face { get => m_ProfilePic.Sprite; set => m_ProfilePic.Sprite = value; }

    public string PlayerName { get => m_NameText.Text; set => m_NameText.Text = value; }

    public void ShowScore(int score)
    {
        m_ScoreText.Text = $"Score: {score}";
        m_ScoreText.Pop(.2f);
    }

    public Tween RunTimer(float seconds)
    {
        m_LoadingPic.Active = true;
        // The factor is elapsed seconds over 30, so the pace of the colour does not depend on the
        // length of the turn. After 15 seconds it is .5, and halfway to the end colour lies
        // TurnRing.Little itself.
        m_LoadingPic.ColourAt = left => Colour.Lerp(m_loadingStartColor, m_loadingEndColor, (1 - left) * seconds / ColourSeconds);
        return m_LoadingPic.Run(seconds);
    }

    public void StopTimer()
    {
        m_LoadingPic.Stop();
        m_LoadingPic.Active = false;
    }

    protected override void OnLateFrame()
    {
        if (styledGold == Gold)
            return;
        styledGold = Gold;
        m_NameText.Style = Gold ? TextStyle.Outlined(25, Ramp.Gold) : TextStyle.Plain(24, FontWeight.ExtraBold);
        m_ScoreText.Style = Gold ? TextStyle.OnGold(23) : TextStyle.Number(23);
    }
}
