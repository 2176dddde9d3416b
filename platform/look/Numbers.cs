using System.Globalization;

namespace Tavo.Platform;

/// <summary>Numbers as players read them.</summary>
public static class Numbers
{
    const string ThinSpace = "\u2009";

    static readonly NumberFormatInfo ThinGaps = new() { NumberGroupSeparator = ThinSpace };

    /// <summary>Thousands set apart by a thin gap: 24 350.</summary>
    public static string Grouped(long number) => number.ToString("#,0", ThinGaps);
}
