namespace VELTO_KIT;

/// <summary>A word and a live number at the right end of the row of buttons: "Score 62".</summary>
public sealed class TallyPlate : Plate
{
    readonly Label number = new("", TextStyle.Number(34)) { Align = TextAlign.Right, Box = new(92, 14, 68, 48) };

    public TallyPlate(string caption, float x = 1372)
    {
        (Bright, Size, Place) = (true, new(180, 76), Place.At(x, 840));
        Children = [new Label(caption, TextStyle.Second(22)) { Align = TextAlign.Left, Box = new(20, 22, 72, 32) }, number];
    }

    /// <summary>Pops when it changes.</summary>
    public int Value
    {
        set
        {
            if (number.Text != $"{value}")
                number.Pop(.18f);
            number.Text = $"{value}";
        }
    }
}
