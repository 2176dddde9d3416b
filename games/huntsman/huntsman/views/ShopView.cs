/*
 * Builds one overlay that serves both as start screen and as won screen. ShowStart and ShowWon
 * each go through Open, which clears the backdrop, places sheet, cards, bar and hero, and fades
 * the view in; each then adds its own scenery. Hide fades it out again. Both faces read what was
 * set beforehand: ShowSelected must have given the hero a sprite, and HasProgress decides how the
 * layout is spaced.
 */
using Tavo.Kit;

namespace Huntsman2D;

/// <summary>The chosen body above a sheet of cards, in two faces: the start screen and the won level.</summary>
sealed class ShopView : Node
{
    const float FadeSeconds = .3f, SheetBottom = 1256;

    public readonly OfferButton startGameButton = new("Start", Ramp.Green, Signs.Play) { Box = new(120, 1116, 480, 104), TextSize = 40 };
    public readonly OfferButton nextLevelButton = new("Next", Ramp.Green, Signs.Play) { Box = new(120, 1132, 480, 92), TextSize = 36 };
    public readonly OfferButton getMoreCoinButton = new("", Ramp.Purple, Signs.Video) { Name = "Bonus", Box = new(160, 1036, 400, 80) };

    readonly Node backdrop = new("Backdrop") { FillsParent = true }, trimmings = new("Trimmings") { FillsParent = true };
    readonly Paper sheet = new();
    readonly Picture hero = new() { Pivot = new(.5f, 0) };
    readonly Bar progressSlider = new(Ramp.Gold) { Size = new(572, 42) };
    readonly Pill collectedCoinPanel = new("", Ramp.Peacock) { Box = new(516, 456, 180, 66), Icon = Signs.Coin, Active = false };

    public ShopView()
    {
        (FillsParent, CatchesTouches, Active) = (true, true, false);
        Header.Plate.Active = false;
        progressSlider.Add(new Picture(Signs.Coin) { Size = new(68), Place = Place.LeftEdge.Left(2) });
        // The order is the layering: the backdrop lies under the sheet, the trimmings over it, and
        // the hero over both.
        Children =
        [
            backdrop, sheet, trimmings, hero, collectedCoinPanel, Strip, progressSlider,
            startGameButton, getMoreCoinButton, nextLevelButton, Header,
        ];
        hero.PunchScale(.02f, 2.4f).SetLoops(Tween.Forever);
    }

    public LevelHeader Header { get; } = new();

    public CardStrip Strip { get; } = new();

    /// <summary>False once every body is unlocked.</summary>
    public bool HasProgress
    {
        get => progressSlider.Active;
        set => progressSlider.Active = value;
    }

    public void ShowStart()
    {
        // Without the bar, sheet and cards move down by 70. The sheet then starts at 762 instead
        // of 692 and, as its bottom stays at 1256, is 494 high instead of 564.
        float lower = HasProgress ? 0 : 70;
        Open(Shade(top: .86f, middle: .4f, bottom: .8f), sheetTop: 692 + lower, stripTop: 712 + lower, heroFoot: 632, heroScale: 1.95f);
        backdrop.Add(new FlowerStand(Ramp.Green, 196) { Place = Place.At(360, 452) });
        backdrop.Add(HeroShadow(626, Ramp.Green.Deep.WithAlpha(.45f)));
        backdrop.Add(new Lettering("Huntsman", Ramp.Green, 92) { Place = Place.At(360, 150) });
        startGameButton.Offer();
    }

    public void ShowWon(bool offersAd)
    {
        Open(Shade(top: .84f, middle: .84f, bottom: .9f), sheetTop: 560, stripTop: 640, heroFoot: 578, heroScale: 1.58f);
        backdrop.Add(new WinnerLight(380) { Place = Place.At(360, 400) });
        backdrop.Add(new Confetti());
        backdrop.Add(new Lettering(LevelWonPaper.LevelComplete, Ramp.Red, 74) { Place = Place.At(360, 160), DropsIn = true });
        // The foot at 578 is below the sheet's top at 560, so the paper would cover a shadow in
        // the backdrop. On the start screen the foot at 632 stays above the sheet, and the
        // backdrop will do.
        trimmings.Add(HeroShadow(576, Surfaces.PaperContour.WithAlpha(.3f)));
        trimmings.Add(new Garland(640, 4) { Sag = 26, FlowerRadius = 10.5f, Place = Place.At(360, 572) });
        (collectedCoinPanel.Active, IgnoresStrokes) = (HasProgress, true);
        // Centred at 1178, the button is 92 high and begins at 1132, just clear of the ad's
        // button, which ends at 1116. Without an ad it moves up, and further still without the
        // bar.
        nextLevelButton.Place = Place.At(360, offersAd ? 1178 : HasProgress ? 1130 : 1096);
    }

    public void Hide()
    {
        if (!Active)
            return;
        (Interactive, LetsTouchesThrough) = (false, true);
        this.KillTweens();
        this.FadeTo(0, FadeSeconds).OnComplete(() => Active = false);
    }

    public void ShowSelected(int body)
    {
        hero.Sprite = Art.OfBody(body);
        hero.Pop(.12f);
        // Clearing them all first leaves one card marked. The number picks both card and picture,
        // so it must be valid for both.
        foreach (var card in Strip.charHolderUIs)
            card.UnSelect();
        Strip.charHolderUIs[body].Select();
    }

    public void ShowProgress(int coins, int price)
    {
        progressSlider.Text = $"{coins}/{price}";
        // The cast keeps the fraction: 30 of 120 gives .25, where whole numbers would give 0. The
        // price must be above zero.
        progressSlider.Value = (float)coins / price;
    }

    public void ShowCollected(int coins) => collectedCoinPanel.Text = coins > 0 ? $"+{coins}" : "0";

    /// <summary>Without the ad's button above it, it stands in the middle of their room.</summary>
    public void OfferNext()
    {
        nextLevelButton.Place = Place.At(360, getMoreCoinButton.Active ? 1178 : 1130);
        nextLevelButton.Offer();
    }

    public void ThrowBonus() => Petals.Burst(collectedCoinPanel, default, 16, Ramp.Gold);

    static Drawing Shade(float top, float middle, float bottom)
    {
        var night = Colour.Hex(0x06305A);
        // The middle strength stands at two stops, so the shade holds steady from .3 to .52 of the
        // height.
        var shade = Brush.Vertical(
            (0, night.WithAlpha(top)),
            (.3f, night.WithAlpha(middle)),
            (.52f, night.WithAlpha(middle)),
            (1, Palette.Shadow.WithAlpha(bottom)));
        return new Drawing((painter, area) => painter.Fill(area, shade)) { FillsParent = true, Cached = true, Bleed = 0 };
    }

    static Drawing HeroShadow(float y, Colour colour) =>
        new((painter, area) => painter.Ellipse(area, colour)) { Size = new(216, 34), Place = Place.At(366, y) };

    void Open(Node shade, float sheetTop, float stripTop, float heroFoot, float heroScale)
    {
        backdrop.DestroyChildren();
        backdrop.Add(shade);
        sheet.Box = new(24, sheetTop, 672, SheetBottom - sheetTop);
        Strip.Place = Place.At(360, stripTop + Strip.Size.Y / 2);
        progressSlider.Place = Place.At(376, stripTop + 352);
        (hero.Size, hero.Place) = (hero.Sprite!.Size * heroScale, Place.At(366, heroFoot));
        startGameButton.Withdraw();

        // A fade left over from Hide would otherwise run on and, once complete, turn the reopened
        // view off.
        this.KillTweens();
        (Opacity, Interactive, LetsTouchesThrough, Active) = (0, true, false, true);
        this.FadeTo(1, FadeSeconds);
    }
}
