using TeenPattie;
using VELTO_KIT;

namespace Tavo.Tests.TeenPatti;

/// <summary>The teen patti table, opened inside the app and waiting at its start panel.</summary>
public abstract class TeenPattiTableTest : AppTest
{
    protected TeenPattiTableTest() => OpenTable();

    protected static TeenPattieGame Game => (TeenPattieGame)GameManager.instance!.m_GameController.m_Game;

    protected static TeenPattieUIManager UI => Game.uiManager;

    protected static TeenPattiePlayer Person => Game.playerList[0];

    protected static int Pot => Game.totalBidAmountInARound;

    protected static int Stored => TeenPattieUIManager.TotalCoin;

    protected void OpenTable()
    {
        Driver.OpenGame("teen_patti");
        Driver.Until(() => Driver.CanTap("Okay"));
    }

    /// <summary>Sits down and waits for the first turn of the first hand, which goes to <paramref name="first"/>.</summary>
    /// <param name="deal">The first cards of the deck, three to a seat.</param>
    protected void Begin(int first = 0, string deal = "")
    {
        Game.CallSystem_Index = first;
        Game.teenPattieDeck.Stack = cards =>
        {
            foreach (var (place, wanted) in deal.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
            {
                var found = cards.FindIndex(card => TestCards.Text(card) == wanted);
                (cards[place], cards[found]) = (cards[found], cards[place]);
            }
        };
        Driver.Tap("Okay");
        Driver.Until(() => UI.Progress > 0);
        Driver.Wait(.7f);
    }
}
