using VELTO_KIT;

namespace Tavo.Tests;

/// <summary>A card table that saves its match under the game's name, opened inside the app.</summary>
public abstract class CardTableTest<TMatch, TSeat> : AppTest where TMatch : GameController where TSeat : Player
{
    protected CardTableTest(string name) => Driver.OpenGame(Name = name);

    protected static TMatch Match => (TMatch)GameManager.instance!.m_GameController;

    protected static List<TSeat> Players => [.. GameManager.instance!.m_PlayerPool.GetPlayers().Cast<TSeat>()];

    protected string Name { get; }

    protected string File => Name + "_sessionData.sav";

    protected SessionFile SaveFile => new(Name, Match.mGameData.GetType(), GameManager.instance!.m_Deck.Cards[0].GetType());

    /// <summary>Acts in every frame, each of which lasts a tenth of a second times <paramref name="speed"/>.</summary>
    protected static void Hurry(Func<bool> until, Action act, float speed = 5, int mostFrames = 50_000)
    {
        Clock.TimeScale = speed;
        for (var frames = 0; !until(); frames++)
        {
            Assert.True(frames < mostFrames, "The table has stalled");
            act();
            Engine.Step(.1f);
        }
        Clock.TimeScale = 1;
    }

    /// <summary>Drops the table as it stands and opens a new one, on this saved match or on none.</summary>
    protected void Reopen(string? saved, bool resumes = true)
    {
        var scene = SceneManager.ActiveScene!;
        SceneManager.Unload(scene);
        DataFolder.Delete(File);
        if (saved != null)
            DataFolder.WriteText(File, saved);

        SceneManager.Load(scene.Path);
        Driver.Frames();
        if (saved != null && resumes)
            Resume();
    }

    protected void Resume()
    {
        Driver.Until(() => Driver.CanTap("Resume"), within: 2);
        Driver.Tap("Resume");
    }
}
