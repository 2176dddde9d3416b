using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>
/// The piles and their faces. A game changes the piles' lists and then lets the faces follow; so a newer change may
/// overtake one that is still being shown. All faces lie in one layer, the one that moved last on top.
/// </summary>
public sealed class PatienceTable : Node
{
    readonly PileView[] views;
    readonly Dictionary<PatienceCard, PatienceFace> faces = [];
    readonly Node hollows = new("Places") { FillsParent = true };
    readonly Node cards = new("Cards") { FillsParent = true };
    readonly Picture awaited = new(CardArt.Slot) { Active = false };
    CardParade? parade;

    public PatienceTable(IEnumerable<PileView> piles)
    {
        views = [.. piles];
        FillsParent = true;
        Children = [new CardBuilder { m_CardTemplates = [() => new PatienceFace()] }, hollows, cards, Ghosts];
        Components = [Hand, new CommonCardGameAudioClipDB()];
        cards.Add(awaited);
        foreach (var view in views)
            hollows.Add(view);
    }

    public CarriedRun Hand { get; } = new();

    public GhostCards Ghosts { get; } = new();

    public IEnumerable<Pile> Piles => views.Select(view => view.Pile);

    public PileView this[Pile pile] => Array.Find(views, view => view.Pile == pile)!;

    /// <summary>The number of a place in a row of piles; 0 for any other node.</summary>
    public static int NumberOf(Pile[] row, Node place) => place is PileView view && row.Contains(view.Pile) ? view.Pile.Number : 0;

    public PileView? PlaceOf(Pile[] row, int number) => row.ElementAtOrDefault(number - 1) is { } pile ? this[pile] : null;

    public PatienceFace FaceOf(PatienceCard card) => faces[card];

    public Pile PileOf(PatienceCard card) => faces[card].Home is { } home && home.Contains(card) ? home : Search(card);

    public (Pile Pile, int Index) Whereabouts(PatienceFace face)
    {
        var pile = PileOf(face.Card);
        return (pile, pile.IndexOf(face.Card));
    }

    public PatienceFace? TopFaceOf(Pile? pile) => pile?.Top is { } card ? faces[card] : null;

    /// <summary>Makes the face of a card that has just been laid on a pile. <see cref="Prepare"/> follows the last.</summary>
    public PatienceFace BuildFace(PatienceCard card)
    {
        var face = faces[card] = PatienceFace.Build(card, cards, this[Search(card)].Base);
        if (!card.FaceUp)
            face.Flip(0);
        return face;
    }

    /// <summary>Puts the new faces in their places, and paints ahead what they and the hints will show.</summary>
    public void Prepare()
    {
        Follow(0);
        var fronts = faces.Keys.Select(card => CardArt.PatienceFace((Suit)card.CardType, card.Value)).Distinct();
        foreach (var size in views.Select(view => view.Size).Distinct())
            Sprite.Warm([.. fronts, CardBuilder.Instance!.BackImage, CardArt.Shadow, CardArt.Slot], size);
        GhostCards.Warm();
    }

    /// <summary>Destroys the cards of a pile, with their faces.</summary>
    public void Clear(Pile pile)
    {
        foreach (var card in pile)
        {
            faces[card].Destroy();
            faces.Remove(card);
        }
        pile.Clear();
    }

    public void Clear()
    {
        parade?.Destroy();
        (cards.LetsTouchesThrough, hollows.Opacity) = (false, 1);
        foreach (var pile in Piles)
            Clear(pile);
    }

    /// <summary>Sends all cards round the felt for good, each pile from its top, and calls back when the last has joined.</summary>
    public void Parade(Rect felt, Action then)
    {
        cards.LetsTouchesThrough = true;
        parade = Add(new CardParade(Piles.SelectMany(Enumerable.Reverse).Select(FaceOf), felt));
        parade.Animate(CardParade.Seconds, share => hollows.Opacity = 1 - share).OnComplete(then);
    }

    /// <summary>Sends every face that is not where its list says, and calls back on arrival: at once if there is none.</summary>
    public void Follow(float seconds, Action? then = null) => Follow(views, seconds, then);

    /// <summary>The same for one pile alone.</summary>
    public void Follow(Pile pile, float seconds, Action? then = null) => Follow([this[pile]], seconds, then);

    /// <summary>Sends one face ahead of the others, at a pace of its own.</summary>
    public void Send(PatienceCard card, float seconds, Action? arrived = null) => Move(Claim(card, out _), seconds, arrived);

    /// <summary>For a face that the caller flies to <paramref name="goal"/> by a way of its own.</summary>
    public PatienceFace Claim(PatienceCard card, out Spot goal)
    {
        var (pile, index) = Whereabouts(faces[card]);
        Aim(this[pile], index);
        goal = faces[card].Goal;
        return faces[card];
    }

    /// <summary>Turns every face that shows the wrong side, and calls back when they have turned: at once if there is none.</summary>
    public void ShowSides(float seconds, Action? then = null)
    {
        var due = faces.Values.Where(face => face.Flipped == face.Card.FaceUp).ToList();
        foreach (var face in due)
            face.Flip(seconds, face == due[^1] ? then : null);
        if (due.Count == 0)
            then?.Invoke();
    }

    /// <summary>Marks the pile that would take the cards in the hand, or none.</summary>
    public void Await(Pile? pile)
    {
        awaited.Active = pile != null;
        if (pile == null)
            return;

        var spot = this[pile].NextSpot;
        (awaited.Position, awaited.Size) = (spot.Position, spot.Size * 1.08f);
        awaited.SendToBack();
    }

    /// <summary>Of two that are equally near, the first.</summary>
    public Pile NearestByX(IEnumerable<Pile> piles, Vector2 place) => piles.MinBy(pile => MathF.Abs(this[pile].Position.X - place.X))!;

    public Gesture TapOn(Pile pile) => Gesture.Tap(this[pile].SpotOf(Math.Max(0, pile.TopIndex)).Position);

    /// <summary>Takes the card by the strip that shows of it.</summary>
    public Gesture DragOf(Pile pile, int index, Pile target)
    {
        var from = this[pile].SpotOf(index);
        var grip = new Vector2(0, from.Size.Y * .38f);
        return Gesture.Drag(from.Position + grip, this[target].NextSpot.Position + grip);
    }

    static void Move(PatienceFace face, float seconds, Action? arrived)
    {
        face.Grow(face.Goal.Scale, seconds);
        if (face.Rotation != 0)
            face.Tilt(0, seconds);
        face.Slide(face.Goal.Position, seconds, arrived: arrived);
    }

    void Follow(PileView[] places, float seconds, Action? then)
    {
        List<PatienceFace> due = [];
        foreach (var view in places)
        {
            for (var index = 0; index < view.Pile.Count; index++)
            {
                if (Aim(view, index))
                    due.Add(faces[view.Pile[index]]);
            }
        }

        foreach (var face in due)
            Move(face, seconds, face == due[^1] ? then : null);
        if (due.Count == 0)
            then?.Invoke();
    }

    Pile Search(PatienceCard card) => Piles.First(pile => pile.Contains(card));

    /// <summary>Gives a face its goal, and says whether that is news to it.</summary>
    bool Aim(PileView view, int index)
    {
        var (pile, goal) = (view.Pile, view.SpotOf(index));
        var face = faces[pile[index]];
        face.Cover = index < pile.TopIndex ? faces[pile[index + 1]] : null;
        if (face.Home == pile && face.Goal == goal)
            return false;

        if (face.Home != pile)
            face.BringToFront();
        (face.Home, face.Goal) = (pile, goal);
        return true;
    }
}
