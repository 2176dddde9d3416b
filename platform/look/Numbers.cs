using System.Globalization;

namespace Tavo.Platform;

/// <summary>Numbers as players read them.</summary>
public static class Numbers
{
    const string ThinSpace = "\u2009";

    static readonly NumberFormatInfo ThinGaps = new() { NumberGroupSeparator = ThinSpace };
    static readonly (long Unit, char Letter)[] Units = [(1_000_000_000, 'B'), (1_000_000, 'M'), (1_000, 'K')];

    /// <summary>Thousands set apart by a thin gap: 24 350.</summary>
    public static string Grouped(long number) => number.ToString("#,0", ThinGaps);

    /// <summary>950, 4.3K, 18K, 1.2M. Cut off rather than rounded, so it never claims more than there is.</summary>
    public static string Short(long number)
    {
        foreach (var (unit, letter) in Units)
        {
            decimal count = (decimal)number / unit;
            if (Math.Abs(count) < 1)
                continue;

            decimal shown = Math.Round(count, Math.Abs(count) < 10 ? 1 : 0, MidpointRounding.ToZero);
            return shown.ToString("0.#", CultureInfo.InvariantCulture) + letter;
        }

        return number.ToString(CultureInfo.InvariantCulture);
    }
}
