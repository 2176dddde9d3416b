namespace ChessGame;

/// <summary>The banner over the board: check, mate or a draw.</summary>
public sealed class CheckSign : Node
{
    const float Scaled = .84f, Height = 86, DropHeight = 44, DropSeconds = .35f, FadeSeconds = .15f;

    readonly Banner m_CheckText = new("", Ramp.Red) { Scale = new(Scaled), FadesAsOne = true, Active = false };

    public CheckSign() => Children = [m_CheckText];

    public void Show(string words, Ramp ramp)
    {
        m_CheckText.KillTweens();
        (m_CheckText.Title, m_CheckText.Ramp, m_CheckText.Active) = (words, ramp, true);
        m_CheckText.Size = new(160 + 22 * words.Length, Height);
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
}
