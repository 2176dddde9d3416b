/*
 * Checks when the lobby asks for a rating and which page the answer opens. AsksOnFourDays restarts
 * the app for each day, moves the clock on and notes whether the question is open; its last day
 * leaves the question there for the test to answer.
 */
namespace Tavo.Tests.Lobbies;

public sealed class RateUsTests : LobbyTest
{
    const string Store = "https://store.invalid/tavo", Form = "https://forms.invalid/tavo";

    readonly List<string> opened = [];
    /// <summary>
    /// Runs on between calls, so a second round covers days five to eight.
    /// </summary>
    int day;

    public RateUsTests() => Desktop.Opening += opened.Add;

    public override void Dispose()
    {
        // A new delegate for the same list and method equals the one added, so this does remove
        // it.
        Desktop.Opening -= opened.Add;
        base.Dispose();
    }

    /// <summary>
    /// One star leads to the form, four and five to the store, and only five ends the asking.
    /// </summary>
    [Theory]
    [InlineData(1, Form, true)]
    [InlineData(4, Store, true)]
    [InlineData(5, Store, false)]
    public void EveryFourthDayAsksUntilFiveStarsAreGiven(int stars, string page, bool asksAgain)
    {
        Assert.Equal([false, false, false, true], AsksOnFourDays(Store));
        Tap("Submit");
        Assert.True(Driver.Shows("Please Choose a Rating"));

        Tap($"Star {stars}");
        Tap("Submit");
        Assert.Equal([page], opened);
        Assert.Equal([false, false, false, asksAgain], AsksOnFourDays(Store));
    }

    [Fact]
    public void WithoutAStorePageItNeverAsks() => Assert.DoesNotContain(true, AsksOnFourDays(""));

    /// <summary>The lobby is shown twice on each day but the last.</summary>
    List<bool> AsksOnFourDays(string store)
    {
        List<bool> asked = [];
        for (int start = 1; start <= 4; start++)
        {
            Driver.Restart();
            AppSettings.Set("storeUrl", store);
            AppSettings.Set("feedbackUrl", Form);
            Clock.UtcNow = new DateTime(2030, 1, ++day, 12, 0, 0, DateTimeKind.Utc);
            Start(FiveGames);
            // The second showing on one day must not count as another day.
            if (start < 4)
                BackToLobby();
            Driver.Wait(.5f);
            asked.Add(Driver.CanTap("Submit"));
        }
        return asked;
    }
}
