namespace Huntsman2D;

/// <summary>A button of the bodies' sheet: it grows from nothing when its turn has come, and then breathes.</summary>
sealed class OfferButton : Button
{
    public OfferButton(string text, Ramp ramp, Sprite sign) : base(text, ramp, sign)
    {
        (Active, Silent) = (false, true);
        Clicked += () => this.PunchScale(.2f, .2f);
    }

    public void Offer()
    {
        this.KillTweens();
        this.PopIn(.25f).OnComplete(() =>
            this.ScaleTo(1.02f, .25f).SetEase(Ease.Linear).SetDelay(.1f).SetLoops(Tween.Forever, LoopType.BackAndForth));
    }

    public void Withdraw()
    {
        this.KillTweens();
        Active = false;
    }
}
