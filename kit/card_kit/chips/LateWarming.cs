using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// A table for chips opens without cards. What it needs later is painted once it is in sight, a little at a time, so
/// that the work neither delays the opening nor holds up a frame.
/// </summary>
public sealed class LateWarming : Component
{
    const float AfterOpeningSeconds = .7f, StepSeconds = .15f;

    /// <summary>The sizes at which faces are shown, the first needed first.</summary>
    public required IReadOnlyList<float> CardWidths;

    public CardStyle Style = CardStyle.DETAILED;

    /// <summary>Panels that may open in the middle of play.</summary>
    public IReadOnlyList<Node> Panels = [];

    protected override void OnStarted() => StartRoutine(Warm());

    IEnumerable<Wait> Warm()
    {
        yield return Wait.Seconds(AfterOpeningSeconds);
        foreach (var width in CardWidths)
        {
            CardBuilder.WarmFaces(width, Style);
            yield return Wait.Seconds(StepSeconds);
        }
        Sprite.Warm([Signs.GoldStar, Signs.Dealer, Signs.Eye, Signs.Blind], new Vector2(44));
        SceneRenderer.Warm([.. Panels]);
    }
}
