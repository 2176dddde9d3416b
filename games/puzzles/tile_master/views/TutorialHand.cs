using Tavo.Kit;

namespace TileMaster;

/// <summary>The hand of the first level.</summary>
sealed class TutorialHand : PointingHand
{
    const float PulseScale = 1.3f, PulseSeconds = .5f, MoveSeconds = .4f;

    /// <summary>Below the tile's picture, which must stay in sight.</summary>
    static readonly Vector2 Aim = new(8, -22);

    public TutorialHand() : base(103) => Active = false;

    public void PointAt(Node tile)
    {
        this.KillTweens();
        Active = true;
        Scale = Vector2.One;
        this.ScaleTo(PulseScale, PulseSeconds).SetLoops(Tween.Forever, LoopType.BackAndForth);
        this.MoveDesignTo(tile.DesignPosition + Aim, MoveSeconds);
    }

    public void Hide()
    {
        this.KillTweens();
        Active = false;
    }
}
