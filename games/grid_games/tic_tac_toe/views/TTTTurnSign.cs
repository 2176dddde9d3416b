namespace TicTacToe;

/// <summary>The bubble under the board: whose turn it is, between the players' signs. The one to be drawn stands out.</summary>
sealed class TTTTurnSign : Bubble
{
    const float ChangeSeconds = .3f, LeaveSeconds = .15f;
    const float WaitingOpacity = .6f, WaitingScale = .8f, SignSize = 54, SignInset = 56;

    readonly Picture status01 = new() { Size = new(SignSize), Place = Place.LeftEdge.Right(SignInset).Up(2) };
    readonly Picture status02 = new() { Size = new(SignSize), Place = Place.RightEdge.Left(SignInset).Up(2) };

    bool isWanted;

    public TTTTurnSign() => Children = [status01, status02];

    public void Appear()
    {
        if (isWanted)
            return;

        isWanted = true;
        this.KillTweens();
        this.PopIn();
    }

    public void Leave()
    {
        if (!isWanted)
            return;

        isWanted = false;
        this.KillTweens();
        this.ScaleTo(0, LeaveSeconds).SetEase(Ease.InQuad).OnComplete(() => Active = false);
    }

    public void ShowSymbols(SYMBOLS firstPlayers)
    {
        status01.Sprite = TTTArt.SignOf(firstPlayers);
        status02.Sprite = TTTArt.SignOf(firstPlayers.Other());
    }

    /// <summary>With nobody to move, neither sign waits and the last words stay while the bubble leaves.</summary>
    public void ShowTurn(int playerIndex, string? title, string line)
    {
        if (title != null)
            Say(title, line);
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
