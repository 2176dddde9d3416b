/*
 * Fills the kit's patience panels with the rules of the spider game as six short texts. The
 * numbers in them are plain text, so a change to TableauCount or to the scoring has to be repeated
 * here by hand.
 */
using VELTO_KIT.Patience;

namespace Spider;

public sealed class MessageManager() : PatiencePanels(
    winNotes: 0,
    "<b>Build eight runs</b> from king down to ace. Each leaves the table as soon as it is whole.",
    "<b>A card goes</b> on the next higher rank, or on an empty pile. Cards in order move together.",
    "<b>Tap</b> a top card to send it to the first pile that takes it. <b>Drag</b> a card or a run to choose its place.",
    "<b>Tap the stock</b> to deal a card to every pile. It deals only when every pile holds a card.",
    "<b>Take care:</b> the game is lost if fewer than ten cards are left in the piles before the last deal, " +
        "or if no move is left after it.",
    "<b>You start with 500 points.</b> Each move and each step undone costs 1, and each whole run brings 101. Hints are free.")
{
    /// <summary>
    /// Null when there is no game, and also when the screen's panels are of another type.
    /// </summary>
    public static MessageManager? instance => GameManager.instance?.Screen.Panels as MessageManager;
}
