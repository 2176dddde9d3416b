using Tavo.Kit;

/// <summary>The common click, and the rustle of every dialog that is not marked silent.</summary>
public sealed class CommonUIAudioClips : Singleton<CommonUIAudioClips>
{
    public CustomAudioClip BUTTON_CLICK = Sounds.Button;

    public static CommonUIAudioClips? instance => Instance;

    protected override void OnCreated() => Panel.AnyTurned += Rustle;

    protected override void OnDestroyed() => Panel.AnyTurned -= Rustle;

    void Rustle(Panel panel)
    {
        if (Instance == this)
            AudioManager.Instance?.PlayAudioClip(panel.IsOpen ? Sounds.PanelOpen : Sounds.PanelClose);
    }
}
