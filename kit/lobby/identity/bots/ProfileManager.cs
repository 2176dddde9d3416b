using Tavo.Kit;

namespace UserProfile;

public enum ProfileType
{
    CLIENT_PROFILE,
    RANDOM_PROFILE,
    ROBOT_PROFILE,
    CARTOON_MALE_PROFILE,
    CARTOON_FEMALE_PROFILE,
    FAKE_MALE_PROFILE,
    FAKE_FEMALE_PROFILE,
}

/// <summary>
/// Gives board games a name and a face for the person and for each opponent. Every answer comes inside the call.
/// </summary>
public class ProfileManager : Component
{
    const string PlaceholderName = "Loading...";

    static readonly ProfileType[] randomKinds =
        [ProfileType.CARTOON_FEMALE_PROFILE, ProfileType.FAKE_MALE_PROFILE, ProfileType.FAKE_FEMALE_PROFILE];

    public FakeProfileName? m_FakeProfileName;
    public FakeProfilePhoto? m_FakeProfilePhoto;
    public Sprite m_DefaultProfileSprite = Portraits.Default;
    public Sprite m_SearchProfileSprite = Portraits.Searching;

    PlayerProfile _clientProfile = new PlayerInfo();

    /// <summary>The first manager that was created.</summary>
    public static ProfileManager? Instance { get => field is { IsAlive: true } ? field : null; private set; }

    public Sprite DefaultProfilePhoto => m_DefaultProfileSprite;

    public Sprite SearchProfilePhoto => m_SearchProfileSprite;

    public virtual void Init()
    {
        m_FakeProfileName ??= Node.Get<FakeProfileName>();
        m_FakeProfilePhoto ??= Node.Get<FakeProfilePhoto>();
        SetClientProfile(null);
    }

    public virtual void SetClientProfile(PlayerProfile? profile)
    {
        if (profile != null)
            _clientProfile = profile;
        else
            (_clientProfile.Name, _clientProfile.Photo) = ("You", m_DefaultProfileSprite);
    }

    /// <summary>
    /// The fake kinds, which a random one may be, answer twice with one object: as a placeholder, then filled in.
    /// </summary>
    public virtual void GetProfile(ProfileType profileType, Action<PlayerProfile?>? profileCallback)
    {
        if (profileType == ProfileType.RANDOM_PROFILE)
            profileType = Chance.Pick(randomKinds);
        AvatarProfileLoad(profileType, profile => profileCallback?.Invoke(profile));
    }

    /// <summary>Opponents of whom no two share a name, as long as the names last.</summary>
    public virtual void GetRandomProfiles(Action<List<PlayerProfile>?>? profileCallback, int profileCount)
    {
        if (m_FakeProfileName is not { } names || m_FakeProfilePhoto == null)
        {
            profileCallback?.Invoke(null);
            return;
        }

        List<PlayerProfile> profiles = [];
        for (int asked = 0; asked < profileCount; asked++)
            GetProfile(ProfileType.RANDOM_PROFILE, Collect);

        List<string> men = [.. names.MaleNames], women = [.. names.FemaleNames];
        foreach (var profile in profiles)
        {
            // A robot has no gender, but a man's face.
            var unused = profile.Gender == Gender.FEMALE ? women : men;
            profile.Name = unused.Count > 0 ? Chance.Pick(unused) : $"{profile.Name} {names.GetSurname()}";
            unused.RemoveAll(name => name == profile.Name);
        }
        profileCallback?.Invoke(profiles);

        void Collect(PlayerProfile? profile)
        {
            if (profile != null && !profiles.Contains(profile))
                profiles.Add(profile);
        }
    }

    public virtual void SetProfile(ProfileType profileType, Portrait? image, Label? nameText) => GetProfile(profileType, profile =>
    {
        if (profile == null)
            return;

        image?.Sprite = profile.Photo;
        nameText?.Text = profile.Name;
        Log.Info("profile.Name  :   " + profile.Name);
    });

    /// <summary>An invented career.</summary>
    public virtual PlayerInfo GetFakeProfile()
    {
        var info = new PlayerInfo { Level = Chance.Range(1, 100), BestWinStreak = Chance.Range(1, 20) };
        info.CurrentWinStreak = Chance.Range(1, Math.Min(6, info.BestWinStreak) + 1);
        info.TotalGame = info.Level * Chance.Range(2, 5);
        info.GamesWon = Chance.Range(1, info.TotalGame);
        info.BestWinStreak = Math.Min(info.BestWinStreak, info.GamesWon);
        info.CurrentWinStreak = Math.Min(info.CurrentWinStreak, info.BestWinStreak);
        info.WinRate = 100f * info.GamesWon / info.TotalGame;
        info.TotalWinningCoin = info.GamesWon * info.Level * Chance.Range(1, 5);
        return info;
    }

    public void AvatarProfileLoad(ProfileType profileType, Action<PlayerProfile?> profileCallback)
    {
        if (m_FakeProfileName is not { } names || m_FakeProfilePhoto is not { } photos)
        {
            profileCallback(null);
            return;
        }

        var profile = new PlayerProfile();
        switch (profileType)
        {
            case ProfileType.CLIENT_PROFILE:
                Answer(_clientProfile.Name, _clientProfile.Photo);
                break;
            case ProfileType.ROBOT_PROFILE:
                Answer(names.GetMaleName(), photos.GetMaleCartoonPhoto());
                break;
            case ProfileType.CARTOON_MALE_PROFILE:
                AnswerWithPhoto(PhotoType.CARTOON_MALE_PHOTO, Gender.MALE);
                break;
            case ProfileType.CARTOON_FEMALE_PROFILE:
                AnswerWithPhoto(PhotoType.CARTOON_FEMALE_PHOTO, Gender.FEMALE);
                break;
            case ProfileType.FAKE_MALE_PROFILE:
                Answer(PlaceholderName, m_SearchProfileSprite);
                AnswerWithPhoto(PhotoType.FAKE_MALE_PHOTO, Gender.MALE);
                break;
            case ProfileType.FAKE_FEMALE_PROFILE:
                Answer(PlaceholderName, m_SearchProfileSprite);
                AnswerWithPhoto(PhotoType.FAKE_FEMALE_PHOTO, Gender.FEMALE);
                break;
        }

        void AnswerWithPhoto(PhotoType type, Gender gender) => photos.GetPhoto(type, photo =>
            Answer(gender == Gender.MALE ? names.GetMaleName() : names.GetFemaleName(), photo, gender));

        void Answer(string name, Sprite? photo, Gender gender = Gender.NONE)
        {
            (profile.Name, profile.Photo, profile.Gender) = (name, photo, gender);
            profileCallback(profile);
        }
    }

    protected override void OnCreated() => Instance ??= this;

    protected override void OnStarted() => Init();
}
