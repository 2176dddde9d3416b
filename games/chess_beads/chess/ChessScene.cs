/*
 * Assembles the chess scene: it warms the sprites, creates the visible nodes, and joins them
 * through the frame and the manager. The board, header, menu and end panel are each handed to
 * those components and also placed among the children, so the logic drives the very nodes on the
 * screen.
 */
using TavoUI;

namespace ChessGame;

public sealed class ChessScene : Scene
{
    protected override Node Build()
    {
        Sprite.Warm([ChessArt.Board, Tray.Floor(white: true), Tray.Floor(white: false)]);
        Sprite.Warm([ChessArt.From, ChessArt.To, ChessArt.Chosen, ChessArt.InCheck, ChessArt.MayGo, ChessArt.MayTake]);
        // The men are warmed at one size for each grid listed; a man drawn on a new grid needs an
        // entry here.
        foreach (float grid in new[] { PieceScript.Grid, PieceScript.LiftedGrid, PieceScript.TrayGrid, PromoteDialog.ManGrid })
            Sprite.Warm(ChessArt.Men, ChessArt.ManSize(grid));

        var header = new BoardGameHeader { m_ScoreActive = false };
        var promotion = new PromoteDialog();
        var board = new BoardScript { Place = Place.At(360, 599.43f), m_PromoteDialog = promotion };
        var menu = new BoardGameMenu("Chess", Ramp.Purple) { Toys = [new ChessMenuToy()] };

        // Being mated is never close, whoever has the more pieces left.
        var endPanel = new BoardGameGameOver { WasClose = false };
        var frame = new BoardGameFrame { ExitName = "chess", Table = board, Header = header, Menu = menu, EndPanel = endPanel };
        var manager = new GameManger { Order = 1, frame = frame, m_GameScene = board };

        return new Node("Chess")
        {
            Children = [new Background(360, 650, 620), header, board, menu, promotion, endPanel],
            Components = [new EngineHelper(), new ChessModule(), frame, manager, new ChessPlayable(manager)],
        };
    }
}
