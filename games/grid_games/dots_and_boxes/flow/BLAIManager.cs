namespace BoxLine;

/// <summary>Plays the second side against a person, at a pace that can be followed.</summary>
sealed partial class BLAIManager : Singleton<BLAIManager>
{
    /// <summary>Off while two people play.</summary>
    public bool isActive;

    /// <summary>Seconds before and after each line that takes a box.</summary>
    public float BoxFillingUpSpeed = .4f;

    /// <summary>Seconds before any other line.</summary>
    public float TurnDelayMin = .5f, TurnDelayMax = .8f;

    public static BLAIManager? instance => Instance;

    public void MakeDecision(bool shouldSearchForOwnableBox)
    {
        if (shouldSearchForOwnableBox)
        {
            FindOwnableBoxes();
            if (MatchingBoxGroups.Count > 0)
            {
                StartRoutine(OwnBoxes());
                return;
            }
        }

        FindLine();
        if (TurnData.Box == null)
            Log.Info("all end");
        else
            After(chance.Range(TurnDelayMin, TurnDelayMax), MakeTurn);
    }

    public void MakeTurn()
    {
        if (TurnData.Box is { } box)
            BLBoardManager.instance?.DrawLine(box, TurnData.direction);
    }

    IEnumerable<Wait> OwnBoxes()
    {
        yield return Wait.Seconds(BoxFillingUpSpeed);
        foreach (var (box, side) in Captures)
        {
            BLBoardManager.instance?.DrawLine(box, side);
            yield return Wait.Seconds(BoxFillingUpSpeed);
        }
        MakeDecision(BoxesIn(BLPhase.ThreeBooked).Count > 0);
    }
}
