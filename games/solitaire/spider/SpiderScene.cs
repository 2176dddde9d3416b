/*
 * Builds the spider table in landscape. The rules come first, since every view is made for one of
 * their piles; the views form the table, the table goes into the screen, and the GameManager is
 * added to that screen last. Only then are the buttons tied to the game's methods.
 */
using Tavo.Kit;
using VELTO_KIT.Patience;

namespace Spider;

public sealed class SpiderScene : Scene
{
    const float CardWidth = 132, Top = 142, Bottom = 736, SmallWidth = 80, SmallTop = 776;

    static readonly Vector2 StackStep = new(32, 0);

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var rules = new SpiderRules();
        // Column 1 stands at x 147.5 and each further one 145 to the right, which leaves 13
        // between cards 132 wide. The invisible pile needs a place too, because the pack is built
        // there and the opening deal starts from it.
        var table = new PatienceTable(
        [
            .. rules.tableaus.Select(pile => new ColumnView(pile, 147.5f + 145 * (pile.Number - 1), Top, CardWidth, Bottom)),
            new StacksView(rules.emptyDeck, 190, SmallTop, SmallWidth, SpiderRules.RunLength, StackStep) { Letter = "K" },
            new StacksView(rules.deck, 1410, SmallTop, SmallWidth, SpiderRules.TableauCount, StackStep),
            new PileView(rules.nowhere, 800, 530, CardWidth) { Opacity = 0 },
        ]);

        var line = new ScoreLine(new(520, 22, 560, 78), captionSize: 20, figureSize: 30);
        var restart = new ToolButton("Restart", Ramp.Green, Signs.Restart);
        var (tray, tools) = (new Rect(34, 126, 1532, 620), new Rect(372, 778, 856, 104));
        var screen = new PatienceScreen(tray, rim: 14, line, tools, table, new MessageManager(), restart);
        var debug = table.Add(new DebugPanel(new(116, 22, 384, 78)));

        // The factors multiply cardPassSpeed: .06 * 16 is .96, so the 54 opening cards take from
        // about .2 to 1.1 seconds.
        var game = screen.AddComponent(new GameManager(rules, screen, debug)
        {
            deal = new() { enableRainbowShuffle = true, enableThunderShuffle = true },
            cardPassSpeed = .06f,
            flipSpeed = .08f,
            speedUpFactor = 16,
            emptyDumpMultiplier = 14,
            emptyDumpSinDivider = 30,
            localScaleSinMultiplier = 26,
        });

        restart.Clicked += game.AskToRestart;
        screen.Back.Clicked += game.ShowExitWindow;
        screen.Settings.Clicked += GameShell.ShowSettings;
        return screen;
    }
}
