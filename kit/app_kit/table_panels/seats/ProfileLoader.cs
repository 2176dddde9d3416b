using System.Globalization;
using Tavo.Kit;

/// <summary>Deals every seat of a table a picture and a name of the same gender, and puts a seat widget on each.</summary>
public sealed class ProfileLoader : Singleton<ProfileLoader>
{
    public List<UIProfileSlot> ProfileSlots = [];

    /// <summary>Saved matches keep indices into this list.</summary>
    public List<UIAvatarSlot> AllAvatars =
        [.. Portraits.People.Select(picture => new UIAvatarSlot(picture, isMale: Portraits.Men.Contains(picture)))];

    public List<UINameSlot> AllNames =
    [
        .. BotNames.All.men.Distinct().Select(name => new UINameSlot(name, isMale: true)),
        .. BotNames.All.women.Distinct().Select(name => new UINameSlot(name, isMale: false)),
    ];

    /// <summary>Builds a node that is, or holds, an <see cref="AvatarUI"/>.</summary>
    public Func<Node> AvatarPrefab = () => new AvatarUI();

    public readonly List<ProfileUI> allProfiles = [];
    public readonly List<AvatarUI> allAvatarUIs = [];

    public static ProfileLoader? instance => Instance;

    /// <summary>Pictures and names repeat only when there are more seats than the catalogues have.</summary>
    public void MakeProfiles(int count)
    {
        allProfiles.Clear();
        var avatars = Shuffled(Enumerable.Range(0, AllAvatars.Count));

        // No bot wears the person's own face.
        if (avatars.Count > 1 && SignedInPlayer.Picture is { } face)
            avatars.RemoveAll(avatar => AllAvatars[avatar].GetAvatarSprite == face);

        var men = Shuffled(NameIndices(isMale: true));
        var women = Shuffled(NameIndices(isMale: false));
        int firstMan = Chance.Range(0, men.Count);
        int firstWoman = Chance.Range(0, women.Count);

        for (int seat = 0; seat < count; seat++)
        {
            int avatar = avatars[seat % avatars.Count];
            var (names, first) = AllAvatars[avatar].IsMale ? (men, firstMan) : (women, firstWoman);
            allProfiles.Add(new ProfileUI(avatar, names[(first + seat) % names.Count]));
        }
    }

    public string GetNameByIndex(int _i) => AllNames[allProfiles[_i].GetNameIndex].GetName;

    public Sprite? GetProfilePicByIndex(int _i) => GetSpriteInAllAvatarsByIndex(allProfiles[_i].GetAvatarIndex);

    public int GetPictureIndexInAllAvatars(int _i) => allProfiles.ElementAtOrDefault(_i)?.GetAvatarIndex ?? -1;

    /// <summary>Takes a catalogue index, not a seat. It may come from a saved file: an unknown one has no picture.</summary>
    public Sprite? GetSpriteInAllAvatarsByIndex(int _i) => AllAvatars.ElementAtOrDefault(_i)?.GetAvatarSprite;

    public Node GetHolderByIndex(int index) => ProfileSlots[index].GetTransform;

    public void UpdateScore(int playerIndex, int score) =>
        allAvatarUIs[playerIndex].ScoreText.Text = score.ToString(CultureInfo.InvariantCulture);

    /// <summary>A seat that shows no number yet has 0.</summary>
    public void AddToScore(int pIndex, int scoreToAdd)
    {
        var text = allAvatarUIs[pIndex].ScoreText;
        UpdateScore(pIndex, (int.TryParse(text.Text, CultureInfo.InvariantCulture, out int shown) ? shown : 0) + scoreToAdd);
        text.Pop(.3f);
    }

    public void HideProfilePicByIndex(int _i) => allAvatarUIs[_i].HideProfilePic();

    public void ShowProfilePicByIndex(int _i) => allAvatarUIs[_i].ShowProfilePic();

    public Vector2 GetProfilePicPosByIndex(int _i) => allAvatarUIs[_i].AvatarImage.Position;

    public Vector2 GetProfilePicWorldPosByIndex(int _i) => allAvatarUIs[_i].AvatarImage.WorldPosition;

    protected override void OnCreated()
    {
        MakeProfiles(ProfileSlots.Count);
        allAvatarUIs.AddRange(ProfileSlots.Select(BuildSeat));
    }

    static List<T> Shuffled<T>(IEnumerable<T> items)
    {
        var list = items.ToList();
        Util.Shuffle(list);
        return list;
    }

    IEnumerable<int> NameIndices(bool isMale) => Enumerable.Range(0, AllNames.Count).Where(index => AllNames[index].IsMale == isMale);

    AvatarUI BuildSeat(UIProfileSlot slot, int seat)
    {
        var widget = slot.GetTransform.Add(AvatarPrefab()).FindAll<AvatarUI>(includeInactive: true)[0];
        if (slot.ShowProfilePic)
            widget.AvatarImage.Sprite = (seat == 0 ? SignedInPlayer.Picture : null) ?? GetProfilePicByIndex(seat);
        else
            widget.HideProfilePic();

        widget.AvatarName.Text = slot.ShowName ? GetNameByIndex(seat) : "";
        widget.SetScoreboxView(slot.GetViewOption);
        if (slot.ShowScore)
            widget.ScoreText.Text = "----";
        else
            widget.HideScorePanel();
        return widget;
    }
}
