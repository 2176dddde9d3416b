using Tavo.Kit;

namespace UserProfile;

/// <summary>Shows one kind of profile in a menu.</summary>
public sealed class PlayerProfieUI : Component
{
    public ProfileType ProfileType;
    public Portrait? PicImage;
    public Label? NameText;
    public float DelayTime;
    public bool IsSetProfile;

    public void SetProfile(float dealyTime)
    {
        CancelCalls(nameof(UpdateProfile));
        After(dealyTime, UpdateProfile, nameof(UpdateProfile));
    }

    public void UpdateProfile() => ProfileManager.Instance?.SetProfile(ProfileType, PicImage, NameText);

    protected override void OnStarted()
    {
        if (IsSetProfile)
            SetProfile(DelayTime);
    }
}
