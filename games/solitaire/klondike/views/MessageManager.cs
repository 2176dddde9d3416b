using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class MessageManager() : PatiencePanels(
    winNotes: 2,
    "<b>Build the four suits</b> at the top, each from its ace up to its king. Aces go there by themselves.",
    "<b>In the columns</b> cards go down in rank, red and black in turn. Only a king may fill an empty column.",
    "<b>Tap</b> a top card to send it to the first pile that takes it. <b>Drag</b> a card or a whole run to choose its place.",
    "<b>Tap the stock</b> to turn a card. When it is empty, tap its place to go through it again, as often as you like.",
    "<b>Each card at home</b> scores 10. Tapping a card out of a column, or from the waste onto one, scores 5. " +
    "Undo costs points, and a hint adds 10 seconds to your time.",
    "<b>Stuck?</b> Ask for a hint. If no move gets you further, the game is over.")
{
    public static MessageManager? instance => CSGameManager.instance?.Screen.Panels as MessageManager;
}
