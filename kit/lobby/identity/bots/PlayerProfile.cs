namespace UserProfile;

public enum Gender { NONE, MALE, FEMALE }

/// <summary>The name and face under which somebody sits at a board.</summary>
public class PlayerProfile
{
    public string Name = "";
    public Sprite? Photo;
    public Gender Gender;
}
