/*
 * Collects the answer as text in UserInput, which the keyboard, the digit keys and the erase key
 * all edit. The pad judges nothing: PuzzleGameManager listens to SubmitAns and the field, and sets
 * ShowsWrong to lock the pad while a wrong answer is marked. OnFrame keeps the keyboard with the
 * field unless something covers the game.
 */
using Tavo.Kit;

namespace TrickyPuzzle;

/// <summary>The answer's field, the keys that fill it as the keyboard does, and the button that sends it.</summary>
sealed class AnswerPad : Node
{
    const int MostDigits = 3;

    static readonly TextStyle Figures = TextStyle.OnCream(54, FontWeight.ExtraBold);

    public readonly TextField UserInput = new("Answer")
    {
        Box = new(28, 858, 522, 84),
        Style = Figures,
        PlaceholderStyle = TextStyle.SecondOnCream(27),
        IsCentred = true,
        DigitsOnly = true,
        Limit = MostDigits,
    };

    public readonly Button EraseKey = new(PuzzleArt.Erase, Ramp.Red) { Name = "Erase", Box = new(572, 856, 124, 90), Radius = 22, Lip = 9 };
    public readonly Button SubmitAns = new("Submit", Ramp.Green, Signs.Tick) { Box = new(24, 1166, 672, 90), TextSize = 36, Lip = 10 };

    /// <summary>By their digit.</summary>
    public readonly IReadOnlyList<Button> DigitKeys;

    readonly Node ResultWrong;
    readonly Picture cross = new(PuzzleArt.Marker(isRight: false)) { Size = new(112), Place = Place.RightEdge.Left(50) };

    public AnswerPad()
    {
        FillsParent = true;
        DigitKeys = [.. Enumerable.Range(0, 10).Select(DigitKey)];
        EraseKey.Clicked += Erase;
        ResultWrong = UserInput.Add(new Drawing(PaintRedRim, "Wrong") { FillsParent = true, Active = false, Children = [cross] });
        // DigitKeys is indexed by digit, so 0 comes first there; among the children it follows 9,
        // as on the screen.
        Children = [.. DigitKeys.Skip(1), DigitKeys[0], EraseKey, UserInput, SubmitAns];
    }

    /// <summary>Meanwhile nothing can be entered.</summary>
    public bool ShowsWrong
    {
        get => ResultWrong.Active;
        set
        {
            ResultWrong.Active = value;
            Interactive = !value;
            UserInput.Style = value ? Figures with { Colour = Palette.Negative } : Figures;
            if (!value)
                return;

            UserInput.Refuse();
            cross.PopIn();
        }
    }

    // The field has the keyboard without a click, and gets it back after each press on the pad; a dialog takes it away.
    protected override void OnFrame()
    {
        if (GameInput.IsCovered)
            UserInput.Deactivate();
        else if (Focus.Holder == null && UserInput.IsUsable)
            UserInput.Activate();
    }

    static void PaintRedRim(Painter painter, Rect box)
    {
        painter.Stroke(box.Grown(6), 24, Ramp.Red.Glow.WithAlpha(.4f), 6);
        painter.Stroke(box.Grown(2), 20, Ramp.Red.Base, 5);
    }

    Button DigitKey(int digit)
    {
        // Puts 1 to 5 in the upper row and 6 to 9, then 0, in the lower. For 7, 16 % 10 is 6, so
        // row 1 and column 1; for 0, 9 gives row 1 and column 4.
        var (row, column) = Math.DivRem((digit + 9) % 10, 5);
        return new Button($"{digit}", Ramp.Blue)
        {
            Name = $"Key {digit}",
            Box = new(24 + column * 137, 968 + row * 98, 124, 84),
            TextSize = 42,
            Lip = 9,
            OnClick = () => Type(digit),
        };
    }

    void Type(int digit)
    {
        // The limit is tested before writing, so a fourth digit is refused and the text stays as
        // it is.
        if (UserInput.Text.Length < MostDigits)
            UserInput.Text += digit;
        else
            UserInput.Refuse();
    }

    /// <summary>
    /// Drops the last character, "12" to "1"; an empty text doesn't match the pattern and stays
    /// empty.
    /// </summary>
    void Erase() => UserInput.Text = UserInput.Text is [.. var kept, _] ? kept : "";
}
