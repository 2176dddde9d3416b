using Tavo.Kit;

namespace VavavuZido;

public sealed class SeventhAnnouncement : NewsPanel
{
    public SeventhAnnouncement() => (banner.Emblem, banner.Ramp) = (TableArt.Seventh, Ramp.Teal);

    /// <param name="owner">"Your", or a name with its apostrophe.</param>
    public void Activate(string owner, Action done)
    {
        Sounds.Toast.Play();
        Tell("SEVENTH CARD", $"{owner} seventh card names the trump", done, waits: false);
    }
}
