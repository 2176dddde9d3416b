namespace VavavuZido;

/// <summary>A way to raise the stakes, as the table words it.</summary>
/// <param name="Name">On its button.</param>
/// <param name="Title">On its banner.</param>
/// <param name="State">On the score card of the bidder's team.</param>
public sealed record Offer(BannerKind Kind, string Name, string Title, string State, string Explanation, SoundClip Sound)
{
    public static readonly Offer Double = new(
        BannerKind.DOUBLE, "Double", "DOUBLE ROUND", "Double Round", "Play the round\nfor 2 points", VavavuZidoSounds.DOUBLE);

    public static readonly Offer Redouble = new(
        BannerKind.REDOUBLE, "Redouble", "RE-DOUBLE ROUND", "Re-Double Round", "Play the round\nfor 4 points", VavavuZidoSounds.REDOUBLE);

    public static readonly Offer FullSet = new(
        BannerKind.SET, "Full set", "FULL SET ROUND", "Full-Set Round", "Play the round\nfor 6 points", VavavuZidoSounds.SET);

    public static readonly Offer SingleHand = new(
        BannerKind.SINGLE, "Single hand", "SINGLE HAND", "Single Hand", "Win all 8 tricks alone for 3 points", VavavuZidoSounds.SINGLE);
}
