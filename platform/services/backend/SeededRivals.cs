namespace Tavo.Platform;

/// <summary>The made-up players of a local leaderboard. They follow from the board's name alone, so no run changes them.</summary>
static class SeededRivals
{
    static readonly string[] givenNames =
    [
        "Aarav", "Amara", "Anika", "Arjun", "Bilal", "Asha", "Dev", "Deepa", "Elena", "Farid", "Gita", "Hana", "Imran", "Ishita",
        "Jonas", "Kabir", "Kavya", "Leila", "Lucas", "Maya", "Mateo", "Nadia", "Nikhil", "Omar", "Priya", "Rafi", "Rina", "Rohan",
        "Sadia", "Samir", "Sofia", "Tanvir", "Tara", "Uma", "Vikram", "Yasmin", "Zoe",
    ];

    static readonly string[] countries = ["IN", "IN", "IN", "BD", "BD", "PK", "NP", "US"];

    /// <summary>19 to 99 rivals, the best first; the last have a win or two, so that a newcomer climbs at once.</summary>
    public static IEnumerable<BackendBoardEntry> Of(string statistic)
    {
        // Not string.GetHashCode, which differs from run to run.
        var random = new Random(statistic.Aggregate(17, (hash, letter) => unchecked(hash * 31 + letter)));
        var count = random.Next(19, 100);
        var best = random.Next(120, 400);
        var names = givenNames.SelectMany(name => "ABCDGHKMNPRST".Select(initial => $"{name} {initial}.")).ToArray();
        random.Shuffle(names);

        return names.Take(count).Select((name, position) =>
        {
            var standing = (count - position - random.NextDouble()) / count;

            // The curve alone would end in a long row of equals.
            var wins = (int)(Math.Pow(best, standing) + standing * count / 3);
            var country = countries[name.Sum(letter => letter) % countries.Length];
            return new BackendBoardEntry(position, $"rival-{name}", name, wins, "", country);
        }).ToList();
    }
}
