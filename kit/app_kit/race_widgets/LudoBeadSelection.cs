using Tavo.Kit;

namespace TavoUI;

/// <summary>Asks for the player's colour. The other seats get theirs in the order in which colours lie round a board.</summary>
public sealed class LudoBeadSelection : SingletonNode<LudoBeadSelection>
{
    public enum GameName { None = -1, Ludo, Rush, Snake }

    /// <summary>The colours as this menu counts them: against the clock.</summary>
    public static readonly PlayerColour[] BeadSpriteList = [PlayerColour.Red, PlayerColour.Blue, PlayerColour.Yellow, PlayerColour.Green];

    public static readonly string[] playerName = ["Red", "Blue ", "Yellow", "Green"];

    static readonly float[] ludoAngles = [180, -90, 0, 90], rushAngles = [0, -90, 180, 90];

    public GameName gameName = GameName.None;

    /// <summary>Turns the board, anticlockwise by so many degrees.</summary>
    public Action<float>? GameBoard;

    /// <summary>Gives a seat its colour and that colour's name.</summary>
    public Action<int, PlayerColour, string>? OnBead;

    /// <summary>Runs when all seats have their colours.</summary>
    public Action? OnSelected;

    readonly Stall stall = new("Choose your colour", Ramp.Green) { Box = new(64, 268, 592, 704) };
    readonly Panel panel;

    public LudoBeadSelection()
    {
        FillsParent = true;
        panel = Add(new Panel { Content = [stall] });
        SetBeadSprite();
    }

    public static LudoBeadSelection? instance => Instance;

    /// <summary>For each seat the index of its colour.</summary>
    public int[] indexList { get; private set; } = [0, 3, 2, 1];

    public List<Button> BeadButtonList { get; } = [];

    public bool IsOpen => panel.IsOpen;

    /// <summary>The button that was pressed, if any.</summary>
    public int? Chosen { get; private set; }

    public void ActiveBeadSeletionMenu() => panel.Open();

    /// <summary>Asks, unless the answer is known from the match before.</summary>
    public void AskOrRepeat(int? buttonIndex)
    {
        if (buttonIndex is { } known)
            BeadSelectionButton(known);
        else
            ActiveBeadSeletionMenu();
    }

    public void BeadSeletionMenuClose() => panel.Close();

    public void BeadSelectionButton(int buttonIndex)
    {
        Chosen = buttonIndex;
        SetGameBoard(buttonIndex);
        foreach (var (seat, colour) in indexList.Index())
            OnBead?.Invoke(seat, BeadSpriteList[colour], playerName[colour]);
        OnSelected?.Invoke();
        BeadSeletionMenuClose();
    }

    public void SetGameBoard(int buttonIndex)
    {
        int count = BeadSpriteList.Length;
        if (gameName == GameName.None || buttonIndex < 0 || buttonIndex >= count)
            return;

        indexList = [.. Enumerable.Range(0, count).Select(seat => (buttonIndex + count - seat) % count)];
        GameBoard?.Invoke(gameName switch
        {
            GameName.Ludo => ludoAngles[buttonIndex],
            GameName.Rush => rushAngles[buttonIndex],
            _ => 0,
        });
    }

    protected override void OnStarted() => SceneRenderer.Warm(panel);

    void SetBeadSprite()
    {
        foreach (var (index, colour) in BeadSpriteList.Index())
        {
            var ramp = Pieces.RampOf(colour);
            var face = new Drawing(painter =>
            {
                painter.Doily(new(123, 98), 83, ramp);
                painter.Pawn(Pieces.Pawn(colour), 123, 156, 122);
                painter.Text($"{colour}", 123, 205, TextStyle.Outlined(28, ramp));
            });
            face.FillsParent = face.Cached = true;
            BeadButtonList.Add(stall.Add(new Button("", ramp)
            {
                Name = $"{colour}",
                Box = new(40 + index % 2 * 266, 150 + index / 2 * 260, 246, 240),
                Radius = 26,
                Content = [face],
                OnClick = () => BeadSelectionButton(index),
            }));
        }
    }
}
