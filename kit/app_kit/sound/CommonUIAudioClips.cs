using Tavo.Kit;

/// <summary>The common click. It sounds for every button of the app that is not <see cref="Pressable.Silent"/>.</summary>
public sealed class CommonUIAudioClips : Singleton<CommonUIAudioClips>
{
    public CustomAudioClip BUTTON_CLICK = Sounds.Button;

    public static CommonUIAudioClips? instance => Instance;

    protected override void OnCreated() => Pressable.AnyClicked += Click;

    protected override void OnDestroyed() => Pressable.AnyClicked -= Click;

    void Click(Pressable button)
    {
        if (Instance != this)
            return;

        AudioManager.Instance?.PlayAudioClip(button switch
        {
            Switch { IsOn: true } => Sounds.SwitchUp,
            Switch => Sounds.SwitchDown,
            _ => BUTTON_CLICK,
        });
    }
}
