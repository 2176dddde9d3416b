/*
 * Plays the parking game and its test drive through the driver, as a player would. Open stores a
 * level index before the game starts, because that index decides the level shown, and Win finishes
 * the round and waits for what follows. The tests then compare the texts on screen with the stored
 * preferences and the controller's state.
 */
namespace ParkMaster.Tests;

public sealed class ParkSceneTests : AppTest
{
    const string LevelKey = "ParkMasterm_CurrentLevel", Lesson = "Draw from the car to its slot";

    [Fact]
    public void TheLessonLeadsToTheSecondLevelWithTheCoinsKept()
    {
        // An index below zero opens the first level, just as 1000 further down opens the last,
        // Level 300.
        Open(-4);
        Assert.True(Driver.Shows("Level 1") && Driver.Shows(Lesson) && !Driver.CanTap("Go"));
        Win();
        Assert.True(Driver.Shows("Level 1"));
        Driver.TapAndSettle("Next");
        Assert.True(Driver.Shows("Level 2") && !Driver.Shows(Lesson));
        Assert.Equal(5, Preferences.GetInt("ParkMasterm_TotalCoin"));
    }

    [Fact]
    public void AfterTheLastLevelComesTheFirst()
    {
        Open(1000);
        Assert.True(Driver.Shows("Level 300"));
        Win();
        Driver.TapAndSettle("Next");
        // The stored index is back at 0 before \"Play again\" is tapped, so leaving the app here
        // also leads to the first level.
        Assert.True(Driver.Shows("Play them again from the first.") && Preferences.GetInt(LevelKey) == 0);
        Driver.Wait(.5f);
        Driver.TapAndSettle("Play again");
        Assert.True(Driver.Shows(Lesson));
    }

    /// <summary>
    /// The field counts from 1 and the index from 0, so \"300\" gives 299. \"301\" and \"x\" leave
    /// level and coins alone, while \"1\" also empties the purse, which \"0\" does not.
    /// </summary>
    [Theory, InlineData("0", 0, 7), InlineData("1", 0, 0), InlineData("300", 299, 7), InlineData("301", 4, 7), InlineData("x", 4, 7)]
    public void ADevelopmentBuildJumpsToALevel(string typed, int index, int coins)
    {
        AppSettings.Set("developmentBuild", true);
        Preferences.SetInt("ParkMasterm_TotalCoin", 7);
        Open(4);
        UIManager.instance!.inputField.Text = typed;
        Driver.TapAndSettle("Go");
        Assert.Equal((index, coins), (GameController.instance!.CurrentLevel, GameController.instance.Coin));
    }

    [Fact]
    public void TheTestDriveIsEnteredDrivenBrakedAndLeft()
    {
        SceneManager.Unload(SceneManager.ActiveScene!);
        SceneManager.Load("park_master_test_drive");
        var vehicle = SceneManager.Find<VehicleController>()!;
        Driver.Wait(1);
        Driver.Key(Key.E);
        Input.PressKey(Key.W);
        Driver.Wait(3);
        Assert.True(vehicle.FirstPersonCam.Active && vehicle.body.Speed.Z > 5, $"{vehicle.body.Speed}");

        Input.ReleaseKey(Key.W);
        Driver.Key(Key.V);
        // Four seconds without W must bring the car from over 5 units a second to a stop.
        Driver.Wait(4);
        Assert.True(vehicle.ThirdPersonCam.Active && Driver.Shows("0 km"));
        Driver.Key(Key.E);
        Assert.False(vehicle.InVehicle);
    }

    void Open(int index)
    {
        Preferences.SetInt(LevelKey, index);
        Driver.OpenGame("park_master");
        Driver.Settle();
    }

    void Win()
    {
        new ImpatientPlayer(Driver).FinishRound();
        Driver.Wait(1.5f);
    }
}
