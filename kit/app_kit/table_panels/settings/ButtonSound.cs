/// <summary>Makes the button that carries it shrink a little while it is pressed, and click.</summary>
public sealed class ButtonSound : Component
{
    public float ScaleMultiplier = .96f;

    Vector2 OrininalSCale;

    protected override void OnStarted()
    {
        OrininalSCale = Node.Scale;
        Node.Touch.Pressed += _ => Press();
        Node.Touch.Released += _ => Node.Scale = OrininalSCale;
        Node.Touch.Clicked += _ => Click();
    }

    void Press()
    {
        if (Node is Pressable)
            Node.Scale = OrininalSCale * ScaleMultiplier;
        else
            Log.Info("No Button");
    }

    void Click()
    {
        Log.Info("Button Clicked");

        // An ordinary button has clicked already.
        if (Node is not Pressable { Silent: false })
            AudioManager.Instance?.PlayAudioClip(CommonUIAudioClips.Instance?.BUTTON_CLICK);
    }
}
