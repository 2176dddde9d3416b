using Tavo.Kit;

/// <summary>The common sounds of buttons, switches and dialogs. Every one of them sounds unless it is marked silent.</summary>
public sealed class CommonUIAudioClips : Singleton<CommonUIAudioClips>
{
    public CustomAudioClip BUTTON_CLICK = Sounds.Button;

    public static CommonUIAudioClips? instance => Instance;

    protected override void OnCreated()
    {
        Pressable.AnyClicked += Click;
        Panel.AnyTurned += Rustle;
    }

    protected override void OnDestroyed()
    {
        Pressable.AnyClicked -= Click;
        Panel.AnyTurned -= Rustle;
    }

    void Rustle(Panel panel)
    {
        if (Instance == this)
            AudioManager.Instance?.PlayAudioClip(panel.IsOpen ? Sounds.PanelOpen : Sounds.PanelClose);
    }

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
