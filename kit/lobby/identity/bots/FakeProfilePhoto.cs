using IdentityAndSocial;
using Tavo.Kit;

namespace UserProfile;

public enum PhotoType
{
    NONE,
    RANDOM_PHOTO,
    ROBOT_PHOTO,
    FAKE_MALE_PHOTO,
    FAKE_FEMALE_PHOTO,
    CARTOON_MALE_PHOTO,
    CARTOON_FEMALE_PHOTO,
}

/// <summary>Faces for computer players.</summary>
public sealed class FakeProfilePhoto : Component
{
    const int HostedMen = 82, HostedWomen = 52;

    public IReadOnlyList<Sprite> MaleCartoonPhotos { get; init; } = Portraits.Men;

    public IReadOnlyList<Sprite> FemaleCartoonPhotos { get; init; } = Portraits.Women;

    public IReadOnlyList<Sprite> RobotPhotos { get; init; } = Portraits.Robots;

    public Sprite? GetMaleCartoonPhoto() => AnyOf(MaleCartoonPhotos);

    public Sprite? GetFemaleCartoonPhoto() => AnyOf(FemaleCartoonPhotos);

    public Sprite? GetRobotPhoto() => AnyOf(RobotPhotos);

    public void GetPhoto(PhotoType photoType, Action<Sprite?>? photoCallback)
    {
        if (photoType == PhotoType.RANDOM_PHOTO)
            photoType = (PhotoType)Chance.Range((int)PhotoType.FAKE_MALE_PHOTO, (int)PhotoType.CARTOON_FEMALE_PHOTO + 1);
        GetPhotoSprite(photoType, photoCallback);
    }

    public void GetPhotoSprite(PhotoType photoType, Action<Sprite?>? photoCallback) => photoCallback?.Invoke(photoType switch
    {
        PhotoType.FAKE_MALE_PHOTO or PhotoType.CARTOON_MALE_PHOTO => GetMaleCartoonPhoto(),
        PhotoType.FAKE_FEMALE_PHOTO or PhotoType.CARTOON_FEMALE_PHOTO => GetFemaleCartoonPhoto(),
        PhotoType.ROBOT_PHOTO => GetRobotPhoto(),
        _ => null,
    });

    /// <summary>A photo from the picture host, or a cartoon when none comes.</summary>
    public void GetFakePhoto(bool isMale, Action<Sprite?>? callback)
    {
        int number = Chance.Range(1, (isMale ? HostedMen : HostedWomen) + 1);
        string url = BotPictures.Address(isMale, number);
        StartRoutine(GetSpriteFromUrl(url, photo =>
            callback?.Invoke(photo ?? (isMale ? GetMaleCartoonPhoto() : GetFemaleCartoonPhoto()))));
    }

    public IEnumerable<Wait> GetSpriteFromUrl(string url, Action<Sprite?>? callback) =>
        Avatars.Download(url, reply => callback?.Invoke(reply.Picture));

    static Sprite? AnyOf(IReadOnlyList<Sprite> photos) => photos.Count == 0 ? null : Chance.Pick(photos);
}
