/*
 * Offers a cross toggle and a circle toggle in one group and tells the first player's symbol from
 * the order of the toggle names, not from which toggle is on. Each change in the group restyles
 * both labels.
 */
namespace TicTacToe;

/// <summary>The two symbols as toggles. The first one is the symbol with which the first player begins.</summary>
sealed class TTTSymbolChooser : Row
{
    const string CrossToggle = "X_Toggle";

    static readonly Colour ChosenText = new(0, 1 / 3f, 2 / 3f);

    readonly string[] symbleConfigTGNames = [CrossToggle, "O_Toggle"];
    readonly ToggleGroup symbleConfigTG = new();

    public TTTSymbolChooser()
    {
        foreach (string name in symbleConfigTGNames)
            Add(new Toggle(name) { Size = new(96), Group = symbleConfigTG, Children = [new Label(name[..1]) { Name = "Label" }] });
        // Turned on before the handler is attached, so building the row styles nothing; the labels
        // wait for MarkChosen.
        symbleConfigTG.Toggles[0].IsOn = true;
        symbleConfigTG.Changed += _ => MarkChosen();
    }

    public SYMBOLS FirstSymbol => symbleConfigTGNames is [not CrossToggle, CrossToggle, ..] ? SYMBOLS.CIRCLE : SYMBOLS.CROSS;

    public void MarkChosen()
    {
        var plain = TextStyle.Plain(64, FontWeight.ExtraBold);
        foreach (var toggle in symbleConfigTG.Toggles)
            toggle.Children.OfType<Label>().First().Style = toggle.IsOn ? plain with { Colour = ChosenText, Drop = 0 } : plain;
    }
}
