namespace Tavo.Kit;

/// <summary>A stall over a card table. It shrinks where the screen is too narrow for it.</summary>
public abstract class TablePanel : Panel
{
    const float RoofAndCloseButton = 72;

    protected TablePanel(Stall stall) => Stall = Body.Add(stall);

    public Stall Stall { get; }

    /// <summary>The stall's scale where there is room for it.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>Paints the closed panel ahead, so that it opens without a hitch.</summary>
    public void Warm()
    {
        Fit();
        SceneRenderer.Warm(this);
    }

    protected void Present()
    {
        Fit();
        Open();
    }

    /// <summary>Gives the stall the red button, which the back key presses too.</summary>
    protected Button AddCloseButton(Action close)
    {
        var button = Stall.AddCloseButton(close);
        BackKey.Register(this, BackRank.Dialog, button.Click, () => IsOpen);
        return button;
    }

    /// <summary>Gives the stall its size on this screen.</summary>
    protected virtual void Fit() => Stall.Scale = new(MathF.Min(Zoom, Screen.Size.X / (Stall.Size.X + RoofAndCloseButton)));
}
