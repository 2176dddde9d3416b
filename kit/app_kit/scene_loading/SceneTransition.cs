namespace TavoKit.Utility;

/// <summary>A plain fade to night and back, for a scene that wants one of its own.</summary>
public sealed class SceneTransition : Component
{
    const float NearlyClear = .01f;

    public float m_TransitionInDuration = .25f;
    public float m_TransitionOutDuration = .25f;

    readonly Canvas m_SceneTransitionCanvas = new(Layer.LoadingOverlay) { Active = false };
    readonly Drawing m_SceneTransitionImage = new((painter, area) => painter.Fill(area, Palette.Shadow))
    {
        FillsParent = true,
        CatchesTouches = true,
        Opacity = NearlyClear,
    };

    /// <summary>Answers how long the fade takes.</summary>
    public float TransitIn() => Fade(1, m_TransitionInDuration, null);

    /// <inheritdoc cref="TransitIn"/>
    public float TransitOut() => Fade(NearlyClear, m_TransitionOutDuration, () => m_SceneTransitionCanvas.Active = false);

    protected override void OnCreated() => Node.Add(m_SceneTransitionCanvas).Add(m_SceneTransitionImage);

    float Fade(float opacity, float seconds, Action? done)
    {
        m_SceneTransitionCanvas.Active = true;
        m_SceneTransitionImage.KillTweens();
        m_SceneTransitionImage.FadeTo(opacity, seconds).OnComplete(done);
        return seconds;
    }
}
