using Tavo.Kit;

namespace BeadSort;

/// <summary>A holder's label: its mark and how full it is, with a tick once it has all.</summary>
sealed class PercenCanvasController : Node, IWorded
{
    const float FadeSeconds = .15f, FaintOpacity = .2f;

    /// <summary>Half the label and most of the bulb.</summary>
    static readonly Vector2 BulbReach = new(120, 80);

    int? percent;
    float faintness;

    public PercenCanvasController() => Size = new(136, 52);

    public BeadType Type { get; set; }

    public string percentText { get; private set; } = "";

    public void SetPercentText(int value)
    {
        if (value == percent)
            return;
        if (percent != null && !this.IsTweening())
            this.Pop();
        (percent, percentText) = (value, $"{value}%");
    }

    public void Cheer()
    {
        this.Pop(.25f);
        Petals.Burst(Parent!, Position, 12, BeadArt.PlateOf(Type));
    }

    bool IWorded.Reads(string text) => percentText == text;

    /// <summary>Labels lie over all solids, so this one gives way to a bulb that has a catch to show.</summary>
    protected override void OnLateFrame()
    {
        var bulb = MyGameManager.Instance!.SuckerCenterPoint;
        var apart = Vector2.Abs(((SolidView)Parent!).Camera.ToDesign(bulb.WorldPosition) - DesignPosition);
        bool hidesCatch = bulb.Children.Count > 0 && apart.X < BulbReach.X && apart.Y < BulbReach.Y;
        faintness = Math.Clamp(faintness + (hidesCatch ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);
    }

    protected override void Draw(Painter painter)
    {
        painter.Fade(float.Lerp(1, FaintOpacity, faintness));
        painter.Kept(Area, (Type, IsFull: percent >= 100), Surfaces.SlabBleed, static (painter, box, look) =>
        {
            var (ramp, sign) = (BeadArt.PlateOf(look.Type), new Vector2(27, 23));
            painter.Slab(box, ramp, radius: 22, lip: 6);
            if (look.IsFull)
                painter.Sign(Signs.Tick, sign, 26, ramp.Deep);
            else
                painter.Mark(look.Type, sign, 25, Colour.White);
        });
        painter.Text(percentText, 85, 23, TextStyle.Outlined(26, BeadArt.PlateOf(Type)), maxWidth: 84);
    }
}
