using Tavo.Kit;

namespace UserProfile;

public enum NameType { RANDOM_NAME, MALE_NAME, FEMALE_NAME }

/// <summary>Names for computer players.</summary>
public sealed class FakeProfileName : Component
{
    /// <summary>The commonest names stand here twice, to be drawn twice as often.</summary>
    public IReadOnlyList<string> MaleNames => BotNames.All.men;

    public IReadOnlyList<string> FemaleNames => BotNames.All.women;

    public IReadOnlyList<string> SurNames => BotNames.All.surnames;

    public string GetMaleName() => Chance.Pick(MaleNames);

    public string GetFemaleName() => Chance.Pick(FemaleNames);

    public string GetSurname() => Chance.Pick(SurNames);

    public string GetFullName(NameType nameType)
    {
        bool isMale = nameType == NameType.MALE_NAME || (nameType == NameType.RANDOM_NAME && Chance.Range(0, 10) < 5);
        return $"{(isMale ? GetMaleName() : GetFemaleName())} {GetSurname()}";
    }
}
