/*
 * Hands its texts and callback on to Tell, then lets sixteen pink petals burst from the panel.
 */
namespace VavavuZido;

public sealed class VavavuZidoMarriagePanel : NewsPanel
{
    public VavavuZidoMarriagePanel() => (banner.Emblem, banner.Ramp) = (TableArt.Marriage, Ramp.Pink);

    public void SetPanel(string t1, string t2, Action callback, bool waitForUserInput)
    {
        Tell(t1, t2, callback, waitForUserInput);
        Petals.Burst(this, Vector2.Zero, count: 16, Ramp.Pink, scale: 3);
    }
}
