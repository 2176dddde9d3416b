namespace ThreeTwoFive;

/// <summary>The table's switches for tests and development.</summary>
public sealed class TTFControlGlobals : Singleton<TTFControlGlobals>
{
    /// <summary>Off, the pack is dealt in the order that it has.</summary>
    public bool enableShuffle = true;

    public static TTFControlGlobals? backDoor => Instance;
}
