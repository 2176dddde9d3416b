/*
 * Dresses the banner by kind and leaves the telling to Tell. The two kinds that end the game are
 * blue without a glow, the others red with one, and only GDISMISS adds a sound here.
 */
using Tavo.Kit;

namespace VavavuZido;

public enum BannerKind { DOUBLE, REDOUBLE, SET, SINGLE, GOVER, GDISMISS }

/// <summary>The banner of a challenge, a lost single hand or a dismissal.</summary>
public sealed class VavavuZidoDRSS : NewsPanel
{
    public void SetPanel(string _t1, string _t2, BannerKind _action, Action _callback, bool _hasInteraction)
    {
        var endsGame = _action is BannerKind.GOVER or BannerKind.GDISMISS;
        (banner.Emblem, banner.Ramp, glow.Active) = (TableArt.EmblemOf(_action), endsGame ? Ramp.Blue : Ramp.Red, !endsGame);
        if (_action == BannerKind.GDISMISS)
            Sounds.MatchDrawn.Play();
        Tell(_t1, _t2, _callback, _hasInteraction);
    }
}
