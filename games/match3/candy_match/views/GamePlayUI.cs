/*
 * Builds the playing screen and shows on it what the game reports. The constructor sets up the
 * whole tree, inactive at first. MoveOrTimeUpdate and StarUpdate then read a LevelTally,
 * BoosterBackgroundShow trades the goals for a booster's instruction, and SetComplimentText and
 * ShowShufflingText play passing messages. The buttons, board and shop are public so that their
 * handlers can be attached from outside.
 */
using Tavo.Kit;
using static CandyMatch.BoosterButtonType;

namespace CandyMatch;

/// <summary>The sweet stall: score, moves and goals under the awning, the board, and the boosters on the counter.</summary>
sealed class GamePlayUI : Node
{
    const int LowMoves = 5, LowSeconds = 10;

    public readonly BoardView BoardView;
    public readonly Button m_BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58) };
    public readonly Button SettingsButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };
    public readonly StarPlate Plate = new(496, 112) { Place = Place.At(360, 80) };
    public readonly GoalUI GoalUI = new() { Place = Place.At(432, 206), Scale = new(.94f) };
    public readonly LessonPill Lesson = new("") { Place = Place.At(360, 1088), Active = false };
    public readonly BoosterShop m_BoosterShopMenu = new();

    /// <summary>In the order of <see cref="BoosterButtonType"/>; on the counter they stand in the order in which they open.</summary>
    public readonly BoosterButton[] m_BoosterButtons =
    [
        new(LOLLIPOP, "Lollipop", Ramp.Blue, slot: 0, "Tap a sweet to smash it"),
        new(COLOR_BOMB, "Colour bomb", Ramp.Purple, slot: 3, "Tap a sweet to turn it into one"),
        new(BOOSTER_BOMB, "Bomb", Ramp.Red, slot: 2, "Tap a sweet to clear all round it"),
        new(SWITCH, "Free swap", Ramp.Green, slot: 1, "Your next match costs no move"),
    ];

    readonly Rosette counter = new("", "", Ramp.Blue, 74) { Place = Place.At(96, 206) };
    readonly BoosterNote BoosterBackground = new() { Box = new(184, 152, 512, 108) };
    readonly Ribbon m_ShufflingMenu = new("Shuffling", Ramp.Blue, 420, 92) { Place = Place.At(360, 710), Active = false };

    readonly Lettering[] compliments =
    [
        .. new[] { ("Good!", Ramp.Green), ("Super!", Ramp.Blue), ("Yummy!", Ramp.Pink) }
            .Select(word => new Lettering(word.Item1, word.Item2, 96) { Rotation = 5, Active = false }),
    ];

    public GamePlayUI(Board board)
    {
        (FillsParent, Active) = (true, false);
        // The bar takes fractions, so a percentage of 50 becomes a star at .5.
        Plate.Bar.PlaceStars([.. LevelTally.StarPercents.Select(percent => percent / 100f)]);
        // The order is that of drawing, from back to front: messages come after the board to lie
        // over it, and the shop comes last to cover everything.
        Children =
        [
            new Background(360, 700),
            new Picture(CandyArt.Symbol("awning")) { Pivot = new(.5f, 1), Place = Place.Top },
            new Picture(CandyArt.Symbol("counter")) { Pivot = new(.5f, 0), Place = Place.Bottom },
            new Paper { Box = new(120, 152, 576, 116), Plain = true },
            GoalUI,
            BoosterBackground,
            counter,
            Plate,
            m_BackButton,
            SettingsButton,
            .. m_BoosterButtons,
            BoardView = new(board),
            Lesson,
            .. compliments,
            m_ShufflingMenu,
            m_BoosterShopMenu,
        ];
    }

    public void MoveOrTimeUpdate(LevelTally tally)
    {
        (counter.Value, counter.Word) = ($"{tally.Remaining}", tally.IsTimed ? "Seconds" : tally.Remaining == 1 ? "Move" : "Moves");
        // Both limits are inclusive, and a finished target ends the warning. With 6 moves left the
        // counter pops slightly, with 5 strongly; with 11 seconds it stays still, and from 10 it
        // pops and ticks.
        bool isLow = tally.Remaining <= (tally.IsTimed ? LowSeconds : LowMoves) && !tally.IsTargetDone;
        if (isLow || !tally.IsTimed)
            counter.Pop(isLow ? .2f : .06f);
        if (isLow && tally.IsTimed)
            Sounds.ClockTick.Play();
    }

    public void StarUpdate(LevelTally tally)
    {
        Plate.Bar.Stars = tally.LevelStar;
        Plate.Bar.FillTo(tally.Progress);
    }

    /// <summary>Shows a booster's instruction in place of the goals; none brings them back.</summary>
    public void BoosterBackgroundShow(BoosterButton? armed)
    {
        // Opacity alone hides the goals, so GoalUI stays an active node meanwhile.
        GoalUI.Opacity = armed == null ? 1 : 0;
        BoosterBackground.Show(armed);
    }

    public void SetComplimentText(ComplimentType type)
    {
        CandyMatchAudioManager.Play(Clip.COMPLIMENT_TEXT);
        // Two words would overlap, so all are put away first. Killing their tweens also matters
        // for the same word twice in a row: its old fade would otherwise switch it off early.
        foreach (var other in compliments)
        {
            other.KillTweens();
            other.Active = false;
        }

        // The words must stand in the order of ComplimentType, whose value is used as the index;
        // one beyond the list throws.
        var word = compliments[(int)type];
        (word.Active, word.Opacity, word.Scale, word.Position) = (true, 0, new(.1f), default);
        word.FadeTo(1, .2f);
        // The word grows for .2 seconds, starts to drift at .5, and fades from 1.2 to 1.7. The
        // drift is set to last longer than the word is seen, so it is still moving as it vanishes.
        word.ScaleTo(1, .2f).OnComplete(() =>
        {
            word.MoveYTo(80, 3).SetDelay(.3f);
            word.FadeTo(0, .5f).SetDelay(1).OnComplete(() => word.Active = false);
        });
    }

    public void ShowShufflingText()
    {
        var notice = m_ShufflingMenu;
        // On screen for .9 seconds in all: .3 to pop in, .5 to rest and .1 to shrink.
        notice.PopIn(.3f).OnComplete(() =>
            notice.ScaleTo(0, .1f).SetDelay(.5f).SetEase(Ease.InBack).OnComplete(() => notice.Active = false));
        CandyMatchAudioManager.Shuffle.Play();
    }

    /// <summary>
    /// These start out hidden, so they are prepared now rather than at their first showing in the
    /// middle of play.
    /// </summary>
    protected override void OnStarted() => SceneRenderer.Warm([.. compliments, m_ShufflingMenu, m_BoosterShopMenu.Offer]);
}
