/*
 * Shows whose turn it is: one of two markers, left for the player and right for the opponent, with
 * a text and a hint. Show first takes back what the last turn left, so it can be called for turn
 * after turn.
 */
using Tavo.Kit;

namespace BoxLine;

/// <summary>The bubble under the board: whose turn it is, with that player's box on that player's side.</summary>
sealed class BLTurnSign : Bubble
{
    const float PulseSeconds = .6f;

    readonly Picture Player1Turn = new() { Place = Place.LeftEdge.Right(52), Size = new(52) };
    readonly Picture Player2Turn = new() { Place = Place.RightEdge.Left(52), Size = new(52) };
    readonly Label m_TurnText = new("", new TextStyle(26, Palette.BlackSuit, FontWeight.ExtraBold)) { Place = Place.Centre.Up(14) };

    public BLTurnSign() => Children = [Player1Turn, Player2Turn, m_TurnText];

    /// <param name="whose">"Your Turn".</param>
    public void Show(bool isPlayerTurn, string whose, PlayerColour colour, string hint)
    {
        Line = hint;
        Player1Turn.Active = Player2Turn.Active = false;
        var marker = isPlayerTurn ? Player1Turn : Player2Turn;
        marker.Sprite = BLArt.Token(colour);
        marker.PopIn();

        // An earlier sway would go on changing the scale set below. The player's text starts at .9
        // and swells to 1.1; the opponent's rests at 1.
        m_TurnText.KillTweens();
        m_TurnText.Text = whose;
        m_TurnText.Scale = new(isPlayerTurn ? .9f : 1);
        if (isPlayerTurn)
            m_TurnText.ScaleTo(1.1f, PulseSeconds).Sway(Ease.Linear);
    }
}
