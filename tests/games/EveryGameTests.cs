/*
 * Opens, restarts and closes each game of the catalogue and compares the shell's state before and
 * after. A snapshot of scenes, settings, looping sounds and listener counts is taken as JSON at
 * the start and again in the lobby. Weak references show whether a scene that was left can be
 * collected. A separate test inspects the types of the game assemblies.
 */
using System.Runtime.CompilerServices;
using TavoKit.GameManagementSystem;
using TavoKit.SceneManagementSystem;
using TavoKit.UI;

namespace Tavo.Tests;

/// <summary>What the shell promises for each game of the catalogue.</summary>
public sealed class EveryGameTests : AppTest
{
    readonly List<Voice> voices = [];

    public EveryGameTests() => SoundPlayer.Played += voices.Add;

    /// <summary>
    /// Read from the catalogue, so a game added there is tested without a change here.
    /// DamagedSaveTests uses the same list.
    /// </summary>
    public static TheoryData<string> Games =>
        [.. Catalogue.Parse(Assets.Text("data/catalogue.json")).AllGames.Select(game => game.UniqueName)];

    static GameManager Shell => GameManager.Instance!;

    public override void Dispose()
    {
        // The event is static and would otherwise keep this test and its voices alive.
        SoundPlayer.Played -= voices.Add;
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void AGameOpensRestartsAndLeavesNothingBehind(string name)
    {
        string atStart = WhatOutlastsScenes();

        // A cache may keep the first scene and a static the last; only a leak keeps the one between.
        Driver.OpenGame(name);
        var game = Shell.CurrentGame!;
        Play();
        // The first restart yields the second scene, and the next call replaces it with a third.
        var between = Restart(game);
        Restart(game);

        Driver.Do(Shell.CloseGame);
        Driver.WaitForLobby();
        // Without a collection the weak reference could still find a scene that nothing holds.
        GC.Collect();
        Assert.False(between.IsAlive, "Something still refers to a scene that is gone");
        Assert.Equal(atStart, WhatOutlastsScenes());
    }

    /// <summary>Many games have a <c>GameManager</c> or a <c>Card</c>; a global one would hide all the others.</summary>
    [Fact]
    public void NoGameHasATypeInTheGlobalNamespace()
    {
        var families = typeof(Scenes).Assembly.GetReferencedAssemblies()
            .Where(name => name.Name!.StartsWith("Tavo.") && name.Name is not ("Tavo.Kit" or "Tavo.Platform"))
            .Select(System.Reflection.Assembly.Load);
        // Nested types are left out because a global outer type is reported itself.
        var global = families.SelectMany(family => family.GetTypes())
            .Where(type => type is { Namespace: null, IsNested: false } && !type.Name.StartsWith('<'));

        Assert.Empty(global);
    }

    // Not inlined, so that no variable of the caller holds the scene.
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference Restart(Game game)
    {
        // Prefers the game's own restart handler. If that starts no loading, the shell restarts
        // the level, so that the scene is replaced either way.
        Driver.Do(SettingsPopup.Instance!.OnRestartGame ?? Shell.RestartCurrentGameLevel);
        if (!SceneLoader.Instance!.IsBusy)
            Driver.Do(Shell.RestartCurrentGameLevel);
        Driver.Until(() => !SceneLoader.Instance.IsBusy, within: 5);

        Assert.Equal((game, game.GameSceneOrientation), (Shell.CurrentGame, Screen.Orientation));
        var scene = new WeakReference(SceneManager.ActiveScene!.Root);
        Play();
        return scene;
    }

    void Play()
    {
        new ImpatientPlayer(Driver).Play(seconds: 10);
        // Play may have set off a change of scene, which has to end before the next step.
        Driver.Until(() => !SceneLoader.Instance!.IsBusy, within: 5);
    }

    /// <summary>
    /// Listeners are compared by number, so one that a game forgets to remove turns a 0 into a 1.
    /// </summary>
    string WhatOutlastsScenes() => Records.ToJson(new
    {
        Scenes = SceneManager.Loaded.Select(scene => scene.Path),
        Kept = SceneManager.Kept.Children.Select(node => node.Name),
        Screen.Orientation,
        Screen.StaysAwake,
        Clock.TimeScale,
        Pointer.MultiTouch,
        Loops = voices.Count(voice => voice is { Loops: true, IsPlaying: true }),
        OpenWindows = SettingsPopup.Instance!.IsOpen || ConfirmationPanel.Instance!.IsOpen,
        RestartHandlers = Count(SettingsPopup.Instance.OnRestartGame),
        PopupListeners = Count(SettingsPopup.Instance.OnPopupShow),
        DialogListeners = Count(ConfirmationPanel.Instance!.OnConfirmationPanelShow),
        SettingsListeners = Count(GlobalSettings.instance.OnGlobalSettingsDataUpdate),
    });

    static int Count(Delegate? listeners) => listeners?.GetInvocationList().Length ?? 0;
}
