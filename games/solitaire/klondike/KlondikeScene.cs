/*
 * Builds the klondike screen: a prepared deal, the rules with their piles, a table with a view for
 * each pile, and the game manager that plays on them. The views and the manager share one rules
 * object, so a move on its piles is what the table shows. The screen's back and settings buttons
 * are wired last.
 */
using Tavo.Kit;
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class KlondikeScene : Scene
{
    const float CardWidth = 88, TopRow = 150, Columns = 306, Bottom = 1038;

    protected override Node Build()
    {
        var deal = new KlondikeDeal { randomSwapping = true };
        deal.Prepare(Chance.Source);

        var rules = new KlondikeRules();
        var table = new PatienceTable(
        [
            new StacksView(rules.deck, X(7), TopRow, CardWidth, stackSize: 9, step: new(0, 2.5f))
            {
                Sign = Signs.Restart,
                Components = [new DeckBg()],
            },
            new WasteView(rules.emptyDeck, X(5) + 4, TopRow, CardWidth, horizontalSpacing: 34),
            .. rules.upperSlots.Select(pile => new PileView(pile, X(pile.Number), TopRow, CardWidth) { Letter = "A" }),
            .. rules.lowerSlots.Select(pile => new ColumnView(pile, X(pile.Number), Columns, CardWidth, Bottom) { Letter = "K" }),
        ]);
        // Starts hidden. The game manager shows it while the rules say that the game can be
        // finished without the player.
        var autoComplete = table.Add(new Button("Auto-complete", Ramp.Gold) { Box = new(210, 962, 300, 72), Active = false });

        var line = new ScoreLine(new(112, 24, 496, 74), captionSize: 17, figureSize: 27);
        var (tray, tools) = (new Rect(16, 128, 688, 920), new Rect(24, 1082, 672, 112));
        var screen = new PatienceScreen(tray, rim: 10, line, tools, table, new MessageManager());

        screen.AddComponent(new BasicUI());
        screen.AddComponent(new CSGameManager(rules, screen)
        {
            deal = deal,
            cardPassSpeed = .1f,
            flipSpeed = .12f,
            undoPassMutiplier = 1.5f,
            gameCompleteAutoTakePassMutliplier = 1.2f,
            autoCompleteBtn = autoComplete,
        });

        screen.Back.Clicked += BasicUI.ShowConfirmationPanel;
        screen.Settings.Clicked += BasicUI.ShowSettingPanel;
        return screen;
    }

    /// <summary>
    /// Columns count from 1: the first is at 69 and the seventh at 69 + 97 * 6 = 651.
    /// </summary>
    static float X(int column) => 69 + 97 * (column - 1);
}
