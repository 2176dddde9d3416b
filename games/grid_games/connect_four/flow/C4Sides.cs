using Tavo.Kit;

namespace Connect4;

/// <summary>Who plays with which discs. The <c>player</c> pair belongs to index 0, the <c>opponent</c> pair to index 1.</summary>
sealed record C4Sides(PlayerColour playerColor, PlayerColour opponentColor)
{
    public Sprite playerSymSprt => Pieces.Disc(playerColor);

    public Sprite opponentSymSprt => Pieces.Disc(opponentColor);

    public C4Sides Swapped() => new(opponentColor, playerColor);

    public PlayerColour ColourOf(int playerIndex) => playerIndex == 0 ? playerColor : opponentColor;
}
