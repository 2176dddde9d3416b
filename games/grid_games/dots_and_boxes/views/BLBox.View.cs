namespace BoxLine;

sealed partial class BLBox
{
    /// <summary>The tile that shows the box. A box on paper never makes one.</summary>
    public Picture rectTransform => field ??= new Picture(name: Location.ToString());

    public bool ContainsPoint(Vector2 worldPosition) => rectTransform.Holds(worldPosition);
}
