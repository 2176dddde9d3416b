/*
 * Init sets up a match in a fixed order: switch, deck, cells, opening cards, hands, and half a
 * second later the first turn. The board reports back through callbacks, so each later step is
 * started from the one before. The first match of an installation is the tutorial, and that flag
 * is passed on to the deck and the player pool.
 */
namespace ZandolMatch3;

/// <summary>Sets a match up: deck, cells, the four opening cards and the hands.</summary>
public sealed class ZI_GameController : Component
{
    public const string FirstTimeKey = "jovek_first_time";
    const float FirstTurnAfterSeconds = .5f;
    const int Shuffles = 3;

    static readonly PerRun<bool> inGame = new(() => false);

    public required ZI_Deck m_Deck;
    public required ZI_Board m_Board;
    public required ZI_PlayerPool m_PlayerPool;
    public required ZI_GamePlayLoop m_GamePlayLoop;
    public required Picture gameplayThemeBG;
    public required Switch m_AIAssistSlider;

    /// <summary>This match is the tutorial.</summary>
    public bool AiPredefienedMoves;

    /// <summary>A hint in every turn.</summary>
    public bool AiAssistMode;

    /// <summary>The person has turned the switch.</summary>
    public event Action? AssistChanged;

    public static bool IsInGame { get => inGame.Value; set => inGame.Value = value; }

    /// <summary>True once for each installation: asking uses it up.</summary>
    public static bool FirstTime
    {
        get
        {
            bool isFirst = !Preferences.HasKey(FirstTimeKey);
            Preferences.SetInt(FirstTimeKey, 69);
            return isFirst;
        }
    }

    public void Init()
    {
        // Set before the handler is added, so that this doesn't count as the person turning the
        // switch.
        m_AIAssistSlider.IsOn = AiAssistMode;
        m_AIAssistSlider.Changed += isOn =>
        {
            AiAssistMode = isOn;
            Log.Contain(AssistChanged);
        };
        if (!ZI_GameManager.TavoMode)
            gameplayThemeBG.Sprite = ZI_Store.instance!.SelectedBGSkin;
        IsInGame = true;
        Pointer.MultiTouch = false;

        // FirstTime is read once and shared, since a second read would give false. The deck needs
        // the flag before Init and the shuffles, as it decides which cards are built and turns
        // shuffling off.
        m_Deck.firsttime = AiPredefienedMoves = FirstTime;
        m_Deck.Init();
        for (int round = 0; round < Shuffles; round++)
            m_Deck.ShuffleCards();
        m_Board.CreateCells(() =>
        {
            Log.Info($"Board Init Finish! {m_Deck.CardCount}");
            m_Board.InitBoardWith4Cards(m_Deck, SeatPlayers);
        });
    }

    /// <summary>
    /// The flag is static and outlives a scene, so a new one clears what the last match left.
    /// </summary>
    protected override void OnCreated() => IsInGame = false;

    void SeatPlayers()
    {
        m_PlayerPool.FirstTime = AiPredefienedMoves;
        m_PlayerPool.Initialize4Players(m_Deck);
        ZM3Console.Out($"Is board full: {m_Board.IsBoardFull()}");
        After(FirstTurnAfterSeconds, m_GamePlayLoop.GamePlayLoop);
    }
}
