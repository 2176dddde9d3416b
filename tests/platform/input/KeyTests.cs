/*
 * Checks who gets the back key, and how Tab, Enter and Space work the buttons. Owners and buttons
 * add their names to heard when they act, so its order is the result. A stroke that somebody takes
 * is hidden from Keys.WentDown, which is how the tests tell taken strokes from free ones.
 */
namespace Tavo.Tests;

public sealed class KeyTests : InputTest
{
    readonly List<string> heard = [];

    [Fact]
    public void TheBackKeyGoesToOneTakerByRankAndThenToTheOneShownLast()
    {
        var (question, popup, scene, shell) = (Box("question"), Box("popup"), Box("scene"), Box("shell"));
        question.Active = false;
        Show(question, popup, scene, shell);
        Register(question, BackRank.Dialog, () => question.Active = false);
        Register(popup, BackRank.Dialog, popup.Destroy);
        Register(scene, BackRank.Scene, () => { }, when: () => !heard.Contains("scene"));
        Register(shell, BackRank.Shell, () => { });
        // It is shown after the others were registered, so it comes before popup, which has the
        // same rank.
        question.Active = true;

        for (int press = 0; press < 4; press++)
        {
            // The repeats of a held key must take nothing, or one long press would close several
            // things.
            Input.PressKey(Key.Escape, repeat: true);
            Stroke(Key.Escape);
            Assert.False(Keys.WentDown(Key.Escape));
        }
        Assert.Equal(["question", "popup", "scene", "shell"], heard);
    }

    [Fact]
    public void APanelThatOpensBeneathADialogLeavesItTheBackKey()
    {
        var top = Show();
        Register(top.Add(new Canvas(Layer.Dialog, "question")), BackRank.Dialog, () => { });
        Register(top.Add(new Canvas(Layer.TablePanels, "scores")), BackRank.Dialog, () => { });
        // Both have the same rank and scores came later, so the higher layer has to decide.
        Stroke(Key.Escape);

        Assert.Equal(["question"], heard);
    }

    [Fact]
    public void TabAndEnterWorkTheButtonsWithinReach()
    {
        var top = Show(Button("First", 200), new Pressable { Size = new(100), Interactable = false }, Button("Second", -200));
        Stroke(Key.Tab);
        Stroke(Key.Tab);
        Stroke(Key.Enter);
        Assert.False(Keys.WentDown(Key.Enter));

        top.Add(new Canvas(Layer.Dialog) { CatchesTouches = true, Children = [Button("Yes", 0)] });
        // Second was the last button reached by Tab, but the dialog now covers it, so Enter is
        // left to the game.
        Stroke(Key.Enter);
        Assert.True(Keys.WentDown(Key.Enter));
        Stroke(Key.Tab);
        Stroke(Key.Space);
        Assert.Equal(["Second", "Yes"], heard);
    }

    /// <summary>
    /// The name is logged after take has run. The scene's condition turns false once its own name
    /// is there, which passes the next press on to the shell.
    /// </summary>
    void Register(Node owner, BackRank rank, Action take, Func<bool>? when = null) =>
        BackKey.Register(owner, rank, take + (() => heard.Add(owner.Name)), when);

    Pressable Button(string name, float y) => new(name) { Size = new(100), Position = new(0, y), OnClick = () => heard.Add(name) };
}
