/*
 * Fills one row of the end board from a player: ShowScore writes the place, name, picture and
 * score, then lays out the hand's groups and labels them. Score and groups are read as they stand
 * in the player, so the hand must have been arranged before.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace IndianRummy;

/// <summary>One seat on the end board: its place, face and name, its hand laid open, and its score.</summary>
public sealed class IndianRummyFinalScoreBoard : Node
{
    public const float Width = 1060, Height = 136;

    readonly StandingRow row = new(Width, Height);
    readonly OpenHand hand = new(new RackSteps(CardWidth: 80, Step: 54, Gap: 8, Room: 832)) { Position = new(26, 4) };

    public IndianRummyFinalScoreBoard() => Children = [row, hand];

    /// <param name="place">From 1.</param>
    public void ShowScore(IndianRummyPlayer player, int place)
    {
        row.Show(place, player.playerName, player.profilePic, gold: place == 1);
        row.StackName();
        row.Score.Text = $"{player.Score}";
        row.CountUp();
        ScoreBoardCardPosition(player);
    }

    void ScoreBoardCardPosition(IndianRummyPlayer player)
    {
        var layout = hand.Lay(player.allCards.ConvertAll(group => group.ConvertAll(card => card.Face)), seconds: 0);
        // Groups, labels and places are matched by position, so all three must keep the order of
        // allCards; Zip stops at the shortest.
        foreach (var (group, type, place) in player.allCards.Zip(player.Labels, layout.Groups))
            hand.Plates.Add(new IndianRummyComboUI(height: 34)).ShowCombo(place.Middle, group.Count, type, layout);
    }
}
