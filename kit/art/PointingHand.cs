namespace Tavo.Kit;

/// <summary>The hand of lessons and hints. It stands on its fingertip, so its position is what it points at.</summary>
public class PointingHand : Picture
{
    public PointingHand(float size) : base(Signs.Hand, "Hand")
    {
        Size = new(size);
        Pivot = new(.39f, .94f);
    }
}
