namespace PolygonMarge;

sealed partial class PMCell
{
    public PMCard? Card { get; set; }

    /// <summary>The hollow that shows the cell. A cell on paper never makes one.</summary>
    public PMHollow Hollow => field ??= new PMHollow(this) { Position = Place * PMArt.CellStep };
}
