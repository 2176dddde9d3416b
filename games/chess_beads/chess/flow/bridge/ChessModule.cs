using ChessGame.Computer;

namespace ChessGame;

public interface IEngineCallback
{
    void methodMoveFromAIo(string text);
}

/// <summary>The computer player. It answers each position once, after a search on another thread that ends with the scene.</summary>
public sealed class ChessModule : Singleton<ChessModule>
{
    /// <summary>The board is still arriving when a game starts.</summary>
    const float OpeningPause = .9f;

    /// <summary>The keys of this game's positions, which a FEN text does not tell.</summary>
    readonly List<ulong> earlier = [];

    IEngineCallback? callback;
    Strength strength = Strength.All[0];
    Position position;
    Job? search;

    public string startModule(IEngineCallback callback, bool isHumanWhite, int thinkingTime, int elo)
    {
        Stop();
        this.callback = callback;
        strength = Strength.Of(elo, thinkingTime);
        position = Notation.Read(Notation.Opening)!.Value;
        if (!isHumanWhite)
            After(OpeningPause, Answer);
        return $"started at {strength.Elo}";
    }

    public string setFANBoard(string fen) => AnswerTo(Notation.Read(fen));

    /// <param name="from">From a1 = 0 to h8 = 63, like <paramref name="to"/>.</param>
    /// <param name="promote">A pawn's new piece: 0 queen, 1 rook, 2 knight, 3 bishop.</param>
    public string humanMove(int from, int to, int promote)
    {
        var piece = promote switch { 1 => Kind.Rook, 2 => Kind.Knight, 3 => Kind.Bishop, _ => Kind.Queen };
        var meant = position.LegalMoves()
            .FindAll(move => move.From == from && move.To == to && (move.Promotion == Kind.None || move.Promotion == piece));
        return AnswerTo(meant is [var played] ? position.After(played) : null);
    }

    /// <summary>No reply comes after this.</summary>
    public void Stop()
    {
        CancelCalls();
        search?.Cancel();
        callback = null;
        earlier.Clear();
    }

    string AnswerTo(Position? given)
    {
        if (given is not { } next)
        {
            callback?.methodMoveFromAIo(Notation.Invalid);
            return Notation.Invalid;
        }

        position = next;
        Answer();
        return "thinking";
    }

    void Answer()
    {
        CancelCalls();
        search?.Cancel();
        earlier.Add(position.Key);

        // The other thread gets copies of all that it needs.
        var (asked, level, seed, history) = (position, strength, Chance.Source.Next(), earlier.ToArray());
        search = Job.Run(this, cancellation => new Search(level, seed, history, cancellation).Choose(asked), Reply);
    }

    void Reply(Move? choice)
    {
        if (choice is not { } move)
        {
            callback?.methodMoveFromAIo(Notation.Result(position));
            return;
        }

        string reply = Notation.Reply(position, move);
        position = position.After(move);
        earlier.Add(position.Key);
        callback?.methodMoveFromAIo(reply);
    }
}
