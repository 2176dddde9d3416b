using Tavo.Kit;

namespace Huntsman2D;

/// <summary>What lies over the yard in play: header, guard counter, and at the start the level's banner.</summary>
sealed class GameplayOverlay : Node
{
    const float BannerHeight = 300;

    public readonly GuardCounter levelCountPanel = new() { Box = new(24, 112, 140, 46) };

    readonly Node gameplayCanvasGroup = new("Overlay") { FillsParent = true, Opacity = 0 };
    readonly Ribbon stageCountPanel = new("", Ramp.Blue, 340, 88) { Position = new(0, BannerHeight + 160), Opacity = 0, FadesAsOne = true };

    public GameplayOverlay()
    {
        FillsParent = LetsTouchesThrough = true;
        var dusk = Brush.Vertical(Palette.Shadow.WithAlpha(.62f), Palette.Shadow.WithAlpha(0));
        var shade = new Drawing((painter, area) => painter.Fill(area, dusk))
        {
            Box = new(0, 0, 720, 176),
            Cached = true,
            Bleed = 0,
        };
        foreach (var part in new Node[] { shade, Header, levelCountPanel, Hint })
            gameplayCanvasGroup.Add(part);
        Children = [gameplayCanvasGroup, stageCountPanel];
    }

    public LevelHeader Header { get; } = new();

    public LessonPill Hint { get; } = new("Tap the ground to walk, a guard to hunt him") { Place = Place.At(360, 1180) };

    /// <summary>The buttons still sleep, but a touch on them is no tap on the ground behind.</summary>
    public void Show(float delay)
    {
        (LetsTouchesThrough, Interactive) = (false, false);
        gameplayCanvasGroup.FadeTo(1, 1).SetDelay(delay);
    }

    public void Hide()
    {
        LetsTouchesThrough = true;
        gameplayCanvasGroup.FadeTo(0, .2f).SetDelay(1);
    }

    /// <param name="countsUp">Shows the level before, and then knocks it on to this one.</param>
    public void ShowStageCount(int level, bool countsUp, Action onCount)
    {
        var banner = stageCountPanel;
        SetLevelText(countsUp ? level - 1 : level);
        var steps = banner.Sequence()
            .Append(banner.MoveYTo(BannerHeight, .45f).SetEase(Ease.OutBack).SetDelay(.2f))
            .Join(banner.FadeTo(1, .6f));
        if (countsUp)
            steps.AppendCall(onCount).Append(banner.Punch(new(0, -30), .1f, swings: 1)).AppendCall(() => SetLevelText(level));
        else
            steps.AppendPause(.1f);
        steps.AppendPause(.4f).Append(banner.FadeTo(0, .3f));
    }

    void SetLevelText(int level) => stageCountPanel.Text = $"Level {level}";
}
