namespace TeenPattie;

/// <summary>A stake chosen on a slider, in place of the row of buttons. No scene holds it.</summary>
public sealed class TeenPattieBidPanel : BidPanel
{
    public void SetBidUI(int bid) => ApplyBidText($"{bid}");

    public void deactivatePanel() => Hide();
}
