/*
 * Hands klondike's rule texts to PatiencePanels and gives access to the panels of the running
 * game. The numbers in the texts are plain words, tied to no constant, so a change to the scoring
 * or to the price of a hint has to be repeated here.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class MessageManager() : PatiencePanels(
    winNotes: 2,
    "<b>Build the four suits</b> at the top, each from its ace up to its king. Aces go there by themselves.",
    "<b>In the columns</b> cards go down in rank, red and black in turn. Only a king may fill an empty column.",
    "<b>Tap</b> a top card to send it to the first pile that takes it. <b>Drag</b> a card or a whole run to choose its place.",
    "<b>Tap the stock</b> to turn a card. When it is empty, tap its place to go through it again, as often as you like.",
    "<b>Each card at home</b> counts 10. A card that goes from the waste to a column brings 5, and no other move scores. " +
    "Undo takes back what its move scored and costs 1 more, but the score never falls below 0.",
    "<b>Stuck?</b> Ask for a hint, which adds 10 seconds to your time. If no move gets you further, the game is over.")
{
    /// <summary>
    /// Null without a running game, and also when its screen holds panels of another type.
    /// </summary>
    public static MessageManager? instance => CSGameManager.instance?.Screen.Panels as MessageManager;
}
