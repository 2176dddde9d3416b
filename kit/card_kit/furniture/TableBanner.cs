namespace VELTO_KIT;

/// <summary>A few words over the table that come and go by themselves and hold nothing up.</summary>
public sealed class TableBanner : Banner
{
    const float RestSeconds = 1.4f;
    const float LeaveSeconds = .18f;

    public TableBanner() : base("", Ramp.Purple)
    {
        Active = false;
        LetsTouchesThrough = true;
    }

    public void Announce(string title, Sprite? emblem = null)
    {
        (Title, Emblem) = (title, emblem);
        this.KillTweens();
        Opacity = 1;
        this.PopIn();
        this.FadeTo(0, LeaveSeconds).SetDelay(RestSeconds).OnComplete(() => Active = false);
    }
}
