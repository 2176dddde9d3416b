/*
 * Shows one seat's result in steps that the caller times. ShowGroups stores the lists of faces and
 * lays them out, and AddToMeld changes those stored lists, so a CardPositionUpdate has to follow
 * before the change is seen. The total from ShowSeat stands until FlyGainToTotal replaces it at
 * the end of its flight.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Rummy;

/// <summary>One seat at the end of a hand: its face and gain, its cards laid open, its unmatched points and its total.</summary>
public sealed class RummyHandRow : PaperRow
{
    public const float Height = 208;

    /// <summary>The columns, from the middle of the row.</summary>
    public const float GainX = -454, PointsX = 486, TotalX = 594;

    readonly Portrait face = new(null, 104) { Position = new(-590, 0) };
    readonly Label playerScoreText = Number(26, GainX), endPointText = Number(38, PointsX), endTotalScoreText = Number(44, TotalX);
    readonly OpenHand hand = new(new RackSteps(CardWidth: 120, Step: 56, Gap: 16, Room: 800)) { Position = new(36, 8) };
    /// <summary>
    /// Four are enough: ten cards hold at most three melds of three, and the unmatched cards make
    /// the fourth group.
    /// </summary>
    readonly RummyComboUI[] labels = [new(38), new(38), new(38), new(38)];
    List<List<LooseCard>> melds = [];
    List<LooseCard> unmatched = [];

    public RummyHandRow()
    {
        Size = new(1328, Height);
        Children = [face, playerScoreText, endPointText, endTotalScoreText, hand];
        Array.ForEach(labels, label => hand.Plates.Add(label));
    }

    public void ShowSeat(Sprite? picture, int total) => (face.Sprite, endTotalScoreText.Text) = (picture, $"{total}");

    public void ShowGroups(List<List<LooseCard>> melds, List<LooseCard> unmatched, float seconds)
    {
        (this.melds, this.unmatched) = (melds, unmatched);
        CardPositionUpdate(seconds);
    }

    /// <summary>
    /// The neighbour must lie in one of the melds given to ShowGroups; otherwise the search finds
    /// nothing and the insert throws.
    /// </summary>
    public void AddToMeld(LooseCard card, LooseCard beside, bool goesFirst)
    {
        var meld = melds.Find(group => group.Contains(beside))!;
        meld.Insert(goesFirst ? 0 : meld.Count, card);
    }

    public void ShowGain(string text, bool isWinner)
    {
        (playerScoreText.Text, Gold) = (text, isWinner);
        playerScoreText.PopIn();
    }

    public void ShowPoints(int points)
    {
        endPointText.Text = $"{points}";
        endPointText.PopIn(.5f);
    }

    /// <summary>
    /// Takes the total with the gain already in it, since the number is written as it stands and
    /// not added up here.
    /// </summary>
    public void FlyGainToTotal(int gain, int total, float seconds)
    {
        // A tie has nothing to carry over, and nothing to celebrate.
        if (gain == 0)
            return;

        // It crosses the cards, where a bare number would read as a part of one.
        var EndScoreAnimText = Add(new Pill($"+{gain}", Ramp.Peacock) { Size = new(124, 64), Position = playerScoreText.Position });
        EndScoreAnimText.PopIn();
        EndScoreAnimText.MoveTo(endTotalScoreText.Position, seconds).SetEase(Ease.InOutQuad).OnComplete(() =>
        {
            EndScoreAnimText.Destroy();
            endTotalScoreText.Text = $"{total}";
            endTotalScoreText.Pop(.4f);
            Petals.Burst(this, endTotalScoreText.Position, count: 8);
            Sounds.Coin.Play();
        });
    }

    public void CardPositionUpdate(float seconds)
    {
        // The unmatched group goes last even when it is empty; ShowCombo then hides its label.
        List<List<LooseCard>> groups = [.. melds, unmatched];
        var layout = hand.Lay(groups, seconds);
        // Compares list references, not contents, so only the very list stored as unmatched is
        // labelled as not correct.
        foreach (var (label, group, place) in labels.Zip(groups, layout.Groups))
            label.ShowCombo(correct: group != unmatched, group.Count, place.Middle, layout);
    }

    static Label Number(float size, float x) => new("", TextStyle.OnCream(size, FontWeight.ExtraBold)) { Position = new(x, 0) };
}
