namespace Tavo.Kit;

/// <summary>
/// Round faces. The four emotions are loops whose first frame also serves as the still picture.
/// The ball fills four fifths of the sprite; the rest is room for tears and steam.
/// </summary>
public static class Emotions
{
    public const float FramesPerSecond = 10;

    const int FrameCount = 8;

    public static IReadOnlyList<Sprite> Laugh { get; } = Frames("laugh");
    public static IReadOnlyList<Sprite> Angry { get; } = Frames("angry");
    public static IReadOnlyList<Sprite> Cry { get; } = Frames("cry");
    public static IReadOnlyList<Sprite> Wink { get; } = Frames("wink");

    public static Sprite Happy => Sheet.Emotions["happy"];
    public static Sprite Neutral => Sheet.Emotions["neutral"];
    public static Sprite Sad => Sheet.Emotions["sad"];

    static Sprite[] Frames(string name) => [.. Enumerable.Range(0, FrameCount).Select(frame => Sheet.Emotions[$"{name}-{frame}"])];
}
