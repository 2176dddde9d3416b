/*
 * Keeps the person's name and picture index in Preferences, and holds the opponent's name and
 * picture. The setters put a value right, store it and then raise the sync event, so listeners
 * hear of it when it can already be read back. EditProfile and OnStarted both write through Store,
 * which sets the picture first and then the name.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Who plays. The app's profile, once it is ready, goes before the name and picture chosen here.</summary>
public sealed class ZI_Profile : Singleton<ZI_Profile>
{
    const string NameKey = "ZandolGold_clientname", PictureKey = "ZandolGold_clientpic", DefaultName = "You";

    public IReadOnlyList<Sprite> profilePics = [Portraits.Default, .. Portraits.Women.Take(4), .. Portraits.Men.Take(3)];
    public Sprite? opponentPic;
    public string opponentName = "Rival";

    public event Action<Sprite>? OnSyncProfilePic;
    public event Action<string>? OnSyncProfileName;

    public static ZI_Profile? instance => Instance;

    public int ClientPicIndex
    {
        get => InRange(Preferences.GetInt(PictureKey));
        set
        {
            Preferences.SetInt(PictureKey, InRange(value));
            Log.Contain(OnSyncProfilePic, profilePics[ClientPicIndex]);
        }
    }

    public string ClientName
    {
        get => SignedInPlayer.Name ?? StoredName;
        set
        {
            // A blank name becomes DefaultName, and "  Rook " is stored as "Rook".
            Preferences.SetString(NameKey, string.IsNullOrWhiteSpace(value) ? DefaultName : value.Trim());
            Log.Contain(OnSyncProfileName, ClientName);
        }
    }

    public Sprite ClientPic => SignedInPlayer.Picture ?? profilePics[ClientPicIndex];

    static string StoredName => Preferences.GetString(NameKey, DefaultName);

    public void EditProfile() => ZI_ProfileEdit.instance?.GetEditedProfile(profilePics, ClientPicIndex, ClientName, Store);

    protected override void OnStarted()
    {
        opponentPic = profilePics[^1];
        // Writes the stored values back, which corrects an index out of range and tells the
        // listeners both values at the start. It takes StoredName because ClientName could be the
        // signed-in name, which would then replace the person's own choice.
        Store(ClientPicIndex, StoredName);
    }

    void Store(int picture, string name) => (ClientPicIndex, ClientName) = (picture, name);

    int InRange(int index) => Math.Clamp(index, 0, profilePics.Count - 1);
}
