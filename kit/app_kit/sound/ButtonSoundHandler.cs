using Tavo.Kit;

/// <summary>
/// Makes every button of the app click unless it is marked silent, also those made in the middle of a game.
/// They sink under the finger by themselves.
/// </summary>
public sealed class ButtonSoundHandler : Component
{
    protected override void OnCreated() => Pressable.AnyClicked += Click;

    protected override void OnDestroyed() => Pressable.AnyClicked -= Click;

    static void Click(Pressable button) => AudioManager.Instance?.PlayAudioClip(button switch
    {
        Switch { IsOn: true } => Sounds.SwitchUp,
        Switch => Sounds.SwitchDown,
        _ => CommonUIAudioClips.Instance?.BUTTON_CLICK,
    });
}
