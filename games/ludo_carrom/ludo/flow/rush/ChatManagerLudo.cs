using TavoUI;

namespace Ludo;

enum EmojiType { Angry, Cry, Wink, Laugh }

/// <summary>Emotions in rush ludo. One of the opponents answers each that the player sends.</summary>
sealed class ChatManagerLudo : Singleton<ChatManagerLudo>
{
    public const string RushModeKey = "RushModeIndex";

    public required RaceTable Table;
    public required EmojiPanel m_Panel;

    int RushModeIndex;

    public static ChatManagerLudo? instance => Instance;

    /// <summary>Indexed by seat.</summary>
    public LudoEmoji[] ChatHeads { get; private set; } = [];

    Button EmojiButton => m_Panel.OpenButton;

    public void ShowPanel() => m_Panel.ShowPanel();

    public void HidePanel() => m_Panel.HidePanel();

    /// <summary>Off, it leaves no bubble behind: the seats go at the end of a match.</summary>
    public void SetActiveChatSystem(bool isOn)
    {
        Table.LeaveRoomForEmoji(m_Panel.Active = isOn);
        for (int seat = 0; !isOn && seat < ChatHeads.Length; seat++)
            DeactivateEmojiBGByIndex(seat);
    }

    public Vector2 GetEmojiPositionByIndex(int index) => Table.Seats[index].FacePosition;

    public void SetEmojiBGPositionByIndex(int index) => ChatHeads[index].Position = GetEmojiPositionByIndex(index);

    public void DeactivateEmojiBGByIndex(int index) => ChatHeads[index].Hide();

    public void ShowEmoji(EmojiType emojiType)
    {
        // On auto-play the seat may be showing an emotion of its own, whose end would never free the button.
        if (!ChatHeads[0].isEmojiFree)
            return;

        EmojiButton.Interactable = false;
        Play(emojiType, 0, OnStopEmoji);
    }

    public void ShowEmojiByAI(EmojiType emojiType, int playerIndex) => Play(emojiType, playerIndex, onStop: null);

    public void OnStopEmoji()
    {
        EmojiButton.Interactable = true;
        if (RushModeIndex == 1 && RushLudoGameManager.instance?.ActivePlayerList is { Count: > 1 } players)
            ShowEmojiByAI(Chance.Pick(Enum.GetValues<EmojiType>()), players[Chance.Range(1, players.Count)].playerNo);
    }

    protected override void OnCreated()
    {
        ChatHeads = [.. Table.Seats.Select(seat => new LudoEmoji(seat, restSeconds: 1))];
        m_Panel.OnChosen = emotion => ShowEmoji(Enum.Parse<EmojiType>(emotion));
        m_Panel.BringToFront();
    }

    protected override void OnStarted() => RushModeIndex = Preferences.GetInt(RushModeKey);

    void Play(EmojiType emojiType, int playerIndex, Action? onStop)
    {
        SetEmojiBGPositionByIndex(playerIndex);
        ChatHeads[playerIndex].Show($"{emojiType}", onStop);
    }
}
