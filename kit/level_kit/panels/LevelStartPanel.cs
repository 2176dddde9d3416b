namespace Tavo.Kit;

/// <summary>What a level on the map opens. The game fills the stall from 140 to 430 below its top.</summary>
public sealed class LevelStartPanel : Panel
{
    /// <param name="toys">They look over the roof, on whose top edge their middle lies.</param>
    public LevelStartPanel(Node toys, Action play, Action close, PanelClip clip = PanelClip.Pop) : base(clip, "Level start")
    {
        Body.Add(toys).Place = Place.At(360, 336);
        Stall = Body.Add(new Stall("", Ramp.Green) { Box = new(60, 346, 600, 590), OnClose = close });
        PlayButton = Stall.Add(new PanelButtons("Play", Signs.Play) { Place = Place.Top.Down(498) }).Main;
        PlayButton.Clicked += play;
    }

    public Stall Stall { get; }

    public Button PlayButton { get; }
}
