namespace Ludo;

/// <summary>The stall that lists the themes, two to a row.</summary>
sealed class LudoThemeMenu : Panel
{
    int count;

    public LudoThemeMenu() => Stall = Body.Add(new Stall("Themes", Ramp.Blue) { Box = new(44, 60, 632, 1144), OnClose = Decline });

    public Stall Stall { get; }

    /// <summary>For the close button and the back key.</summary>
    public Action? OnClose { get; set; }

    public LudoTheme AddTheme(ThemeLook look)
    {
        var (row, column) = Math.DivRem(count++, 2);
        return Stall.Add(new LudoTheme(look) { Place = Place.At(166 + column * 300, 296 + row * 324) });
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, Decline, () => IsOpen);

    void Decline() => OnClose?.Invoke();
}
