using Tavo.Kit;

namespace Connect4;

/// <summary>Asks for red or yellow, in the place of the menu's buttons.</summary>
sealed class C4ColourPanel : Panel
{
    public Action? OnRed, OnYellow, OnClose;

    public C4ColourPanel()
    {
        Modal = false;
        Buttons =
        [
            ColourButton(PlayerColour.Red, left: 36, () => OnRed?.Invoke()),
            ColourButton(PlayerColour.Yellow, left: 322, () => OnYellow?.Invoke()),
        ];
        Body.Add(new Stall("Choose your colour", Ramp.Green)
        {
            Box = new(48, 900, 624, 324),
            OnClose = () => OnClose?.Invoke(),
            Children = Buttons,
        });
    }

    public IReadOnlyList<Button> Buttons { get; }

    static Button ColourButton(PlayerColour colour, float left, Action choose) => new(colour.ToString(), Pieces.RampOf(colour))
    {
        Box = new(left, Stall.ContentTop, 266, 132),
        Radius = 28,
        Indent = 90,
        OnClick = choose,
        Content = [new Picture(Pieces.Disc(colour)) { Place = Place.At(64, 61), Size = new(84) }],
    };
}
