namespace ZandolMatch3;

public static class WheelRules
{
    /// <summary>The segment under the pointer of a wheel that has turned by an angle.</summary>
    public static int SegmentAt(float degrees, int segments, float offset, bool clockwise)
    {
        float turned = ((degrees + offset + 180 + 360 / segments) % 360 + 360) % 360;
        int segment = (int)(turned / 360 * segments);
        return (clockwise ? segment : segments - segment) % segments;
    }
}
