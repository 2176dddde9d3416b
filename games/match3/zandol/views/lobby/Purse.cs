/*
 * Writes the number with its digits grouped and pops the pill when a shown value changes, so the
 * first balance appears without a pop.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The balance of chips.</summary>
public sealed class Purse : Pill
{
    public Purse() : base("", Ramp.Peacock) => (Size, Icon) = (new(208, 56), Signs.Chip);

    public int Balance
    {
        get;
        set
        {
            if (Text != "" && value != field)
                this.Pop(.12f);
            Text = Numbers.Grouped(field = value);
        }
    }
}
