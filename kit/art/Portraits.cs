namespace Tavo.Kit;

/// <summary>Round pictures of players; <see cref="Portrait"/> adds the ring. Saved matches keep their indices.</summary>
public static class Portraits
{
    public static IReadOnlyList<Sprite> Women { get; } = Sheet.Portraits.All(
        "woman-long-hair", "woman-top-knot", "woman-curls", "woman-headscarf", "woman-pigtails", "woman-bob",
        "woman-shawl", "woman-sun-hat", "woman-braid", "woman-head-wrap", "woman-ponytail", "woman-twin-buns");

    public static IReadOnlyList<Sprite> Men { get; } = Sheet.Portraits.All(
        "man-turban", "man-cap", "man-spectacles", "man-headphones", "man-fez", "man-quiff",
        "man-flat-top", "man-bobble-hat", "man-captain", "man-topi", "man-ranch-hat", "man-chef");

    public static IReadOnlyList<Sprite> Robots { get; } = Sheet.Robots.All(
        "robot-aerial", "robot-television", "robot-cat", "robot-sprout", "robot-propeller", "robot-lamp");

    /// <summary>The women, then the men.</summary>
    public static IReadOnlyList<Sprite> People { get; } = [.. Women, .. Men];

    /// <summary>For a player who has no picture.</summary>
    public static Sprite Default => Sheet.Portraits["default"];

    /// <summary>The computer's face in games for two.</summary>
    public static Sprite Computer => Robots[0];

    /// <summary>The second person at the same screen.</summary>
    public static Sprite SecondPlayer => Women[1];

    /// <summary>Stands in while an opponent is looked for.</summary>
    public static Sprite Searching => Sheet.Portraits["searching"];

    /// <summary>Not round: the dealer in his lit arch, behind the counter at the head of a table.</summary>
    public static Sprite Dealer => Sheet.Portraits["dealer"];
}
