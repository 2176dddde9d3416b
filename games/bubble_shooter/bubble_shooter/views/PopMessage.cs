using Tavo.Kit;

namespace BubbleShooter;

/// <summary>The words that open a level or greet its end: a ribbon that grows out of nothing.</summary>
sealed class PopMessage : Node
{
    const float ShowSeconds = .2f, HideSeconds = .25f;

    readonly Ribbon ribbon;

    public PopMessage(Ramp ramp, string text = "")
    {
        (Place, Active) = (Place.At(360, 800), false);
        Add(new Glow(260, Palette.Shadow.WithAlpha(.4f)) { Scale = new(1.5f, .5f) });
        ribbon = Add(new Ribbon(text, ramp, height: 96));
    }

    public string Text
    {
        set => ribbon.Text = value;
    }

    public Tween Show() => this.PopIn(ShowSeconds);

    public void Hide(Action then) => this.ScaleTo(0, HideSeconds).SetEase(Ease.InQuad).OnComplete(Cancel + then);

    public void Cancel()
    {
        this.KillTweens();
        Active = false;
    }
}
