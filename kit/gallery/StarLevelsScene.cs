/*
 * Gathers a level map, a star plate, four boosters and four panels on one screen. Build makes the
 * panels first, since the map's stops and the boosters capture them to open them, and wires their
 * buttons to close them again. The panels are reused on each opening, with level, stars or score
 * passed in or set just before.
 */
namespace Tavo.Kit.Gallery;

/// <summary>What games with stars share: map, star bar, boosters and panels. A level opens the start, the boosters the others.</summary>
public sealed class StarLevelsScene : Scene
{
    /// <summary>
    /// Current is a zero-based index, so 3 is the stop labelled 4.
    /// </summary>
    const int Levels = 24, Current = 3;

    protected override Node Build()
    {
        var won = new StarsWonPanel(Ramp.Pink, new Picture(Pieces.Trophy) { Size = new(180) });
        var lost = new StarsLostPanel("Level Failed", "Out of moves", "Your score");
        var offer = new VideoOfferPanel("Out of moves!", new Rosette("+5", "Moves", Ramp.Blue)) { Reward = "5 more moves" };
        // Declared before it is built because its own callbacks capture it; they run on a press,
        // when the variable has been set.
        LevelStartPanel start = null!;
        start = new(new Picture(Pieces.Ball(Ramp.Gold)) { Size = new(170) }, play: () => start.Close(), close: () => start.Close());
        start.Stall.Add(new StarArch(76, onPaper: true) { Count = 2, Place = Place.Top.Down(260) });
        won.Buttons.Main.Clicked += () => won.Close();
        lost.Buttons.Main.Clicked += () => lost.Close();
        lost.Buttons.AddBack(() => lost.Close());
        offer.Buttons.Main.Clicked += () => offer.Close();
        offer.Buttons.AddSecond(new Button("Quit", Ramp.Red) { OnClick = () => offer.Close() });

        var plate = new StarPlate { Level = "Level 12", Score = 24350, Place = Place.Top.Down(240) };
        (plate.Bar.Value, plate.Bar.Stars) = (.56f, 1);
        return new Node("StarLevels")
        {
            Children =
            [
                Map(start),
                plate,
                Booster(0, "Won", Ramp.Purple, BoosterBadge.Count, () => won.Open("Level 12", stars: 2, score: 31800)),
                Booster(1, "Lost", Ramp.Red, BoosterBadge.More, () => lost.Open(score: 18450)),
                Booster(2, "Offer", Ramp.Green, BoosterBadge.Tick, () => offer.Open()),
                Booster(3, "Locked", Ramp.Blue, BoosterBadge.Lock, () => { }),
                start,
                won,
                lost,
                offer,
            ],
        };
    }

    static LevelMap Map(LevelStartPanel start)
    {
        var map = new LevelMap("Levels", Ramp.Pink, Sprite.Drawn(Screen.Size, painter => painter.Night(new Rect(Screen.Size))));
        // The way swings 205 to either side of x 360 and climbs 4 per step, one full wave taking
        // about 170 steps. It rises 3996 in all, enough for 24 stops spaced 152 apart.
        var way = Enumerable.Range(0, 1000).Select(step => new Vector2(360 + 205 * MathF.Sin(step / 27f), 260 + 4 * step));
        // The list fixes the stops: without it, each pass over the query would build new ones, and
        // FocusOn would get a stop that was never laid.
        var stops = LevelMap.Spaced(way, step: 152).Take(Levels).Select((at, index) => (Stop: Stop(index), At: at)).ToList();
        map.Lay(stops);
        map.After(0, () => map.FocusOn(stops[Current].Stop));
        return map;

        // Indexes 0 to 2 are won with 3, 2 and 1 stars, 3 is current and later ones are locked.
        MapStop Stop(int index) => new(index + 1)
        {
            State = index < Current ? MapStopState.Won : index == Current ? MapStopState.Current : MapStopState.Locked,
            Stars = 3 - index,
            OnClick = () =>
            {
                // One panel serves all stops, so the title is set before it opens.
                start.Stall.Title = $"Level {index + 1}";
                start.Open();
            },
        };
    }

    static BoosterButton Booster(int slot, string text, Ramp ramp, BoosterBadge badge, Action click) =>
        new(text, ramp, new Picture(Pieces.Star) { Size = new(66) })
        {
            Place = BoosterButton.Slot(slot),
            Count = 3,
            Badge = badge,
            OnClick = click,
        };
}
