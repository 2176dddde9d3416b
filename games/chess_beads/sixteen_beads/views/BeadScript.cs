/*
 * Shows one bead and turns touches on it into requests to the board. A tap goes through OnClickIt
 * to board.Pick; a drag runs TakeUp, Carry and PutDown, and ends on a target or back home. Whether
 * the bead may move is read from the board and GameData, not decided here. The board's side moves
 * it with GoTo and removes it with FlyOff.
 */
using Tavo.Kit;

namespace SixteenBeads;

/// <summary>One bead. A tap picks it; it can also be carried to one of its targets.</summary>
public sealed class BeadScript : Pressable
{
    /// <summary>
    /// A full lift takes 1/9 of a second and shows the bead at 1.17 times its size.
    /// </summary>
    const float LiftsPerSecond = 9, HoverLift = .45f, LiftGrowth = .17f;

    public readonly PlayerType type;

    /// <summary>The point on which it stands, or to which it is on its way.</summary>
    public byte beadIndex;
    public bool isAlive = true;

    readonly PlayGame board;
    readonly Picture shadow = new(BeadMarks.Shadow) { Position = new(4, -17) };
    readonly Picture Shine = new(BeadMarks.MayMove) { Active = false };
    readonly Picture beadImg;
    float lift;
    bool isCarried;

    public BeadScript(PlayGame board, byte point, PlayerType type, Sprite picture) : base($"bead{point}")
    {
        this.board = board;
        this.type = type;
        beadIndex = point;
        beadImg = new Picture(picture) { Size = new(BeadArt.BeadSize) };
        Position = GameData.positions[point];
        Size = BoardLayout.TouchSize;
        Silent = true;
        Children = [shadow, Shine, beadImg];

        Clicked += OnClickIt;
        Touch.DragBegan += _ => TakeUp();
        Touch.Dragged += Carry;
        Touch.DragEnded += _ => PutDown();
    }

    public bool IsShining => Shine.Active;

    public bool CanBePicked => board.TakesTouches && MayMove;

    protected override PointerCursor Cursor => CanBePicked ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <summary>
    /// Within a chain only the selected bead itself may go on; otherwise the point it stands on
    /// decides, so beadIndex must be up to date.
    /// </summary>
    bool MayMove => board.IsInChain ? GameData.selectedBead == this : GameData.moveableBeads.Contains(beadIndex);

    public void OnClickIt() => board.Pick(this);

    public void ShineIt()
    {
        // Can be called again after the set of movable beads changes: a bead that already shines
        // does not pop in anew.
        if (!MayMove)
            StopShine();
        else if (!IsShining)
            Shine.PopIn();
    }

    public void StopShine() => Shine.Active = false;

    /// <summary>Slides to a point; a jump swells on its way, as if it rose.</summary>
    public Tween GoTo(byte point, bool jumps)
    {
        // Set before the slide, so that the rules see the new point while the bead is still on its
        // way.
        beadIndex = point;
        // Ends a drag in progress; otherwise Carry would go on overwriting the position during the
        // slide.
        isCarried = false;
        BringToFront();
        // An unfinished slide jumps to its end first, so that two tweens do not pull at the same
        // position.
        this.KillTweens(complete: true);
        if (jumps)
            beadImg.PunchScale(.35f, GameData.MoveTime);
        return this.MoveTo(GameData.positions[point], GameData.MoveTime);
    }

    /// <summary>Leaves the game for a place beside the board.</summary>
    public void FlyOff(Vector2 place)
    {
        isAlive = false;
        LetsTouchesThrough = true;
        shadow.Active = false;
        StopShine();
        BringToFront();
        // The shares .3 and .7 add up to the whole of cutAnimTime, so the bead is back to size as
        // it arrives.
        this.ScaleTo(2, .3f * GameData.cutAnimTime).OnComplete(() => this.ScaleTo(1, .7f * GameData.cutAnimTime));
        this.MoveTo(place, GameData.cutAnimTime).SetEase(Ease.OutFlash).OnComplete(() =>
        {
            Active = false;
            Petals.Burst(board, place);
        });
    }

    protected override void OnStarted() => ShineIt();

    protected override void OnFrame()
    {
        // Picked beats hovered. A hover settles at .45, which gives a scale of 1 + .17 * .45,
        // about 1.08.
        float wanted = board.Picked == this ? 1 : IsHovered && CanBePicked ? HoverLift : 0;
        lift = lift.Towards(wanted, LiftsPerSecond * Clock.Delta);
        beadImg.Scale = new(1 + LiftGrowth * lift);
        beadImg.Position = new(0, 3 * lift);
        Shine.Size = BeadMarks.MayMove.Size * beadImg.Scale;
    }

    void TakeUp()
    {
        OnClickIt();
        // The board may turn the pick down, so only its answer in Picked starts the carrying.
        isCarried = board.Picked == this;
        if (!isCarried)
            return;

        this.KillTweens(complete: true);
        BringToFront();
    }

    void Carry(PointerEvent pointer)
    {
        if (isCarried)
            Position = Vector2.Clamp(pointer.In(board), -board.Size / 2, board.Size / 2);
    }

    void PutDown()
    {
        if (!isCarried)
            return;

        // Carrying leaves beadIndex alone, so after an interruption or a miss GoTo brings the bead
        // home and clears isCarried.
        if (!GameInput.WasInterrupted && GameData.pointIndicators.Find(target => target.Catches(Position)) is { } target)
            target.OnClickIt();
        else
            GoTo(beadIndex, jumps: false);
    }
}
