using Tavo.Kit;

namespace TeenPattie;

/// <summary>A stall with the limits and one button.</summary>
public class LimitsPanel : TablePanel
{
    public readonly LimitsList Limits = new();
    public readonly Button OkayButton = new("Okay", Ramp.Green, Signs.Tick) { Size = new(320, 92), Place = Place.Bottom.Up(90) };

    /// <summary>The one that the info button opens, and that the back key closes.</summary>
    public LimitsPanel() : this("Table limits", Ramp.Blue)
    {
        HoldsGameTime = true;
        AddCloseButton(() => Close());
    }

    protected LimitsPanel(string title, Ramp roof) : base(new Stall(title, roof) { Size = new(LimitsList.Width + 88, 572) })
    {
        Stall.Add(Limits);
        Stall.Add(OkayButton);
    }

    public void ShowPanel() => Present();
}
