namespace Tavo.Kit;

/// <summary>A level lost without stars: the purple stall, the crying face in its slow glow, and one button.</summary>
public sealed class LevelLostPaper : Stall
{
    public LevelLostPaper() : base("Level Failed!", Ramp.Purple)
    {
        var middle = Place.Top.Down(206);
        Box = new(60, 420, 600, 440);

        Add(new FaceGlow(110) { Place = middle });
        Face = Add(new ReactionFace(74, ReactionFace.Cry) { Place = middle });
        Button = Add(new Button("Retry", Ramp.Green, Signs.Restart) { Box = new(60, 300, 480, 100), TextSize = 36 });
    }

    public ReactionFace Face { get; }

    public Button Button { get; }
}
