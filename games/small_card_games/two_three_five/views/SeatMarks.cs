using Tavo.Kit;

namespace ThreeTwoFive;

/// <summary>What a seat wears: its target, its tricks, and the signs that it leads or chooses trump.</summary>
public sealed class SeatMarks : Node
{
    const float SlideSeconds = .4f;

    // From the middle of the face, y up: of the person, the right and the left seat, and of a bot that is pulled from.
    static readonly Pose[] homes =
    [
        new(Face: Place.At(118, 732), Target: new(64, 50), Tilt: -10, Tricks: new(186, -100)),
        new(Face: Place.At(1484, 346), Target: new(-66, 28), Tilt: 10, Tricks: new(0, -156)),
        new(Face: Place.At(116, 346), Target: new(66, 28), Tilt: -10, Tricks: new(0, -156)),
    ];

    static readonly Pose top = new(Face: Place.At(800, 88), Target: new(-64, 34), Tilt: 10, Tricks: new(304, 0));

    // A bubble rises above its seat, and over the top seat there is no room for that.
    static readonly Place topBubble = Place.At(690, 184);

    static readonly (Vector2 Place, Vector2 Tail)[] speeches =
        [(new(78, 146), new(-68, -58)), (new(-40, 128), new(30, -54)), (new(40, 128), new(-30, -54))];

    public readonly TrickLabel Tricks = new() { Active = false };
    public readonly Pill Lead = new("Lead", Ramp.Orange) { Size = new(84, 40), Position = new(0, 80), Active = false };

    readonly Node holder, bubble;
    readonly Pose home;
    readonly Picture target = new();
    readonly Speech choosing;

    /// <param name="holder">The node of the seat's face, which moves with the marks.</param>
    /// <param name="bubble">The seat's emotions, which move too.</param>
    public SeatMarks(Node holder, Node bubble, int seat) : base($"Marks {seat}")
    {
        (this.holder, this.bubble, home) = (holder, bubble, homes[seat]);
        choosing = new Speech(seat == 0 ? "Choosing trump" : ThreeTwoFiveTrumpSelector.BotCaption)
        {
            TextSize = 23,
            Position = speeches[seat].Place,
            Tail = speeches[seat].Tail,
            Active = false,
        };
        (Place, target.Position, target.Rotation, Tricks.Position) = (home.Face, home.Target, home.Tilt, home.Tricks);
        Children = [Tricks, target, Lead, choosing];
    }

    AvatarUI Avatar => holder.Find<AvatarUI>()!;

    public void ShowTricks(int won, int goal)
    {
        if (goal != Tricks.Target)
        {
            target.Sprite = ThreeTwoFiveArt.Target(goal);
            target.PopIn();
        }
        Tricks.Show(won, goal);
    }

    public void ShowLead(bool state) => Show(Lead, state);

    public void ShowChoosing(bool state)
    {
        Show(choosing, state);
        Avatar.Loader.ShowGlow(state);
    }

    /// <summary>To the empty top seat, above the tray, or back. Up there the plate lies beside the face.</summary>
    public void SlideTo(bool middle, Action? arrived)
    {
        var pose = middle ? top : home;
        Avatar.SetScoreboxView(middle ? ProfileViewOptions.SIDE_BY_SIDE : ProfileViewOptions.TOP_DOWN);
        Avatar.Loader.StarImage.Opacity = middle ? 0 : 1;
        holder.MoveAnchoredTo(pose.Face.Offset, SlideSeconds);
        bubble.MoveAnchoredTo((middle ? topBubble : home.Face).Offset, SlideSeconds);

        // The left seat's bubble leans to the right, where it would cover the face.
        bubble.Scale = new(middle && home.Target.X > 0 ? -1 : 1, 1);
        target.MoveTo(pose.Target, SlideSeconds);
        target.RotateTo(pose.Tilt, SlideSeconds);
        Tricks.MoveTo(pose.Tricks, SlideSeconds);
        this.MoveAnchoredTo(pose.Face.Offset, SlideSeconds).OnComplete(arrived);
    }

    static void Show(Node sign, bool state)
    {
        if (state && !sign.Active)
            sign.PopIn();
        sign.Active = state;
    }

    sealed record Pose(Place Face, Vector2 Target, float Tilt, Vector2 Tricks);
}
