using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Hands a prize over: the pot under a green roof, until the person collects it.</summary>
public sealed class ZI_CoinCollector : SingletonNode<ZI_CoinCollector>
{
    const float BounceSeconds = 1;

    /// <summary>The counter that the chips fly to.</summary>
    public required Node chipCoutRT;

    readonly VideoOfferPanel panel = new("Your prize", new Picture(ChipArt.Pot), "Collect", PanelClip.Fade);
    readonly Button collectButton;

    public ZI_CoinCollector()
    {
        FillsParent = true;
        collectButton = Add(panel).Buttons.Main;
        collectButton.Sign = Signs.Tick;
        (panel.Line.Style, panel.Line.Size) = (TextStyle.OnCream(64, FontWeight.ExtraBold), new(520, 90));
    }

    public static ZI_CoinCollector? instance => Instance;

    public void CollectCoin(int coinAmount, Action<bool> OnCollection)
    {
        panel.Line.Text = $"{coinAmount}";
        panel.Open();
        panel.Stall.Scale = new(.1f);
        panel.Stall.ScaleTo(1, BounceSeconds).SetEase(Ease.OutBounce);
        collectButton.Clicked += () =>
        {
            collectButton.RemoveAllListeners();
            panel.Close();
            ZI_CoinCollectAnimator.instance!.DoAnimation(Vector2.Zero, chipCoutRT.WorldPosition, () => OnCollection(true));
        };
    }

    // The back key collects too, so that it never throws a prize away.
    protected override void OnCreated() => BackKey.Register(panel, BackRank.Dialog, collectButton.Click, () => panel.IsOpen);
}
