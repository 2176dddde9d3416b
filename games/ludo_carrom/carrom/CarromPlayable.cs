namespace CARROM;

/// <summary>Tells a program that plays the game where to touch: it slides and pulls for the shot that the computer would take.</summary>
sealed class CarromPlayable(BoardManager game) : Component, IPlayable
{
    /// <summary>How far a hand misses its aim, which also keeps a position from coming back for ever.</summary>
    const float Tremble = 3;

    // Apart from the game's chance, so that asking changes nothing.
    readonly Random whim = new(Chance.Source.Next());
    (int Strike, Shot Shot)? plan;

    public int Progress => game.StrikesMade;

    public int RoundsFinished => Screens.frame.EndPanel.Shown == null ? 0 : 1;

    UIManager Screens => game.m_UIManager;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (Screens.frame.WaysToPlay is { } buttons)
            return buttons.Select(Gesture.Tap);
        if (!game.AwaitsStrike || game.Match.Current.mIsAI)
            return [];

        if (plan?.Strike != Progress)
            plan = (Progress, game.Match.Current.GetShot(whim));
        var (striker, shot) = (game.m_Striker, plan.Value.Shot);
        var at = striker.Body.At;
        if (MathF.Abs(at.X - shot.StrikerPos.X) > 1)
            return [Slide(at.X, shot.StrikerPos.X)];
        if (striker.mIsLocked)
            plan = (Progress, shot with { StrikerPos = striker.GetPosByPercentage(whim.NextSingle()) });

        var hand = at - shot.Direction * striker.PullFor(shot.Strength) + new Vector2(whim.Range(-Tremble, Tremble), 0);
        return [Gesture.Drag(game.m_GameBoard.LocalToDesign(at), game.m_GameBoard.LocalToDesign(hand))];
    }

    /// <summary>With a dip, since a short straight way is no drag.</summary>
    Gesture Slide(float from, float to)
    {
        var meter = Screens.m_BarSliders[game.Match.mCurrentPlayerID];
        return Gesture.Route([meter.KnobAt(from), meter.KnobAt(from) - new Vector2(0, 20), meter.KnobAt(to)], seconds: .2f);
    }
}
