/*
 * Slides in a pill with the player's picture, a title, a text and a sign. Show picks the look for
 * the type of notice, fits the pill to the text and starts the slide; DrawPill later paints with
 * the look that Show stored. UpdateResultNotify is the entry for match results and chooses the
 * type, text and duration.
 */
using Tavo.Kit;
using TavoKit.Utility;

namespace IdentityAndSocial;

public enum ProfileNotifyType { NORMAL, WARNING, ERROR }

/// <summary>The look of one type of notice.</summary>
public sealed record ProfileNotifyEntity(ProfileNotifyType type, string titleString, Colour textColor, Sprite sprite, Ramp ramp);

/// <summary>A notice with the player's picture at the top of the screen.</summary>
public sealed class ProfileToastNotification : SlidingNotice<ProfileToastNotification>
{
    /// <summary>
    /// TextLeft leaves room for the portrait and TextRight for the sign, so the pill is as wide as
    /// both plus the text.
    /// </summary>
    const float Height = 84, TextLeft = 96, TextRight = 76, WidestText = 480;

    /// <summary>From the middle of the top edge.</summary>
    public Vector2 m_TargetPoint = new(0, -58);

    public List<ProfileNotifyEntity> m_ProfileTypeEntities =
    [
        new(ProfileNotifyType.NORMAL, "Done", Palette.TextOnCream, Signs.Tick, Ramp.Green),
        new(ProfileNotifyType.WARNING, "Note", Ramp.Orange.Deep, Signs.Warning, Ramp.Orange),
        new(ProfileNotifyType.ERROR, "Sorry", Palette.Negative, Signs.Close, Ramp.Red),
    ];

    readonly Portrait m_ProfilePicture = new(diameter: 70) { Place = Place.LeftEdge.Right(Height / 2 + 1) };
    readonly Label m_TitleText = new("", TextStyle.Caption(18)) { Pivot = new(0, .5f), Place = Place.At(TextLeft, 25) };
    /// <summary>
    /// Set by Show and read by DrawPill. It starts as the first entry, so there is a look before
    /// the first notice.
    /// </summary>
    ProfileNotifyEntity look;

    public ProfileToastNotification() : base("Profile Notification", Height)
    {
        m_ShowDuration = .9f;
        m_Text.Place = Place.At(TextLeft, 54);
        look = m_ProfileTypeEntities[0];
        pill.Add(m_ProfilePicture);
        pill.Add(m_TitleText);
    }

    public static ProfileToastNotification? instance => Instance;

    /// <param name="duration">Seconds that it rests; negative means the usual time.</param>
    public void Show(string text, ProfileNotifyType pnt = ProfileNotifyType.NORMAL, float duration = -1)
    {
        // The last entry of a type wins, so one added to the list's end overrides an earlier one.
        // A type without an entry keeps the previous look.
        look = m_ProfileTypeEntities.FindLast(entity => entity.type == pnt) ?? look;
        m_TitleText.Text = look.titleString;
        m_Text.Text = text;
        m_Text.Colour = look.textColor;
        // A text that measures 150 gets 151, and the pill 96 + 151 + 76 = 323. From 480 on, the
        // text's width stays at 480 and the pill's at 652.
        m_Text.Size = new(MathF.Min(WidestText, TextBlock.Measure(text, m_Text.Style) + 1), 0);
        pill.Size = new(TextLeft + m_Text.Size.X + TextRight, Height);

        var picture = PlayerProfile.instance?.ProfilePicture;
        m_ProfilePicture.Sprite = picture;
        // Without a picture, as while it is still downloading, the portrait is veiled.
        m_ProfilePicture.Veiled = picture == null;

        // Over a card table the middle belongs to the result, which comes at the same moment.
        pill.Anchor = new(Screen.IsLandscape ? .19f : .5f, 1);
        SlideIn(m_TargetPoint, duration);
    }

    public void UpdateResultNotify(bool result)
    {
        // The answer may arrive after a sign-out; then there is no profile to speak of, and no
        // notice.
        if (PlayerProfile.SignedIn == null)
            return;

        if (result)
            Show("Profile Updated", ProfileNotifyType.NORMAL, 2);
        else
            Show("Profile Updated Error", ProfileNotifyType.ERROR, 3);
    }

    /// <summary>
    /// The inner function is static and can't reach the fields, so the look is passed in as an
    /// argument.
    /// </summary>
    protected override void DrawPill(Painter painter, Rect area) =>
        painter.Kept(area, look, Surfaces.SlabBleed, static (painter, box, look) =>
        {
            painter.Pill(box);
            DrawSign(painter, look.sprite, look.ramp, new(box.Right - Height / 2, box.Centre.Y - 1), radius: 18.5f);
        });
}
