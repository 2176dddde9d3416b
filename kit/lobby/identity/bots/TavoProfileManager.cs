using IdentityAndSocial;
using SocialProfile = IdentityAndSocial.PlayerProfile;

namespace UserProfile;

/// <summary>Seats the signed-in player under their own name and picture.</summary>
public sealed class TavoProfileManager : ProfileManager
{
    public override void Init()
    {
        SocialProfile.instance?.OnProfileUpdated += OnProfileUpdated;
        base.Init();
    }

    public override void SetClientProfile(PlayerProfile? profile) => base.SetClientProfile(
        SocialProfile.SignedIn is { } player
            ? new PlayerProfile { Name = player.DisplayName, Photo = player.ProfilePicture }
            : null);

    /// <summary>Offline, no opponent is presented as another person.</summary>
    public override void GetProfile(ProfileType profileType, Action<PlayerProfile?>? profileCallback)
    {
        bool isOffline = InternetChecker.Instance is { InternetAvailable: false };
        bool isOpponent = profileType != ProfileType.CLIENT_PROFILE;
        base.GetProfile(isOffline && isOpponent ? ProfileType.ROBOT_PROFILE : profileType, profileCallback);
    }

    protected override void OnDestroyed() => SocialProfile.instance?.OnProfileUpdated -= OnProfileUpdated;

    void OnProfileUpdated(object? sender, PlayerProfileUpdateArgs? update)
    {
        if (update?.UpdateType == PlayerProfileUpdateType.PROFILE_PICTURE)
            SetClientProfile(null);
    }
}
