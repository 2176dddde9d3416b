namespace VELTO_KIT;

/// <summary>The four messages of a table, and what a bot says back.</summary>
public static class Banter
{
    public static string Upset() => Chance.Value < .5f ? "Cry" : "Angry";

    public static string Gloating() => Chance.Value < .5f ? "Laugh" : "Wink";

    /// <summary>A bot gloats over another's grief and grieves over another's joy.</summary>
    public static string AnswerTo(string? message)
    {
        var isUsualAnswer = Chance.Range(0, 3) < 2;
        return message switch
        {
            "Cry" or "Angry" => isUsualAnswer ? "Laugh" : "Wink",
            "Laugh" or "Wink" => isUsualAnswer ? "Cry" : "Angry",
            _ => "",
        };
    }

    /// <summary>At a table of two teams, the seat of the opposing bot that a bot turns to.</summary>
    public static int OpponentOf(int speaker) => speaker % 2 == 1 ? 2 : Chance.Value < .5f ? 3 : 1;

    /// <summary>Who has something to say about a trick: mostly its winner, else a neighbour who feels the other way.</summary>
    public static (int Seat, string Message) AboutTrick(int winner, int seats, bool winningIsGood)
    {
        if (Chance.Value < .75f)
            return (winner, winningIsGood ? Gloating() : Upset());

        var neighbour = (winner + (Chance.Value < .5f ? 1 : seats - 1)) % seats;
        return (neighbour, winningIsGood ? Upset() : Gloating());
    }
}
