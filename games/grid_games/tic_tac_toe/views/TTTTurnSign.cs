namespace TicTacToe;

/// <summary>The bubble under the board: whose turn it is, between the two players' signs. The sign to be drawn stands out.</summary>
sealed class TTTTurnSign : Bubble
{
    const float ChangeSeconds = .3f, WaitingOpacity = .6f, WaitingScale = .8f, SignSize = 54, SignInset = 56;

    readonly Picture status01 = new() { Size = new(SignSize), Place = Place.LeftEdge.Right(SignInset).Up(2) };
    readonly Picture status02 = new() { Size = new(SignSize), Place = Place.RightEdge.Left(SignInset).Up(2) };

    public TTTTurnSign() => Children = [status01, status02];

    public void ShowSymbols(SYMBOLS firstPlayers)
    {
        status01.Sprite = TTTArt.SignOf(firstPlayers);
        status02.Sprite = TTTArt.SignOf(firstPlayers.Other());
    }

    /// <summary>With nobody to move, neither sign waits.</summary>
    public void ShowTurn(int playerIndex, string title)
    {
        Say(title, Line);
        Show(status01, waits: playerIndex == 1);
        Show(status02, waits: playerIndex == 0);
    }

    static void Show(Node status, bool waits)
    {
        status.KillTweens();
        status.FadeTo(waits ? WaitingOpacity : 1, ChangeSeconds);
        status.ScaleTo(waits ? WaitingScale : 1, ChangeSeconds);
    }
}
