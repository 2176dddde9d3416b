/*
 * Checks the row of games the player pins: how it is unlocked, filled and edited. Complete plays a
 * game to its end and returns to the lobby, while Pin taps a slot and picks a game from the
 * chooser. One test earns the row by playing; the other sets the stored preference to have it from
 * the start.
 */
using TavoKit.Analytics;
using TavoLobbyV2;

namespace Tavo.Tests.Lobbies;

public sealed class YourChoiceTests : LobbyTest
{
    static YourChoiceMenu Row => Lobby.m_YourChoiceGameMenu;

    [Fact]
    public void TwoDifferentGamesUnlockTheRowOnceAndForAll()
    {
        Start(FiveGames);
        Complete("hearts");
        // The same game twice still counts as one.
        Complete("hearts");
        Assert.False(Driver.CanTap("Okay"));

        Complete("connect_four");
        // The row waits for the player's Okay, even though the second game has already earned it.
        Assert.False(Row.Active);
        Tap("Okay");
        Assert.True(Row.Active);

        // The hand stays on its slot when the row is dragged.
        Driver.Drag(Row.GetGameButton(3)!.DesignPosition, Row.GetGameButton(2)!.DesignPosition);
        Driver.Wait(1);
        Assert.Equal(Row.GetGameButton(0)!.IconImage.DesignPosition, Row.Find("Hand")!.DesignPosition);

        Complete("hearts");
        Assert.False(Driver.CanTap("Okay"));

        Driver.Restart();
        Start(FiveGames);
        Assert.True(Row.Active);
    }

    [Fact]
    public void AGameIsPinnedOnceAndRemovedInEditMode()
    {
        Preferences.SetInt("choiceMenu_", 1);
        Start();
        Assert.False(Driver.CanTap("Edit"));

        Pin(slot: 1, "Hearts");
        Pin(slot: 0, "Hearts");
        // Hearts is already pinned, so the second pick is not taken and the chooser stays open for
        // slot 0. This tap fills it.
        Tap("Spades");
        Assert.Equal(["Spades", "Hearts", "Add a game"], Titles(Row).Take(3));

        Tap("Edit");
        Driver.Tap(Row.GetGameButton(0)!);
        Assert.Null(Shell.CurrentGame);

        Driver.Tap(Row.GetGameButton(0)!.Find("Remove")!);
        // The emptied slot holds null, slots never filled hold an empty text, and Hearts, id 4,
        // keeps its place.
        Assert.Equal([null, "4", "", "", "", "", ""], LobbyDataHandler.LoadLobbyData()!.ChoiceGameIdList);

        Tap("Done");
        Driver.Tap(Row.GetGameButton(1)!);
        Assert.Equal("Hearts", Shell.CurrentGame?.DisplayName);
    }

    void Complete(string game)
    {
        Driver.OpenGame(game);
        // The scenes are empty and cannot be won, so the end of the game is reported by hand.
        SystemAnalyticsHandler.OnGameComplete(1, AnalyticsEventsExtras.GameModes.GMODE_1P);
        BackToLobby();
    }

    void Pin(int slot, string game)
    {
        Driver.Tap(Row.GetGameButton(slot)!);
        Driver.Wait(1);
        Driver.Tap(Lobby.m_SelectChoiceGameMenu.Find(game)!.DesignPosition);
        Driver.Wait(1);
    }
}
