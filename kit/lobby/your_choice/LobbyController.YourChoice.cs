/*
 * Runs the your-choice row of the lobby: fills its slots from LobbyModel, unlocks it, and pins or
 * removes games. Pinning takes two steps: AddChoiceGame remembers the slot and opens the selection
 * menu, then MakeChoiceGameButton fills that remembered slot. Each change goes to the model and to
 * analytics, and the edit button follows the number of chosen games.
 */
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

public sealed partial class LobbyController
{
    const int GamesThatUnlockYourChoice = 2;

    /// <summary>The slot that is being filled.</summary>
    int _choiceButtonSiblingIndex;

    public bool EditYourChoiceActive => m_YourChoiceGameMenu.EditYourChoiceActive;

    int ChosenGames => LobbyModel.GetChoiceGameList().Count(game => game != null);

    public void YourChoiceUpdate()
    {
        // With three games in the lobby, empty slots 0 to 2 show and an empty slot 3 is hidden,
        // while a slot that holds a game shows whatever its index.
        foreach (var (slot, game) in LobbyModel.GetChoiceGameList().Index())
        {
            // More slots than games could never be filled.
            AddGameButtons(MenuType.YOUR_CHOICE, game)?.Active = game != null || slot < LobbyModel.GetAllGameList().Count;
        }
        // Comes after the loop because the row layout places active tiles only, and its width
        // depends on them.
        m_YourChoiceGameMenu.UpdateSize();
        m_YourChoiceGameMenu.EditButtonActiveUpdate(ChosenGames);
        m_YourChoiceGameMenu.SetActive(LobbyModel.IsYourChoiceMenuActive);

        bool isEarned = SystemAnalyticsHandler.NumberOfUniqueGamesCompleted() >= GamesThatUnlockYourChoice;
        // The row is switched on by the Okay callback, not here, so an update before that calls
        // Show again.
        if (isEarned && !LobbyModel.IsYourChoiceMenuActive)
            m_CongratulationsMenu.Show("You've unlocked the row Your\u00A0choice", CongratulationsOkayButtonClicked);
    }

    public void CongratulationsOkayButtonClicked()
    {
        Log.Info("CongratulationsOkayButtonClicked");
        LobbyModel.IsYourChoiceMenuActive = true;
        m_YourChoiceGameMenu.SetActive(true);
        m_YourChoiceGameMenu.HandSetActive(true);
    }

    public void AddChoiceGame(int siblingIndex)
    {
        _choiceButtonSiblingIndex = siblingIndex;
        m_SelectChoiceGameMenu.Show(LobbyModel.ChoiceGameIdList);
        m_YourChoiceGameMenu.EditChoiceDeactive();
        m_YourChoiceGameMenu.HandSetActive(false);
    }

    public void MakeChoiceGameButton(string gameID)
    {
        // When the game or the slot is not found nothing is pinned, but the menu still closes and
        // editing still ends.
        if (LobbyModel.GetGame(gameID) is { } game && m_YourChoiceGameMenu.GetGameButton(_choiceButtonSiblingIndex) is { } slot)
        {
            SetGameButtonData(slot, game);
            slot.Pop();
            slot.FindAbove<ScrollView>()?.ScrollTo(slot);
            LobbyModel.AddPlayerChoiceGame(gameID, _choiceButtonSiblingIndex);
            ReportChoice(game, count: 1);
        }
        m_SelectChoiceGameMenu.Hide();
        m_YourChoiceGameMenu.EditChoiceDeactive();
        // ChosenGames counts from the model, so this must follow AddPlayerChoiceGame; a first pin
        // makes the edit button appear.
        m_YourChoiceGameMenu.EditButtonActiveUpdate(ChosenGames);
    }

    /// <summary>
    /// Changes the model and the edit button only; the tile that calls this turns itself back into
    /// an empty slot.
    /// </summary>
    public void RemoveChoiceGame(string gameID)
    {
        if (LobbyModel.GetGame(gameID) is { } game)
            ReportChoice(game, count: 0);
        LobbyModel.RemovePlayerChoiceGame(gameID);
        m_YourChoiceGameMenu.EditButtonActiveUpdate(ChosenGames);
    }

    /// <summary>
    /// A count of 1 reports a pin and 0 a removal.
    /// </summary>
    static void ReportChoice(Game game, int count) =>
        GameAnalytics.LogEvents(false, AnalyticsEventsCounter.PLAYER_CHOICE, count, game.AnalyticsPrefix, _genus: game.Id);
}
