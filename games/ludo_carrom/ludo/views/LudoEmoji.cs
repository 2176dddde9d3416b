using TavoUI;

namespace Ludo;

/// <summary>A seat's bubble. It takes no new emotion while it shows one.</summary>
sealed class LudoEmoji(SeatPlate seat, float restSeconds)
{
    readonly ChatVisual bubble = seat.AddBubble(restSeconds);

    /// <summary>Of the face that it grows out of.</summary>
    public Vector2 Position
    {
        set => bubble.Position = value;
    }

    public bool isEmojiFree { get; private set; } = true;

    /// <param name="emotion">"Angry", "Cry", "Laugh" or "Wink".</param>
    public void Show(string emotion, Action? gone = null)
    {
        if (!isEmojiFree)
            return;

        isEmojiFree = false;
        bubble.PlayMessageAnimation(emotion, () =>
        {
            isEmojiFree = true;
            gone?.Invoke();
        });
    }

    public void Hide()
    {
        bubble.Clear();
        isEmojiFree = true;
    }
}
