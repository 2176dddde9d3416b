/*
 * Looks up each flag by its symbol in the flags sheet, which loads a symbol once and then hands
 * back the kept sprite.
 */
namespace Tavo.Kit;

/// <summary>Flags in a cream frame, 78 by 54.</summary>
public static class Flags
{
    public static Sprite India => Sheet.Flags["india"];
    public static Sprite Bangladesh => Sheet.Flags["bangladesh"];
    public static Sprite Nepal => Sheet.Flags["nepal"];
    public static Sprite Indonesia => Sheet.Flags["indonesia"];
    public static Sprite Kuwait => Sheet.Flags["kuwait"];
    public static Sprite International => Sheet.Flags["international"];
}
