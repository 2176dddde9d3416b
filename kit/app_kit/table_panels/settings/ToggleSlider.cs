using TavoKit.UI;

/// <summary>A switch of a table's own settings. It looks and answers like those of the app's.</summary>
public sealed class ToggleSlider(string text, Sprite sign) : ToggleButton(text, sign);
