/*
 * Unfolds a green panel over the board, holds it, folds it shut and then tells the caller. The one
 * panel is built up front and used again by each Show.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The closing words of the tutorial, which unfold over the board.</summary>
public sealed class ZI_Msg : SingletonNode<ZI_Msg>
{
    const float UnfoldSeconds = .5f, HoldSeconds = 3;

    readonly Stall rt = new(ZandolStrings.LessonLearnt, Ramp.Green) { Size = new(600, 310), Active = false };

    public ZI_Msg() =>
        Add(rt).Add(new Label(ZandolStrings.LessonEnd, TextStyle.OnCream(28)) { Box = new(40, 132, 520, 130), Wrap = true });

    public static ZI_Msg? instance => Instance;

    /// <summary>
    /// The callback runs about 4 seconds after the call: .5 to unfold, 3 held and .5 to fold.
    /// </summary>
    public void Show(Action? _finishCallBack)
    {
        (rt.Active, rt.Scale) = (true, new(1, 0));
        Sounds.PanelOpen.Play();
        this.Sequence()
            .Append(rt.ScaleYTo(1, UnfoldSeconds).SetEase(Ease.OutBack))
            .AppendPause(HoldSeconds)
            .Append(rt.ScaleYTo(0, UnfoldSeconds).SetEase(Ease.InBack))
            .OnComplete(() =>
            {
                // Hidden before the callback runs, so that a callback which calls Show again isn't
                // undone here.
                rt.Active = false;
                _finishCallBack?.Invoke();
            });
    }

    protected override void OnCreated() => SceneRenderer.Warm(rt);
}
