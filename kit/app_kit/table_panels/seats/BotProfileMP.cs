using Tavo.Kit;

/// <summary>Hands out bot identities whose pictures lie on the picture host: no name or picture twice, at most one woman.</summary>
public sealed class BotProfileMP : Singleton<BotProfileMP>
{
    const float ShareOfMen = .7f;
    const int PicturesOfMen = 82, PicturesOfWomen = 51;

    public List<UINameSlot> AllNames = [];

    readonly List<string> _players = [];
    readonly List<int> _imageIndex = [];
    bool _girlPresent;

    public static BotProfileMP? instance => Instance;

    /// <summary>The address is empty while no picture host is set.</summary>
    public (string Name, string PictureAddress) GetRandomProfileMP()
    {
        bool isMale = Chance.Source.NextDouble() < ShareOfMen || _girlPresent;
        _girlPresent |= !isMale;

        var names = GetAllNamesByGender(isMale);
        string name = Draw(names.Take(Math.Max(1, names.Count - 1)), _players);
        int number = Draw(Enumerable.Range(1, isMale ? PicturesOfMen : PicturesOfWomen), _imageIndex);
        return (name, BotPictures.Address(isMale, number));
    }

    public List<string> GetAllNamesByGender(bool isMale) =>
        [.. AllNames.Where(slot => slot.IsMale == isMale).Select(slot => slot.GetName)];

    /// <summary>Repeats only when all the choices have been handed out.</summary>
    static T Draw<T>(IEnumerable<T> choices, List<T> handedOut)
    {
        var fresh = choices.Where(choice => !handedOut.Contains(choice)).ToList();
        var drawn = Chance.Pick(fresh.Count > 0 ? fresh : [.. choices]);
        handedOut.Add(drawn);
        return drawn;
    }
}
