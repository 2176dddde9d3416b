using TavoKit.Utility;

namespace TavoKit.Older;

/// <summary>The older loader's screen: it shows its picture the first time, and plain night after that.</summary>
public sealed class LoadingScreen : Overlay<LoadingScreen>
{
    bool _init_complete;

    public static LoadingScreen? instance => Instance;

    public override float TransitIn(float duration = -1, Action? callback = null)
    {
        if (!_init_complete)
            Log.Info("Portrait");
        IsPlain = _init_complete;
        _init_complete = true;
        return base.TransitIn(duration, callback);
    }
}
