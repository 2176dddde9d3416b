namespace Tavo.Kit;

/// <summary>A gift as it is offered and flies, and what it turns into at the seat.</summary>
public sealed record GiftArt(Sprite Flying, Sprite Arrived);

/// <summary>What players send each other across the table.</summary>
public static class Gifts
{
    public static GiftArt Rose { get; } = Named("rose");
    public static GiftArt Tea { get; } = Named("tea");
    public static GiftArt Sweets { get; } = Named("sweets");
    public static GiftArt Balloon { get; } = Named("balloon");
    public static GiftArt Tomato { get; } = Named("tomato");
    public static GiftArt Rocket { get; } = Named("rocket");

    /// <summary>In the order of the gift buttons.</summary>
    public static IReadOnlyList<GiftArt> All { get; } = [Rose, Tea, Sweets, Balloon, Tomato, Rocket];

    static GiftArt Named(string name) => new(Sheet.Gifts[name], Sheet.Gifts[$"{name}-arrived"]);
}
