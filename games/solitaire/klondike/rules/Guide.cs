namespace ClassicSolitaire;

/// <summary>What to suggest at each point of a game: the moves that get it further, or else the next step on a way to one.</summary>
public sealed class Guide(KlondikeRules rules)
{
    /// <summary>While the player follows it, nothing else is suggested.</summary>
    WayForward? way;

    /// <summary>If the first doesn't keep the game alive, none does. It may take longer than a frame.</summary>
    public List<Hint> Suggest()
    {
        var moves = rules.Hints();
        if (!moves.Exists(move => move.KeepsGameAlive))
            way ??= WayForward.Find(rules);
        return way == null ? moves : [way.Next];
    }

    public void NoteMove(PlayerEvent playerEvent)
    {
        if (way?.GoesOnAfter(playerEvent.type) == false)
            way = null;
    }

    public void Forget() => way = null;
}
