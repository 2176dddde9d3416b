namespace CARROM;

// The computer's hand on the striker.
public sealed partial class Striker
{
    /// <summary>It lets go before its pull is full.</summary>
    const float PullSeconds = 1.5f, LetGoSeconds = 1;

    Tween? mCurrentMoveTween;
    Action? temp;

    /// <summary>Wanders along the baseline in <paramref name="count"/> legs; with none it only waits.</summary>
    /// <param name="action">Runs in every frame of it and at its end.</param>
    public void AnimateToRandomPositions(int count, float totalTime, Action? action)
    {
        mCurrentMoveTween?.Kill();
        var wander = this.Sequence().AppendPause(count == 0 ? totalTime : 0);
        float seconds = 0;
        for (int leg = 1; leg <= count; leg++)
        {
            float percentage = Chance.Range(.1f, 1);
            seconds += leg == count && leg > 1 ? MathF.Abs(totalTime - seconds) : percentage * totalTime;
            wander.Append(this.TweenValue(() => Body.At, Body.PutAt, GetPosByPercentage(percentage), seconds));
        }
        mCurrentMoveTween = wander.OnUpdate(_ => action?.Invoke()).OnComplete(action);
    }

    public void AnimateToPosition(Vector2 position, float time, Action? action)
    {
        mCurrentMoveTween?.Kill();
        mCurrentMoveTween = this.TweenValue(() => Body.At, place => Body.PutAt(Vector2.Round(place)), position, time).OnComplete(action);
    }

    public void AnimateStrikerDragArea(Vector2 direction, Action onComplete)
    {
        OnBeginDragByAi();
        var way = Vector2.Normalize(direction) * (m_MaxScaleAllowed * Measures.WorldUnit);
        mCurrentMoveTween = this.Animate(PullSeconds, share => OnDragByAi(Screen.FromDesign(Parent!.LocalToDesign(Body.At - way * share))));
        temp = onComplete;
        After(LetGoSeconds, StrikeByAi);
    }

    public void OnBeginDragByAi()
    {
        shouldCheckPositionValidity = m_InvalidStrikerPosHint.Active = false;
        m_StrikeGlow.Active = true;
    }

    public void OnDragByAi(Vector2 screenPos) => ShowPull(PullTo(Screen.ToDesign(screenPos)));

    public void StrikeByAi()
    {
        mCurrentMoveTween?.Kill();
        temp?.Invoke();
    }
}
