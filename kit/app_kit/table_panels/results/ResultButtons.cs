namespace Tavo.Kit;

/// <summary>The two ways on from the end of a match, along the foot of the paper that holds them.</summary>
public sealed class ResultButtons : Node
{
    public const string PlayAgain = "Play again";

    const float Height = 92, Margin = 36, MenuWidth = 160, Gap = 16;

    public ResultButtons(float paperWidth, Action playAgain, Action menu, string again = PlayAgain)
    {
        float width = paperWidth - 2 * Margin;
        Size = new(width, Height);
        Place = Place.Bottom.Up(42 + Height / 2);
        Add(new Button(again, Ramp.Green, Signs.Restart)
        {
            Box = new(0, 0, width - MenuWidth - Gap, Height),
            RestartsGame = true,
            OnClick = playAgain,
        });
        Add(new Button("Menu", Ramp.Blue)
        {
            Box = new(width - MenuWidth, 0, MenuWidth, Height),
            TextSize = 30,
            LeavesGame = true,
            OnClick = menu,
        });
    }
}
