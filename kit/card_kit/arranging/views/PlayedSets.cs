using NineCardGame;
using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Where a seat's set goes. Points count from the upper left of the screen.</summary>
/// <param name="Start">Where a bot's cards appear.</param>
/// <param name="Step">From card to card, in the units of the hand's slots.</param>
/// <param name="Arrow">Where the arrow stands when this set has won.</param>
/// <param name="Degrees">The arrow's turn then, anticlockwise from straight up.</param>
public sealed record SetSpot(Vector2 Start, Vector2 End, float Step, Vector2 Arrow, float Degrees)
{
    /// <summary>What lies on <see cref="End"/>: 0 the first card, 1 the last.</summary>
    public float Anchor { get; init; } = .5f;
}

/// <summary>The middle of the table: the sets fly in, an arrow and a named frame mark the best, and all gather at its seat.</summary>
public sealed class PlayedSets : Node
{
    const float FlightSeconds = .5f, GatherSeconds = .65f, AppearSeconds = .15f;
    const float AppearingWidth = 92, GatheredScale = .5f, PlateWidth = 176, PlateInset = 14;

    // In seconds.
    public float aiCardHoldTime = .3f;
    public float cardVanishingWaitTime = .3f;
    public float waitForNextPlayTime = .5f;

    readonly IReadOnlyList<SetSpot> spots;
    readonly Node[] MidPoolHolderParents;
    readonly Node frame = new Drawing(PaintFrame) { Opacity = 0 };
    readonly GroupPlate plate = new(38);
    readonly WinnerArrow IndicatorImage = new();

    /// <param name="spots">By seat.</param>
    public PlayedSets(IReadOnlyList<SetSpot> spots)
    {
        this.spots = spots;
        MidPoolHolderParents = [.. spots.Select((_, seat) => new Node($"Set {seat}"))];
        (FillsParent, LetsTouchesThrough) = (true, true);
        Children = [frame, .. MidPoolHolderParents, plate, IndicatorImage];
    }

    /// <summary>From the left.</summary>
    public List<LooseCard> SetOf(int seat) => [.. MidPoolHolderParents[seat].Children.Cast<LooseCard>()];

    /// <summary>A bot's set: its cards appear before its seat, face up.</summary>
    public void Play(int seat, List<NineCard> cards, Action landed)
    {
        var faces = cards.ConvertAll(card => LooseCard.Build(card.CardType, card.Value, MidPoolHolderParents[seat]));
        foreach (var face in faces)
        {
            (face.Position, face.Scale) = (Local(spots[seat].Start), Vector2.Zero);
            face.ShowFace(true);
            face.GrowTo(AppearingWidth, AppearSeconds);
        }
        After(aiCardHoldTime, () => Fly(seat, landed));
    }

    /// <summary>The person's set, out of the hand.</summary>
    public void Play(int seat, List<LooseCard> faces, Action landed) => After(aiCardHoldTime, () =>
    {
        faces.ForEach(face => face.SetParent(MidPoolHolderParents[seat]));
        Fly(seat, landed);
    });

    /// <param name="name">Of the winning set.</param>
    /// <param name="delay">Until the cards leave for <paramref name="seat"/>.</param>
    /// <param name="gathered">Runs when they are there and begin to vanish.</param>
    public void ShowWinner(int winner, string name, Node seat, float delay, Action gathered, Action done)
    {
        var set = SetOf(winner);
        frame.Position = (set[0].Position + set[^1].Position) / 2;
        frame.Size = set[^1].Position - set[0].Position + CardVisual.TableSize;
        frame.FadeTo(1, AppearSeconds);
        plate.Position = frame.Position - new Vector2(0, frame.Size.Y / 2 - PlateInset);
        plate.Show(new GroupTag(name, Ramp.Gold, null), frame.Position.X, PlateWidth);
        IndicatorImage.ShowWinningIndictor(Local(spots[winner].Arrow), spots[winner].Degrees);
        Sounds.Bid(winner == 0 ? 7 : 0).Play();
        StartRoutine(Gather(DesignToLocal(seat.DesignPosition), delay, gathered, done));
    }

    /// <summary>Clears the middle at once, with the winner's marks.</summary>
    public void CleanMidPool()
    {
        HideMarks();
        DeactiveMidPool();
    }

    static Vector2 Local(Vector2 point) => (point - Grounds.TableSize / 2) * new Vector2(1, -1);

    static void PaintFrame(Painter painter, Rect set)
    {
        painter.Fill(set.Grown(15), 28, Ramp.Gold.Light.WithAlpha(.3f));
        painter.Fill(set.Grown(8), 21, Ramp.Gold.Light);
    }

    void Fly(int seat, Action landed)
    {
        var (set, spot) = (SetOf(seat), spots[seat]);
        foreach (var (place, face) in set.Index())
        {
            var x = (place - spot.Anchor * (set.Count - 1)) * spot.Step * ArrangingHand.HolderScale;
            face.Tilt(0, FlightSeconds);
            face.Grow(Vector2.One, FlightSeconds);
            face.Slide(Local(spot.End) + new Vector2(x, 0), FlightSeconds, arrived: face == set[^1] ? landed : null);
        }
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
    }

    IEnumerable<Wait> Gather(Vector2 seat, float delay, Action gathered, Action done)
    {
        yield return Wait.Seconds(delay - AppearSeconds);
        HideMarks();
        yield return Wait.Seconds(AppearSeconds);

        var faces = Enumerable.Range(0, spots.Count).SelectMany(SetOf).ToList();
        foreach (var face in faces)
        {
            face.Slide(seat, GatherSeconds);
            face.Grow(new(GatheredScale), GatherSeconds);
        }
        CommonCardGameAudioClipDB.Play(clips => clips.TRICK_SWEEP);
        yield return Wait.Seconds(GatherSeconds);

        MakeCardRecevingFeel(faces, done);
        gathered();
    }

    void MakeCardRecevingFeel(List<LooseCard> faces, Action done)
    {
        faces.ForEach(face => face.Grow(Vector2.Zero, cardVanishingWaitTime));
        StartRoutine(WaitForNextPlay(done));
    }

    IEnumerable<Wait> WaitForNextPlay(Action done)
    {
        yield return Wait.Seconds(cardVanishingWaitTime + waitForNextPlayTime);
        DeactiveMidPool();
        done();
    }

    void HideMarks()
    {
        frame.FadeTo(0, AppearSeconds);
        plate.Hide();
    }

    void DeactiveMidPool() => Array.ForEach(MidPoolHolderParents, holder => holder.DestroyChildren());
}
