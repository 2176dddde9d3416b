namespace TavoKit.Utility;

/// <summary>The overlay behind which scenes change, and which covers the app's start.</summary>
public sealed class LoadingScreen : Overlay<LoadingScreen>;
