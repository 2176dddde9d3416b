/*
 * A red and a black six lie in the same place under a card back. SetTeamPointInUI shows one of
 * them by the sign of the score, then slides and turns the cover to the place that its table gives
 * for the amount. It can also play a sound and hold the cards up for a moment. The State pill
 * works apart from the score.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>A team's game points: the pips of a six that a turned card leaves open, red above zero and black below.</summary>
public sealed class VavavuZidoTeamScoreView : Node
{
    const float ArtScale = 1.24f, MoveSeconds = .25f, HoldSeconds = 1;

    static readonly Vector2 CardSize = new(70, 98);

    /// <summary>Where team TopDown's cover lies for 0 to 6 points; team LeftRight's is its mirror image.</summary>
    static readonly (float X, float Y, float Angle)[] TopDownTeamScorer =
        [(0, 0, 0), (-15, -8, 45), (0, -21, 90), (-35, 0, 0), (0, -50, 90), (-32, -65, 0), (-70, 0, 0)];

    public readonly Pill State = new("", Ramp.Peacock) { Size = new(150, 33), Position = new(0, -120), Active = false };

    readonly bool isTopDown;
    readonly Node TeamScoreHolder;
    readonly Node TeamRedPoint = Six(Suit.Heart), TeamBlackPoint = Six(Suit.Spade);
    readonly Node TeamScoreCover = CardOf(static (painter, box) => painter.Draw(CardArt.Back(CardBack.Purple), box));

    public VavavuZidoTeamScoreView(bool isTopDown)
    {
        this.isTopDown = isTopDown;
        TeamRedPoint.Active = false;
        TeamScoreHolder = new("Cards") { Children = [TeamBlackPoint, TeamRedPoint, TeamScoreCover] };
        var name = isTopDown ? new Pill("Your team", Ramp.Red) : new Pill("Opponents", Ramp.Navy);
        (name.Size, name.Position) = (new(146, 38), new(0, -82));
        Children = [TeamScoreHolder, name, State];
    }

    /// <summary>
    /// Mirrors x and the angle but not y: for one point the cover goes to (-15, -8) at 45 degrees,
    /// or to (15, -8) at -45.
    /// </summary>
    int Side => isTopDown ? 1 : -1;

    /// <summary>
    /// Zero shows the black six, but under a cover that hides it, since entry 0 has no shift and no
    /// turn.
    /// </summary>
    public void SetTeamPointInUI(int _score, bool isGain, bool _playSound, bool _playAnim)
    {
        (TeamRedPoint.Active, TeamBlackPoint.Active) = (_score > 0, _score <= 0);
        if (_playSound)
            CommonCardGameAudioClipDB.Play(clips => isGain ? clips.MATCH_WIN : clips.LOSE_MATCH);
        if (_playAnim)
            HoldUp();

        // The sign has already chosen the colour, so 3 and -3 share an entry. Anything beyond 6
        // either way stays at entry 6, with the cover fully aside.
        var (x, y, angle) = TopDownTeamScorer[Math.Min(Math.Abs(_score), TopDownTeamScorer.Length - 1)];
        // The table is in unscaled card units: 70 for six points becomes 86.8, a full card's
        // width.
        TeamScoreCover.MoveTo(ArtScale * new Vector2(Side * x, y), MoveSeconds);
        TeamScoreCover.RotateTo(Side * angle, MoveSeconds);
    }

    public void SetState(string _txt, bool _state)
    {
        // Must compare before the text is overwritten below. Setting the same text again doesn't
        // pop.
        if (_state && State.Text != _txt)
            State.Pop(.2f);
        (State.Text, State.Active) = (_txt, _state);
    }

    /// <summary>Large and towards the middle, where neither the team's name nor the game's title lies over the pips.</summary>
    void HoldUp()
    {
        Move(new(-Side * 204, -96), scale: 2);
        // Counted from the start of the move: .25 seconds to grow and 1 to hold.
        After(MoveSeconds + HoldSeconds, () => Move(Vector2.Zero, scale: 1));

        void Move(Vector2 place, float scale)
        {
            TeamScoreHolder.MoveTo(place, MoveSeconds);
            TeamScoreHolder.ScaleTo(scale, MoveSeconds);
        }
    }

    static Drawing Six(Suit suit) => CardOf((painter, box) =>
    {
        painter.Draw(CardArt.Blank, box);
        // Pips 0 to 2 go in the left column and 3 to 5 in the right, at heights -30, 0 and 30: pip
        // 4 stands right, in the middle.
        for (var pip = 0; pip < 6; pip++)
            painter.Draw(CardArt.Pip(suit), box.Centre + ArtScale * new Vector2(pip < 3 ? -16 : 16, 30 * (pip % 3 - 1)), ArtScale * 20);
    });

    static Drawing CardOf(Action<Painter, Rect> paint) => new((painter, box) =>
    {
        painter.Draw(CardArt.Shadow, box);
        paint(painter, box);
    })
    {
        Size = ArtScale * CardSize,
        Cached = true,
    };
}
