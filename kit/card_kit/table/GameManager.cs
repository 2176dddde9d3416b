using TavoKit.GameManagementSystem;
using App = TavoKit.GameManagementSystem.GameManager;

namespace VELTO_KIT;

/// <summary>Opens a table: deck, seats, match. It starts last in its scene, since the first deal happens inside it.</summary>
public sealed class GameManager : Singleton<GameManager>
{
    public required Deck m_Deck;
    public required PlayerPool m_PlayerPool;
    public required GameController m_GameController;

    public GameManager() => Order = int.MaxValue;

    public static GameManager? instance => Instance;

    /// <summary>Tells this visit to the table from others in reports.</summary>
    public string RandomID { get; private set; } = "";

    /// <summary>Does nothing: a table restarts by the reload of its scene.</summary>
    public void Restart() { }

    /// <summary>Does nothing: a table needs no second scene.</summary>
    public void LoadUtilitySceneforEditor() { }

    protected override void OnStarted()
    {
        m_Deck.Init();
        m_PlayerPool.InitAllPlayers();
        m_GameController.Init(m_PlayerPool.GetPlayers(), m_Deck);

        RandomID = $"{(int)Clock.RealTime}{Chance.Range(100, 200)}";
        Log.Info(RandomID + " >>>>");
        App.Instance?.OnGameStateChanged += OnGameStateChanged;
    }

    protected override void OnDestroyed()
    {
        Log.Info("GameManager Destroy :D");
        App.Instance?.OnGameStateChanged -= OnGameStateChanged;
    }

    void OnGameStateChanged(object? sender, GameLifeCycleEventArgs change)
    {
        Log.Info("OnGameStateChanged  :   " + change.StateChangeCommand);
        if (change.StateChangeCommand != StateChangeCommand.GAME_SCENE_RELOADED_IMMIDIATE)
        {
            Log.Info("else  GAME_SCENE_RELOADED_IMMIDIATE");
            return;
        }

        Log.Info("GAME_SCENE_RELOADED_IMMIDIATE");
        m_GameController.AbandonSession();
    }
}
