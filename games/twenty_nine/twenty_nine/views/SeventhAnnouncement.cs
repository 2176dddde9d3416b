using Tavo.Kit;

namespace VavavuZido;

public sealed class SeventhAnnouncement : NewsPanel
{
    Action? assignedEvent;

    public SeventhAnnouncement() => (banner.Emblem, banner.Ramp) = (TableArt.Seventh, Ramp.Teal);

    /// <summary>Runs once, when the announcement has gone.</summary>
    public void AssignEvent(Action _callBack) => assignedEvent = _callBack;

    /// <param name="owner">"Your", or a name with its apostrophe.</param>
    public void Activate(string owner)
    {
        Sounds.Toast.Play();
        Tell("SEVENTH CARD", $"{owner} seventh card names the trump", Anim_Event, waits: false);
    }

    void Anim_Event()
    {
        var assigned = assignedEvent;
        assignedEvent = null;
        assigned?.Invoke();
    }
}
