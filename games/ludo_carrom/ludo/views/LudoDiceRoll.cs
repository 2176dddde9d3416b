using TavoUI;

namespace Ludo;

/// <summary>Times a seat's die. It shows the number that it is given.</summary>
sealed class LudoDiceRoll(SeatDie die)
{
    const float rollTime = .8f, FaceSeconds = .5f, ShakeWidth = 25;

    public void DiceRollShow()
    {
        die.Offer();
        die.Rattle(ShakeWidth / 2, .4f);
    }

    /// <param name="callback">Runs when the face has been seen for a moment.</param>
    /// <param name="shown">Runs as the face appears.</param>
    public void DiceRoll(int diceNumber, Action callback, Action? shown = null)
    {
        die.Tumble(rollTime);
        die.After(rollTime, DiceRollEnd);

        void DiceRollEnd()
        {
            die.Show(diceNumber);
            shown?.Invoke();
            die.After(FaceSeconds, callback);
        }
    }

    public void DiceRollHide() => die.Hide(seconds: .3f, delay: .3f);
}
