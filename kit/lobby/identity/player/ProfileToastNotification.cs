using Tavo.Kit;

namespace IdentityAndSocial;

public enum ProfileNotifyType { NORMAL, WARNING, ERROR }

/// <summary>The look of one type of notice.</summary>
public sealed record ProfileNotifyEntity(ProfileNotifyType type, string titleString, Colour textColor, Sprite sprite, Ramp ramp);

/// <summary>A notice with the player's picture that slides in at the top of the screen. It takes no touches.</summary>
public sealed class ProfileToastNotification : SingletonNode<ProfileToastNotification>
{
    const string RestingText = "Profile Notification";
    const float Height = 84, TextLeft = 96, TextRight = 76, WidestText = 480;

    public float m_AnimationDuration = .25f;
    public float m_ShowDuration = .9f;

    /// <summary>From the middle of the top edge.</summary>
    public Vector2 m_TargetPoint = new(0, -58);

    public List<ProfileNotifyEntity> m_ProfileTypeEntities =
    [
        new(ProfileNotifyType.NORMAL, "Done", Palette.TextOnCream, Signs.Tick, Ramp.Green),
        new(ProfileNotifyType.WARNING, "Note", Ramp.Orange.Deep, Signs.Warning, Ramp.Orange),
        new(ProfileNotifyType.ERROR, "Sorry", Palette.Negative, Signs.Close, Ramp.Red),
    ];

    readonly Vector2 initialPosition = new(0, Height);
    readonly Portrait m_ProfilePicture = new(diameter: 70) { Place = Place.LeftEdge.Right(Height / 2 + 1) };
    readonly Label m_TitleText = new("", TextStyle.Caption(18)) { Pivot = new(0, .5f), Place = Place.At(TextLeft, 25) };
    readonly Label m_Text = new(RestingText, TextStyle.OnCream(24)) { Pivot = new(0, .5f), Place = Place.At(TextLeft, 54) };
    readonly Node notice;
    ProfileNotifyEntity look;
    Tween? showSequence, hideSequence;

    public ProfileToastNotification()
    {
        FillsParent = true;
        LetsTouchesThrough = true;
        look = m_ProfileTypeEntities[0];
        notice = Add(new Drawing(DrawNotice, "Notice")
        {
            Active = false,
            Place = Place.Top,
            AnchoredPosition = initialPosition,
            Children = [m_ProfilePicture, m_TitleText, m_Text],
        });
    }

    public static ProfileToastNotification? instance => Instance;

    /// <param name="duration">Seconds that it rests; negative means <see cref="m_ShowDuration"/>.</param>
    public void Show(string text, ProfileNotifyType pnt = ProfileNotifyType.NORMAL, float duration = -1)
    {
        // Over a card table the middle belongs to the result, which comes at the same moment.
        notice.Anchor = new(Screen.IsLandscape ? .19f : .5f, 1);
        if (showSequence is { IsPlaying: true })
            notice.AnchoredPosition = m_TargetPoint;
        StopSliding();

        look = m_ProfileTypeEntities.FindLast(entity => entity.type == pnt) ?? look;
        m_TitleText.Text = look.titleString;
        m_Text.Text = text;
        m_Text.Colour = look.textColor;
        m_Text.Size = new(MathF.Min(WidestText, TextBlock.Measure(text, m_Text.Style) + 1), 0);
        notice.Size = new(TextLeft + m_Text.Size.X + TextRight, Height);

        var picture = PlayerProfile.instance?.ProfilePicture;
        m_ProfilePicture.Sprite = picture;
        m_ProfilePicture.Veiled = picture == null;

        notice.Active = true;
        showSequence = this.Sequence()
            .Append(notice.MoveAnchoredTo(m_TargetPoint, m_AnimationDuration).SetEase(Ease.OutBack))
            .AppendPause(duration < 0 ? m_ShowDuration : duration)
            .AppendCall(Hide)
            .InRealTime();
    }

    public void Hide()
    {
        StopSliding();
        var slide = notice.MoveAnchoredTo(initialPosition, m_AnimationDuration).SetEase(Ease.InBack).InRealTime();
        hideSequence = slide.OnComplete(() =>
        {
            notice.Active = false;
            m_Text.Text = RestingText;
        });
    }

    public void UpdateResultNotify(bool result)
    {
        if (PlayerProfile.instance is not { IsProfileReady: true })
            return;

        if (result)
            Show("Profile Updated", ProfileNotifyType.NORMAL, 2);
        else
            Show("Profile Updated Error", ProfileNotifyType.ERROR, 3);
    }

    void StopSliding()
    {
        showSequence?.Kill();
        hideSequence?.Kill();
    }

    void DrawNotice(Painter painter, Rect area) => painter.Kept(area, look, Surfaces.SlabBleed, static (painter, box, look) =>
    {
        var sign = new Vector2(box.Right - Height / 2, box.Centre.Y - 1);
        painter.Pill(box);
        painter.Circle(sign + Vector2.UnitY, 21, look.ramp.Deep);
        painter.Circle(sign, 18.5f, Brush.Vertical(look.ramp.Light, look.ramp.Base));
        painter.Sign(look.sprite, sign, 23, look.ramp.Deep);
    });
}
