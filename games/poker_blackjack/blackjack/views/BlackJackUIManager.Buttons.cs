/*
 * Connects the buttons to the game through small handlers that only pass the press on. No handler
 * checks whether a move is allowed.
 */
using VELTO_KIT;

namespace TAVO_BlackJack;

// What each button asks of the game, which decides whether the press counts.
public sealed partial class BlackJackUIManager
{
    BlackJackGame m_blackJackGame = null!;

    /// <summary>
    /// Call it once, before the buttons are used. A second call would subscribe the handlers again,
    /// and one click would then act twice.
    /// </summary>
    public void Bind(BlackJackGame game)
    {
        m_blackJackGame = game;
        // The two bet buttons get their action through a component instead of Clicked, so that
        // holding one can go on changing the bet.
        m_increaseButton.AddComponent(new HoldToRepeat(ButtonPressed_IncreaseBet));
        m_decreaseButton.AddComponent(new HoldToRepeat(ButtonPressed_DecreaseBet));
        m_dealButton.Clicked += ButtonPressed_Deal;
        m_hitButton.Clicked += ButtonPressed_Hit;
        m_standButton.Clicked += ButtonPressed_Stand;
        m_doubleBetButton.Clicked += ButtonPressed_DoubleBet;
        m_blackJackBetButton.Clicked += ButtonPressed_BlackJackBet;
        m_insuranceButton.Clicked += ButtonPressed_Insurance;
        m_splitButton.Clicked += ButtonPressed_Split;
        m_refillWindow.YesButton.Clicked += ButtonPressed_Refill;
        // Refusing the refill leaves the game; it does not just close the window.
        m_refillWindow.NoButton.Clicked += ButtonPressed_Exit;
    }

    void ButtonPressed_IncreaseBet() => m_blackJackGame.IncreaseBet();

    void ButtonPressed_DecreaseBet() => m_blackJackGame.DecreaseBet();

    void ButtonPressed_Deal() => m_blackJackGame.Deal();

    void ButtonPressed_Hit() => m_blackJackGame.HitPlayer();

    void ButtonPressed_Stand() => m_blackJackGame.StandPLayer();

    void ButtonPressed_DoubleBet() => m_blackJackGame.DoubleBet();

    void ButtonPressed_BlackJackBet() => m_blackJackGame.BlackJackBet();

    void ButtonPressed_Insurance() => m_blackJackGame.Insurance();

    void ButtonPressed_Split() => m_blackJackGame.Split();

    void ButtonPressed_Refill() => m_blackJackGame.ShowRefillAd();

    void ButtonPressed_Exit() => m_blackJackGame.ExitGame();
}
