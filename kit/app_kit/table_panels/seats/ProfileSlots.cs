/// <summary>Where a seat's plate sits: beside its picture or below it.</summary>
public enum ProfileViewOptions { NONE, SIDE_BY_SIDE, TOP_DOWN }

/// <summary>One picture of the avatar catalogue.</summary>
public sealed class UIAvatarSlot(Sprite? avatar, bool isMale)
{
    public Sprite? GetAvatarSprite => avatar;

    public bool IsMale => isMale;
}

/// <summary>One name of the name catalogue.</summary>
public sealed class UINameSlot(string name, bool isMale)
{
    public string GetName => name;

    public bool IsMale => isMale;
}

/// <summary>One seat of a table: the node that its widget stands on, and what that widget shows.</summary>
public sealed class UIProfileSlot(Node slotPosition, ProfileViewOptions profileViewOption = ProfileViewOptions.TOP_DOWN)
{
    public bool ShowName = true;
    public bool ShowScore = true;
    public bool ShowProfilePic = true;

    public Node GetTransform => slotPosition;

    public ProfileViewOptions GetViewOption => profileViewOption;
}

/// <summary>The identity dealt to one seat, as indices into the two catalogues.</summary>
public sealed class ProfileUI(int _avatarIndex = -1, int _nameIndex = -1)
{
    public int GetAvatarIndex => _avatarIndex;

    public int GetNameIndex => _nameIndex;
}
