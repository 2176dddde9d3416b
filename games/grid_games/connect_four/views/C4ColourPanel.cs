/*
 * Asks for the disc colour with two buttons, red on the left and yellow on the right, whose
 * handlers C4Menu supplies.
 */
using Tavo.Kit;
using TavoUI;

namespace Connect4;

sealed class C4ColourPanel : MenuQuestion
{
    public Action? OnRed, OnYellow;

    public C4ColourPanel() : base("Choose your colour", height: 324)
    {
        // The lambdas read OnRed and OnYellow at the click, so handlers can be set after
        // construction; an unset one does nothing.
        AddAnswer(ColourButton(PlayerColour.Red, left: 36, () => OnRed?.Invoke()));
        AddAnswer(ColourButton(PlayerColour.Yellow, left: 322, () => OnYellow?.Invoke()));
    }

    static Button ColourButton(PlayerColour colour, float left, Action choose) => new(colour.ToString(), Pieces.RampOf(colour))
    {
        Box = new(left, Stall.ContentTop, 266, 132),
        Radius = 28,
        Indent = 90,
        OnClick = choose,
        Content = [new Picture(Pieces.Disc(colour)) { Place = Place.At(64, 61), Size = new(84) }],
    };
}
