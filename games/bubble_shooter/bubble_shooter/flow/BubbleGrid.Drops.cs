namespace BubbleShooter;

// The bubbles that leave the grid without popping, and the end of a level.
sealed partial class BubbleGrid
{
    const int SpareBubbles = 5, HeavyDrop = 12;
    const float ConvertGap = .1f, ConvertHeight = 1.5f, ConvertSpread = .5f;

    public void ShootBubbleConvertToScore_GameWin_Corroutine() => StartRoutine(ShootBubbleConvertToScore_GameWin());

    /// <summary>One for each bubble that may have to fall.</summary>
    void GenerateDropBubbles() => GrowPool(State.activeBubbleList.Count + SpareBubbles);

    /// <summary>One for each shot, which ends in the grid or flies up when the level is won.</summary>
    void GeneratePopBubble() => GrowPool(State.currentLevelBubbleCounter);

    void GrowPool(int count)
    {
        for (int index = 0; index < count; index++)
            play.LooseBubbles.Add(new LooseBubble());
    }

    /// <summary>The pool grows in the rare case that all its bubbles are out.</summary>
    LooseBubble GetBubbleToDrop(BubbleLook look, Vector2 position)
    {
        var bubble = play.LooseBubbles.Children.OfType<LooseBubble>().FirstOrDefault(loose => !loose.Active);
        return (bubble ?? play.LooseBubbles.Add(new LooseBubble())).Show(look, position);
    }

    LooseBubble Loosen(BubbleCell cell) => GetBubbleToDrop(Field.Empty(cell), cell.Position);

    void DropSelectedBubbles(List<BubbleCell> dropBubbles)
    {
        if (State.activeBubbleList.TrueForAll(cell => !cell.Bubble.HasColor || dropBubbles.Contains(cell)))
            KeepWin();
        if (dropBubbles.Count >= HeavyDrop)
            Vibrate();
        if (dropBubbles.Count > 0)
            Sound.Play_DropAudio();
        StartRoutine(DropBubble(dropBubbles));
    }

    IEnumerable<Wait> DropBubble(List<BubbleCell> dropBubbles)
    {
        foreach (var cell in Enumerable.Reverse(dropBubbles))
        {
            Loosen(cell).Fall();
            yield return Wait.Frame;
        }

        if (dropBubbles is [var first, ..])
            Particles.PlayDrop(first.Position);
        if (Field.EndDrop(dropBubbles.Count))
            Game.GameOver(GameManager.WinLoseStatus.Win);
        else
            CompleteShoot();
    }

    void GetDropBubbleFor_BlackHole(BubbleCell dropBubbleCell, Vector2 blackholePosition)
    {
        var swallowed = Loosen(dropBubbleCell);
        if (State.shootBubbleType == ShootBubbleType.BOMB)
            swallowed.DoItBomb();
        swallowed.MoveBubbleToBlackHole(blackholePosition, arrived: CompleteShoot);
    }

    void GameOver()
    {
        Screens.PowerCanvasSetActive(false);
        if (Game.winLoseStatus != GameManager.WinLoseStatus.Win)
        {
            ShowResult();
            return;
        }

        KeepWin();
        Screens.ShowGameWinPopMessage();
        if (State.activeBubbleList.Count > 0)
            DropActiveBubblesAfterLose();
    }

    /// <summary>As soon as the last colours fall, for a player who does not stay. Their points are added when they have fallen.</summary>
    void KeepWin()
    {
        var (stars, score) = Field.Score.FinalResult();
        Saved.KeepWin(State.currentLevel, stars, score);
        Game.ReportEnd(GameManager.WinLoseStatus.Win);
    }

    /// <summary>What has no colour is left when a level is won, and tumbles away.</summary>
    void DropActiveBubblesAfterLose()
    {
        State._failedLevelDropBubbleCount = State.activeBubbleList.Count;
        foreach (var cell in State.activeBubbleList.ToList())
            Loosen(cell).Tumble();
    }

    IEnumerable<Wait> ShootBubbleConvertToScore_GameWin()
    {
        Saved.SetAvarageUsedBubble(State.currentLevelBubbleCounter);
        var color = PlayerShootController.Instance!.Colors.Next;
        while (State.currentLevelBubbleCounter > 0)
        {
            Celebrate(new BubbleLook(BubbleType.NORMAL, color));
            Field.Score.AddRemainingBubbleScore(BubbleShooterScoreManager.PointsPerShotLeft);
            State.currentLevelBubbleCounter--;
            Screens.SetBubbleCounterText();
            color = (BubbleColor)Chance.Range((int)BubbleColor.RED, (int)BubbleColor.SKYBLUE + 1);
            yield return Wait.Seconds(ConvertGap);
        }
        ShowResult();
    }

    void Celebrate(BubbleLook look)
    {
        var from = PlayScreen.NextBubblePosition;
        var to = new Vector2(from.X + Chance.Range(-ConvertSpread, ConvertSpread), ConvertHeight);
        GetBubbleToDrop(look, from).FlyTo(to, arrived: () =>
        {
            Sound.Play_BubblePopAudio(ShootBubbleType.NORMAL, step: Chance.Range(0, 6));
            Particles.PlayWinPop(look, to);
        });
    }

    void ShowResult() =>
        Screens.OnGameOver(Game.winLoseStatus, State.currentLevel + 1, State.currentLevelStarCount, Field.Score.currentLevelScore);
}
