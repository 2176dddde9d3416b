using TavoUI;

namespace Ludo;

enum EmojiState { NONE, HOME, SAFE, SIX, KILL, DEATH, PLAYER }

/// <summary>Emotions in classic ludo: the player's, the computer's answers, and its reactions to the game.</summary>
sealed class LudoChatingSystem : Singleton<LudoChatingSystem>
{
    public enum EmojiType { ANGRY, CRY, LAUGH, WINK, NONE }

    const float AnswerSeconds = 1, RestSeconds = 1.25f;

    static readonly string[] emotions = ["Angry", "Cry", "Laugh", "Wink"];

    public required RaceTable Table;
    public required EmojiPanel EmojiButton;

    readonly List<int> playerPositionIndex = [];

    public static LudoChatingSystem? instance => Instance;

    /// <summary>Indexed by position.</summary>
    public LudoEmoji[] ludoEmojis { get; private set; } = [];

    public bool isActive { get; private set; }

    public static EmojiType GetHappyEmoji() => Perhaps(EmojiType.WINK, EmojiType.LAUGH);

    public static EmojiType GetSadEmoji() => Perhaps(EmojiType.CRY, EmojiType.ANGRY);

    public void SetActive(bool isOn) => Table.LeaveRoomForEmoji(EmojiButton.Active = isActive = isOn);

    public void AddPlayerEmojiPosition(int position) => playerPositionIndex.Add(position);

    public void ShowEmoji(LudoPlayer player, EmojiState emojiState)
    {
        if (player.IsPerson)
            return;

        ShowEmoji(player.boardPosition, emojiState switch
        {
            EmojiState.HOME or EmojiState.SAFE or EmojiState.KILL => GetHappyEmoji(),
            EmojiState.DEATH => GetSadEmoji(),
            _ => EmojiType.NONE,
        });
    }

    public void ShowEmoji(int position, EmojiType emojiType)
    {
        if (isActive && emojiType != EmojiType.NONE)
            ludoEmojis[position].Show(emotions[(int)emojiType]);
    }

    public void ShowEmojiButton(int emojiType)
    {
        ShowEmoji(0, (EmojiType)emojiType);
        After(AnswerSeconds, ShowRandomEmoji);
    }

    /// <summary>Nobody answers when the lot falls on the player.</summary>
    public void ShowRandomEmoji()
    {
        if (isActive && Chance.Pick(playerPositionIndex) is > 0 and var position)
            ShowEmoji(position, (EmojiType)Chance.Range(0, emotions.Length));
    }

    protected override void OnCreated()
    {
        ludoEmojis = [.. Table.Seats.Select(seat => new LudoEmoji(seat, RestSeconds))];
        EmojiButton.OnChosen = emotion => ShowEmojiButton(Array.IndexOf(emotions, emotion));
        EmojiButton.BringToFront();
        SetActive(false);
    }

    /// <summary>Each one time in five.</summary>
    static EmojiType Perhaps(EmojiType mild, EmojiType strong) => Chance.Range(0, 5) switch
    {
        1 => mild,
        2 => strong,
        _ => EmojiType.NONE,
    };
}
