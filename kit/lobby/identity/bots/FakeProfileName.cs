namespace UserProfile;

public enum NameType { RANDOM_NAME, MALE_NAME, FEMALE_NAME }

/// <summary>Names for computer players.</summary>
public sealed class FakeProfileName : Component
{
    static readonly NameLists lists = Records.FromAsset<NameLists>("data/bot_names.json");

    /// <summary>The commonest names stand here twice, to be drawn twice as often.</summary>
    public IReadOnlyList<string> MaleNames => lists.men;

    public IReadOnlyList<string> FemaleNames => lists.women;

    public IReadOnlyList<string> SurNames => lists.surnames;

    public string GetMaleName() => Chance.Pick(MaleNames);

    public string GetFemaleName() => Chance.Pick(FemaleNames);

    public string GetSurname() => Chance.Pick(SurNames);

    public string GetFullName(NameType nameType)
    {
        bool isMale = nameType == NameType.MALE_NAME || (nameType == NameType.RANDOM_NAME && Chance.Range(0, 10) < 5);
        return $"{(isMale ? GetMaleName() : GetFemaleName())} {GetSurname()}";
    }

    sealed class NameLists
    {
        public string[] men = [];
        public string[] women = [];
        public string[] surnames = [];
    }
}
