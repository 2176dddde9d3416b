using Tavo.Kit;
using TavoKit.UI;

namespace TavoUI;

/// <summary>A board game's own first screen: its name, its toys on a flower, and the two ways to play.</summary>
public sealed class BoardGameMenu : Node
{
    const float StageTop = 250, StageBottom = 880, OptionsBottom = 910, OptionsGap = 20;

    public readonly ModeButton ComputerButton = new("Against the computer", Ramp.Green, Portraits.Computer) { Place = Place.At(360, 990) };
    public readonly ModeButton TwoPlayersButton = new("Two players", Ramp.Blue, Portraits.SecondPlayer) { Place = Place.At(360, 1124) };
    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58), LeavesGame = true };
    public readonly Button SettingButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };

    public Action? OnComputer, OnTwoPlayers;
    public Action OnBack = GameShell.CloseGame;
    public Action OnSettings = () => SettingsPopup.Instance?.Show(SettingsGroupID.GAMELOBBY);

    // As large as the screen, so that toys are placed in its units; it shrinks towards the title.
    readonly Node stage = new("Stage") { Pivot = new(.5f, 1 - StageTop / 1280), Box = new(0, 0, 720, 1280) };

    public BoardGameMenu(string title, Ramp ramp)
    {
        FillsParent = true;
        stage.Add(new FlowerStand(ramp) { Place = Place.At(360, 556) });
        var lettering = new Lettering(title, ramp) { Place = Place.At(360, 176), DropsIn = true };
        Children = [stage, lettering, BackButton, SettingButton, ComputerButton, TwoPlayersButton];

        ComputerButton.Clicked += () => OnComputer?.Invoke();
        TwoPlayersButton.Clicked += () => OnTwoPlayers?.Invoke();
        BackButton.Clicked += () => OnBack();
        SettingButton.Clicked += () => OnSettings();
    }

    /// <summary>Off while the game asks a further question in the place of the two buttons.</summary>
    public bool ShowsModes
    {
        get => ComputerButton.Active;
        set => ComputerButton.Active = TwoPlayersButton.Active = value;
    }

    /// <summary>The game opens it after a mode is chosen.</summary>
    public MenuQuestion? Question
    {
        get;
        init => field = value == null ? null : Add(value);
    }

    /// <summary>What stands on the flower, placed as on the screen: its middle is at (360, 556).</summary>
    public IReadOnlyList<Node> Toys
    {
        init
        {
            foreach (var toy in value)
                stage.Add(toy);
        }
    }

    /// <summary>The game's choices, up to 592 wide. They stand above the buttons; flower and toys make room for their height.</summary>
    public Node Options
    {
        init
        {
            (value as Layout)?.Arrange();
            value.Pivot = new(.5f, 0);
            value.Place = Place.At(360, OptionsBottom);
            stage.Scale = new((OptionsBottom - value.Size.Y - OptionsGap - StageTop) / (StageBottom - StageTop));
            Add(value);
        }
    }

    protected override void OnEnabled()
    {
        stage.Pop(.04f);
        ComputerButton.Pop(.04f).SetDelay(.08f);
        TwoPlayersButton.Pop(.04f).SetDelay(.16f);
    }
}
