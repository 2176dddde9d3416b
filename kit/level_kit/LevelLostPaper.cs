namespace Tavo.Kit;

/// <summary>A level lost without stars: the purple stall, the crying face in its slow glow, and one button.</summary>
public sealed class LevelLostPaper : Stall
{
    public LevelLostPaper() : base("Level Failed!", Ramp.Purple)
    {
        var middle = Place.Top.Down(206);
        Box = new(60, 420, 600, 440);

        var glow = Add(new Glow(110, Colour.Hex(0xFFE9B0)) { Core = .5f, Place = middle });
        glow.FadeTo(.4f, 1.2f).SetEase(Ease.InOutSine).SetLoops(Tween.Forever, LoopType.BackAndForth);
        Face = Add(new ReactionFace(74, ReactionFace.Cry) { Place = middle });
        Button = Add(new Button("Retry", Ramp.Green, Signs.Restart) { Box = new(60, 300, 480, 100), TextSize = 36 });
    }

    public ReactionFace Face { get; }

    public Button Button { get; }
}
