/*
 * Measures where scrolling pages are cut by their window. Rules and info pages go through `EndOf`,
 * which photographs the screen and looks for dark pixels at the lower edge of the view. Lists of
 * rows go through `CutsRow`, which needs only the bounds of the rows. A page that fits its window
 * passes the first check as "whole" but fails the second.
 */
using IdentityAndSocial;
using TavoKit.GameManagementSystem;
using TavoKit.UI;
using TavoLobbyV2;

namespace Tavo.Tests;

/// <summary>A window whose edge falls between two lines looks like the end of its page, and nobody scrolls on.</summary>
public sealed class LongPageTests : AppTest
{
    [Fact]
    public void ARulesPageThatGoesOnShowsALineCutAtItsEdge()
    {
        List<string> seen = [];
        foreach (var game in GameManager.Instance!.AllGames)
        {
            Driver.OpenGame(game.UniqueName);
            Driver.Settle();
            // Inactive panels are included, since a rules panel is hidden until it is shown here.
            // It is hidden again before the next one is measured.
            foreach (var rules in SceneManager.ActiveScene!.Root.FindAll<RulesPanel>(includeInactive: true))
            {
                Driver.Do(rules.ShowPanel);
                seen.Add($"{game.UniqueName} {EndOf(rules)}");
                Driver.Do(rules.HidePanel);
            }
        }

        // One known short page and a least number of pages guard against a search that finds
        // nothing, which would satisfy the last assertion.
        Assert.Contains("zandol whole", seen);
        Assert.True(seen.Count >= 7);
        Assert.DoesNotContain(seen, page => page.EndsWith("between two lines"));
    }

    [Theory]
    [InlineData(InfoPage.About)]
    [InlineData(InfoPage.Privacy)]
    public void SoDoesAnInfoPage(string page)
    {
        Driver.Do(() => InfoPage.Instance!.Show(page));
        Assert.NotEqual("between two lines", EndOf(InfoPage.Instance!));
    }

    [Fact]
    public void SoDoesAListWithARow()
    {
        // Gives the guest a win in every game, so that the lists opened below have rows to cut.
        foreach (var game in GameManager.Instance!.AllGames)
            GuestResults.Add(game.Id, GameResultStatus.WIN);
        var pages = LobbyController.Instance!.m_ProfileMenuController.ProfileMenuModel;
        Driver.TapAndSettle("Profile");
        Driver.TapAndSettle("Log In");
        Driver.TapAndSettle("Social login");
        Driver.Wait(1);
        Assert.True(CutsRow(pages.playerProfileMenu));

        Driver.TapAndSettle("Results of Teen Patti");
        Assert.True(CutsRow(pages.leaderboard));
        Driver.TapAndSettle("Around me");
        Assert.True(CutsRow(pages.leaderboard));
    }

    /// <summary>
    /// True only if the content overflows and some active row reaches more than 20 units to both
    /// sides of the lower edge. With the edge at 100, a row from 70 to 130 counts and one from 85
    /// to 130 does not.
    /// </summary>
    static bool CutsRow(Node page)
    {
        const float Least = 20;
        var view = page.FindAll<ScrollView>().Single();
        // The scroll position is set before anything is measured, because the rows' bounds move
        // with it.
        view.VerticalPosition = 1;
        float edge = view.ScreenBounds.Y;
        return view.Range.Y > 0
            && view.Content.Children.Any(row => row.Active && row.ScreenBounds.Y < edge - Least && row.ScreenBounds.Bottom > edge + Least);
    }

    /// <summary>Looks for ink at the window's lower edge and a little way to both sides of it.</summary>
    string EndOf(Node page)
    {
        const int Way = 4;
        Driver.Wait(.5f);
        var view = page.FindAll<ScrollView>().Single();
        if (view.Range.Y == 0)
            return "whole";

        // Must be stored before the scroll below, which changes what lies at the edge. Both rows
        // need ink, so a line that only just ends there is not enough.
        bool reachesEdge = HasInk(1) && HasInk(Way);
        // Brings content from beneath the edge up into view. If an offset unit is one pixel, the
        // row 1 above the edge now shows what lay 3 below it.
        view.Offset = new(0, Way);
        Driver.Frames();
        return reachesEdge && HasInk(1) ? "cut" : "between two lines";

        bool HasInk(int above)
        {
            // Only the horizontal extent of the first label is used; it limits the count to the
            // text column.
            var box = view.FindAll<Label>().First().ScreenBounds;
            using var picture = SceneRenderer.Photograph();
            // Screen heights count from the bottom and picture rows from the top. On a screen 1000
            // high with the edge at 200, `above` 1 gives row 799.
            int row = (int)(Screen.Size.Y - view.ScreenBounds.Y) - above;
            // More than five pixels with green under one half count as ink, so a stray dark dot
            // does not.
            return Enumerable.Range((int)box.X, (int)box.Width).Count(x => picture[x, row].G < .5f) > 5;
        }
    }
}
