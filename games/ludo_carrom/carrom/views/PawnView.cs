namespace CARROM;

/// <summary>A piece's picture: it follows the piece, sinks into a pocket and is put back.</summary>
public sealed class PawnView : Picture
{
    const float ShakeSeconds = .8f, VanishSeconds = .2f, ReturnSeconds = .35f;

    readonly Pawn pawn;

    public PawnView(Pawn pawn) : base(CarromArt.Of(pawn.mCurrentType))
    {
        this.pawn = pawn;
        Size = new(Measures.PawnWidth);
        Position = pawn.At;
    }

    public bool IsFallen => pawn.mIsPot;

    public void Fall(Vector2 hole)
    {
        this.KillTweens();
        this.Sink(hole);
        this.PunchRotation(20, ShakeSeconds, swings: 2).OnComplete(() => Active = false);
        this.FadeTo(0, VanishSeconds).SetDelay(ShakeSeconds - VanishSeconds);
        Petals.Burst(Parent!.Parent!, hole, scale: .7f);
    }

    /// <summary>Stops a fall that is still being shown, whose end would hide the piece.</summary>
    public void Return()
    {
        this.KillTweens();
        (Active, Position, Opacity, Scale) = (true, pawn.At, 0, new(2.2f));
        BringToFront();
        this.FadeTo(1, ReturnSeconds / 2);
        this.ScaleTo(1, ReturnSeconds).SetEase(Ease.OutBounce);
    }

    protected override void OnLateFrame()
    {
        if (!IsFallen)
            Position = pawn.Drawn;
    }
}
