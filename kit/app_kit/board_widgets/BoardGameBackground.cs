/*
 * Paints a two-colour gradient on the picture of its own node. RandomColor and SetColor choose the
 * colours, and both end in UpdateColor, which does nothing if the node is not a Picture. On start
 * a random choice is made unless m_autoColorSet is off.
 */
namespace TavoUI;

public sealed record BGColor(Colour TopColor, Colour BottomColor);

/// <summary>Colours the picture that carries it from top to bottom.</summary>
public sealed class BoardGameBackground : Component
{
    public List<BGColor?> m_bgColors =
        [.. new[] { Ramp.Blue, Ramp.Green, Ramp.Purple, Ramp.Red }.Select(ramp => new BGColor(ramp.Light, ramp.Base))];

    /// <summary>A random pair comes from the list instead of being made up.</summary>
    public bool isRandomListColor;

    public bool m_autoColorSet = true;

    Picture? _uiGradient;

    public void RandomColor()
    {
        if (isRandomListColor)
        {
            Use(Chance.Pick(m_bgColors));
            return;
        }

        // The ranges lie apart, so the top is lighter than the bottom by about .3 or more in each
        // channel.
        var bottom = ColourBetween(.2f, .35f);
        UpdateColor(ColourBetween(.65f, .85f), bottom);
    }

    public void SetColor(int colorIndex)
    {
        Log.Info($"SetColor  :   {colorIndex}");
        // An index outside the list throws.
        Use(m_bgColors[colorIndex]);
    }

    public void UpdateColor(Colour topColor, Colour bottomColor)
    {
        if (_uiGradient != null)
            BGGradientController.Paint(_uiGradient, topColor, bottomColor);
    }

    protected override void OnCreated() => _uiGradient = Node as Picture;

    protected override void OnStarted()
    {
        if (m_autoColorSet)
            RandomColor();
    }

    static Colour ColourBetween(float least, float most) =>
        new(Chance.Range(least, most), Chance.Range(least, most), Chance.Range(least, most));

    /// <summary>
    /// An empty entry in the list leaves the present colours as they are.
    /// </summary>
    void Use(BGColor? pair)
    {
        if (pair != null)
            UpdateColor(pair.TopColor, pair.BottomColor);
    }
}
