namespace Tavo.Kit;

/// <summary>
/// The top of a game for one: back, the level's plate, settings. Back and the back key ask the exit question, unless the game
/// gives another action. For a bar or a score, give the <see cref="Plate"/> another box and more children.
/// </summary>
public sealed class LevelHeader : Node
{
    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58) };
    public readonly Button SettingsButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };
    public readonly LevelPlate Plate = new() { Box = new(210, 22, 300, 72) };

    /// <summary>Hangs from the plate's top edge.</summary>
    public readonly Label Title = new("", TextStyle.Plain(34, FontWeight.ExtraBold) with { Puff = .025f }) { Place = Place.Top.Down(35) };

    public Action OnBack = GameShell.AskToExit;
    public Action OnSettings = GameShell.ShowSettings;

    public LevelHeader(string title = "")
    {
        Box = new(0, 0, 720, 116);
        Children = [Plate, BackButton, SettingsButton];
        Plate.Add(Title).Text = title;
        BackButton.Clicked += GoBack;
        SettingsButton.Clicked += () => OnSettings();
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Scene, GoBack);

    void GoBack() => OnBack();
}
