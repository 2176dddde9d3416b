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
    readonly Node cards = new("Cards") { FillsParent = true };
    readonly Picture awaited = new(CardArt.Slot) { Active = false };

    public PatienceTable(IEnumerable<PileView> piles)
    {
        views = [.. piles];
        FillsParent = true;
        Children = [new CardBuilder { m_CardTemplates = [() => new PatienceFace()] }, .. views, cards, Ghosts];
        Components = [Hand, new CommonCardGameAudioClipDB()];
        cards.Add(awaited);
    }

    public CarriedRun Hand { get; } = new();

    public GhostCards Ghosts { get; } = new();

    public IEnumerable<Pile> Piles => views.Select(view => view.Pile);

    public PileView this[Pile pile] => Array.Find(views, view => view.Pile == pile)!;

    public PatienceFace FaceOf(PatienceCard card) => faces[card];

    public Pile PileOf(PatienceCard card) => faces[card].Home is { } home && home.Contains(card) ? home : Search(card);

    /// <summary>Makes the faces of all cards where they lie, and paints ahead what they will show.</summary>
    public List<PatienceFace> BuildFaces()
    {
        foreach (var view in views)
        {
            foreach (var (index, card) in view.Pile.Index())
                faces[card] = PatienceFace.Build(card, cards, view.SpotOf(index));
        }
        ShowSides(0);
        Follow(0);

        var fronts = faces.Keys.Select(card => CardArt.PatienceFace((Suit)card.CardType, card.Value)).Distinct();
        foreach (var size in views.Select(view => view.Size).Distinct())
            Sprite.Warm([.. fronts, CardBuilder.Instance!.BackImage, CardArt.Shadow, CardArt.Slot], size);
        return [.. faces.Values];
    }

    /// <summary>Sends every face that is not where its list says, and calls back when they have arrived: at once if there is none.</summary>
    public void Follow(float seconds, Action? then = null)
    {
        List<PatienceFace> due = [];
        foreach (var view in views)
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

    /// <summary>Sends one face ahead of the others, at a pace of its own.</summary>
    public void Send(PatienceCard card, float seconds, Action? arrived = null) => Move(Claim(card, out _), seconds, arrived);

    /// <summary>For a face that the caller flies to <paramref name="goal"/> by a way of its own.</summary>
    public PatienceFace Claim(PatienceCard card, out Spot goal)
    {
        var pile = PileOf(card);
        Aim(this[pile], pile.IndexOf(card));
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
