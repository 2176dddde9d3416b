namespace BubbleShooter;

/// <summary>The edges of the playfield on a screen of some shape: it keeps its width and its foot, and grows at the top.</summary>
/// <param name="Aspect">Width to height.</param>
readonly record struct CameraAdjust(float Aspect)
{
    const float defaultorthographicSize = 5, defaultAspect = .5625f, defaultRatio = defaultorthographicSize * defaultAspect;

    /// <summary>A shot turns when its rim, not its middle, reaches the edge of the screen.</summary>
    const float LeftRightPadding = -.25f;

    const float TopBottomPadding = .3f;

    /// <summary>The window shows this shape, whatever its own.</summary>
    public static CameraAdjust Design => new(defaultAspect);

    public float HalfHeight => defaultRatio / Aspect;

    public float Top => 2 * HalfHeight - defaultorthographicSize;

    /// <summary>How far the side walls stand from the middle.</summary>
    public float SideWall => defaultRatio + LeftRightPadding;

    /// <summary>Where a fire ball ends.</summary>
    public float FireCollider => Top + TopBottomPadding;

    /// <summary>Where what falls is out of sight.</summary>
    public float BottomTrigger => -defaultorthographicSize - TopBottomPadding;
}
