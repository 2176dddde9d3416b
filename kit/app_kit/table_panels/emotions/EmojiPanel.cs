using Tavo.Kit;

/// <summary>The green button in a table's lower right corner, and the four emotions that it offers the person to send.</summary>
public sealed class EmojiPanel : Node
{
    const float OpenSeconds = .15f, CloseSeconds = .1f, FaceStep = 99;

    public readonly Button OpenButton = new(Signs.Smile, Ramp.Green, 72)
    {
        Name = "Emotions",
        Place = Place.BottomRight.Left(64).Up(68),
    };

    public readonly Pressable m_BtnAngry, m_BtnCry, m_BtnLaugh, m_BtnWink;

    // It grows out of the corner above its button.
    readonly Paper m_Panel = new()
    {
        Plain = true,
        CatchesTouches = true,
        Size = new(422, 128),
        Pivot = new(1, 0),
        Place = Place.BottomRight.Left(28).Up(126),
        Active = false,
    };

    public EmojiPanel()
    {
        FillsParent = true;
        m_BtnLaugh = AddChoice("Laugh", Emotions.Laugh);
        m_BtnAngry = AddChoice("Angry", Emotions.Angry);
        m_BtnCry = AddChoice("Cry", Emotions.Cry);
        m_BtnWink = AddChoice("Wink", Emotions.Wink);
        OpenButton.Clicked += ShowPanel;
        Children = [OpenButton, m_Panel];
    }

    public bool isShown { get; private set; }

    /// <summary>Gets the choice ("Laugh", "Angry", "Cry" or "Wink") in place of the card table's chat.</summary>
    public Action<string>? OnChosen { get; set; }

    /// <summary>For a screen whose button stands elsewhere.</summary>
    public Rect ButtonBox { init => OpenButton.Box = value; }

    public Rect PickerBox { init => m_Panel.Box = value; }

    /// <summary>Opens the picker, or closes it when it is open.</summary>
    public void ShowPanel()
    {
        if (isShown)
        {
            HidePanel();
            return;
        }

        Turn(open: true);
        if (!m_Panel.Active)
            (m_Panel.Scale, m_Panel.Active) = (Vector2.Zero, true);
        m_Panel.ScaleTo(1, OpenSeconds);
    }

    public void HidePanel()
    {
        Turn(open: false);
        m_Panel.ScaleTo(0, CloseSeconds).OnComplete(() => m_Panel.Active = false);
    }

    protected override void OnCreated() => BackKey.Register(m_Panel, BackRank.Dialog, HidePanel, () => isShown);

    protected override void OnStarted() => SceneRenderer.Warm(m_Panel);

    // Whoever turns to something else has decided against an emotion.
    protected override void OnFrame()
    {
        if (isShown && Pointer.WentDown && HitTest.At(Pointer.Position)?.IsWithin(this) != true)
            HidePanel();
    }

    void Turn(bool open)
    {
        m_Panel.KillTweens();
        m_Panel.Interactive = isShown = open;
    }

    Pressable AddChoice(string emotion, IReadOnlyList<Sprite> frames)
    {
        var face = new SpriteAnimation(frames, Emotions.FramesPerSecond) { Size = new(106), PlaysWhenShown = false };
        var button = new Pressable(emotion)
        {
            Size = new(FaceStep - 4),
            Place = Place.Centre.Right((m_Panel.Children.Count - 1.5f) * FaceStep).Up(4),
            PressScale = .9f,
            Children = [face],
            OnClick = () => Send(emotion),
        };
        button.Touch.Entered += _ => face.Play();
        button.Touch.Exited += _ =>
        {
            face.Stop();
            face.Sprite = frames[0];
        };
        return m_Panel.Add(button);
    }

    void Send(string emotion)
    {
        if (OnChosen != null)
            OnChosen(emotion);
        else
            ChatManager.instance?.TrytoBroadcastMessage(0, emotion);
        HidePanel();
    }
}
