using VELTO_KIT;

namespace Sevens;

/// <summary>The state of the table: which cards may be played next.</summary>
public sealed class SevenDB : Singleton<SevenDB>
{
    /// <summary>The games of a match.</summary>
    public const int GAME_LENGTH = 5;

    public static SevenDB? instance => Instance;

    public SuitRuns Runs { get; private set; } = new();

    public void ResetDB() => Runs = new SuitRuns();

    public bool IsUnlocked(SevenCard _cardValue) => Runs.IsUnlocked(_cardValue);

    public bool IsUnlocked(CardType _ct, int _index) => Runs.IsUnlocked(_ct, _index);

    /// <summary>Plays a card. A seven, which opens its suit, is heard and felt.</summary>
    public void UnlockCard(SevenCard _cardValue)
    {
        Runs.UnlockCard(_cardValue);
        if (_cardValue.Side != 0)
            return;

        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
    }
}
