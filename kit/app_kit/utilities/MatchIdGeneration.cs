namespace TavoKit.MatchID;

/// <summary>Makes the label that tells the statistics rows of one match from those of another.</summary>
public static class MatchIdGeneration
{
    const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ123456789";

    /// <summary>Five random characters, the game's tag (such as "-CARROM-") and five more.</summary>
    public static string GenerateMatchIdWithGameName(string game_name) => GenerateRandomChar(5) + game_name + GenerateRandomChar(5);

    static string GenerateRandomChar(int length) =>
        string.Concat(Enumerable.Range(0, length).Select(_ => Alphabet[Chance.Range(0, Alphabet.Length)]));
}
