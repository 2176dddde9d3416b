/*
 * Keeps a single banner, switched off until it is needed, and redresses it for each verdict. Show
 * drops it in while it fades up, and Hide fades it out and then switches it off; either may
 * interrupt the other, so both first kill the tweens that still run.
 */
namespace ChessGame;

/// <summary>The banner over the board: check, mate or a draw.</summary>
public sealed class CheckSign : Node
{
    public static readonly Verdict Check = new("Check!", Ramp.Red), Mate = new("Checkmate!", Ramp.Red);
    public static readonly Verdict Stalemate = new("Stalemate!", Ramp.Blue), Drawn = new("Draw!", Ramp.Blue);

    const float Scaled = .84f, Height = 86, DropHeight = 44, DropSeconds = .35f, FadeSeconds = .15f;

    readonly Banner m_CheckText = new("", Ramp.Red) { FadesAsOne = true, Active = false };

    public CheckSign() => Children = [m_CheckText];

    public void Show(Verdict verdict)
    {
        // The end of a fade left over from Hide would otherwise switch off the banner that is
        // shown here.
        m_CheckText.KillTweens();
        Dress(m_CheckText, verdict).Active = true;
        m_CheckText.Position = new(0, DropHeight);
        m_CheckText.Opacity = 0;
        m_CheckText.FadeTo(1, FadeSeconds);
        m_CheckText.MoveYTo(0, DropSeconds).SetEase(Ease.OutBack);
    }

    public void Hide()
    {
        m_CheckText.KillTweens();
        m_CheckText.FadeTo(0, FadeSeconds).OnComplete(() => m_CheckText.Active = false);
    }

    protected override void OnStarted() =>
        SceneRenderer.WarmSamples(this, [.. new[] { Check, Mate, Stalemate, Drawn }.Select(verdict => Dress(new("", Ramp.Red), verdict))]);

    /// <summary>
    /// The width follows the number of letters: "Check!" has 6 and gets 160 + 22 * 6 = 292, before
    /// the scale.
    /// </summary>
    static Banner Dress(Banner banner, Verdict verdict)
    {
        (banner.Title, banner.Ramp) = verdict;
        (banner.Size, banner.Scale) = (new(160 + 22 * verdict.Words.Length, Height), new(Scaled));
        return banner;
    }

    public readonly record struct Verdict(string Words, Ramp Ramp);
}
