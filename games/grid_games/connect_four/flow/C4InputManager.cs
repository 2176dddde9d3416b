namespace Connect4;

/// <summary>Turns presses, slides and clicks on the columns into moves, and keeps the waiting disc over the aimed one.</summary>
sealed class C4InputManager : Singleton<C4InputManager>
{
    const int NoColumn = -1;

    public required C4Layout layout;

    /// <summary>The area that takes touches: the board and the lane above it.</summary>
    public required Node buttonsParent;
    public required C4Aim gamePieceActorRT;

    public bool lockInput = true;

    readonly List<Pressable> buttons = [];
    C4Game? game;
    Action<int>? playAction;
    int downIndex = NoColumn;
    int enterIndex = NoColumn;

    public static C4InputManager? instance => Instance;

    /// <summary>One for each column, from the left.</summary>
    public IReadOnlyList<Pressable> Buttons => buttons;

    public void Init(C4Game game, Action<int> playAction)
    {
        this.game = game;
        this.playAction = playAction;
        while (buttons.Count < layout.columns)
            buttons.Add(buttonsParent.Add(ColumnButton(buttons.Count)));
        lockInput = false;
    }

    public void TaskOnClick(int columnIndex)
    {
        if (lockInput)
            return;

        gamePieceActorRT.Column = columnIndex;
        playAction?.Invoke(columnIndex);
    }

    /// <summary>A pointer that moves takes the disc back from the keyboard.</summary>
    public void PointerEnter(int columnIndex)
    {
        enterIndex = columnIndex;
        Focus.Clear();
    }

    public void PointerDown(int columnIndex) => downIndex = columnIndex;

    /// <summary>Plays the column that a press has slid to. Without a slide, the click that follows plays.</summary>
    public void PointerUp(int columnIndex)
    {
        bool hasSlid = columnIndex == downIndex && enterIndex != NoColumn && enterIndex != downIndex;
        downIndex = NoColumn;
        if (hasSlid && !GameInput.WasInterrupted && C4Utility.IsMouseInSideArea(buttonsParent))
            TaskOnClick(enterIndex);
    }

    /// <summary>Answers a move into a full column.</summary>
    public void Refuse()
    {
        gamePieceActorRT.ShakeDisc();
        C4SoundFx.instance?.PlayRefusal();
    }

    protected override void OnLateFrame()
    {
        if (game == null)
            return;

        // The keyboard's focus goes before a resting pointer.
        var aim = gamePieceActorRT;
        int focused = buttons.FindIndex(static button => button.IsFocused);
        int column = focused != NoColumn ? focused : enterIndex;
        if (column != NoColumn)
            aim.Column = column;

        bool holdsDisc = game.AwaitsColumn || (downIndex != NoColumn && !game.gameFinish);
        aim.DiscColour = holdsDisc ? game.sides.ColourOf(game.round) : null;
        aim.LandingRow = game.AwaitsColumn ? game.board.LandingRow(column) : null;
    }

    Pressable ColumnButton(int column)
    {
        var button = new Pressable($"Column {column + 1}")
        {
            Box = new(column * C4Layout.Cell, 0, C4Layout.Cell, buttonsParent.Size.Y),
            Silent = true,
            OnClick = () => TaskOnClick(column),
        };
        button.Touch.Entered += _ => PointerEnter(column);
        button.Touch.Exited += _ => enterIndex = NoColumn;
        button.Touch.Pressed += _ => PointerDown(column);
        button.Touch.Released += _ => PointerUp(column);
        return button;
    }
}
