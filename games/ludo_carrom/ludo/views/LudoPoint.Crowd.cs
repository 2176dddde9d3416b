using TavoUI;

namespace Ludo;

// How the pawns on a point stand.
sealed partial class LudoPoint
{
    const float time = .2f;

    static readonly (float, float)[] four = [(.08f, -.08f), (-.08f, -.08f), (.08f, .06f), (-.08f, .06f)];
    static readonly (float, float)[] eight =
        [(.14f, .12f), (-.14f, -.1f), (.14f, -.1f), (-.14f, .12f), (0, .12f), (0, -.1f), (-.08f, 0), (.08f, 0)];

    static readonly CrowdLayout crowd = new(
        (.7f, [(.08f, .07f), (-.07f, -.06f)]),
        (.4f, four),
        (.4f, four),
        (.4f, [(.12f, .12f), (-.12f, -.1f), (.12f, -.1f), (-.12f, .12f), (0, 0)]),
        (.4f, eight),
        (.4f, eight),
        (.4f, eight));

    /// <summary>All points share one layer, in which the lower pawn stands in front.</summary>
    public int layerNo => 0;

    public void PawnPosUpdate() => crowd.Arrange(pawns.ConvertAll(pawn => pawn.View), LudoLayout.Point(mIndex), time);

    /// <summary>Brings people's pawns to the front of a crowd.</summary>
    public void PawnPosUpdate2()
    {
        foreach (var (index, pawn) in pawns.Index().Where(one => pawns.Count > 1 && one.Item.mPlayer.IsPerson))
            pawn.SetLayer(layerNo + pawns.Count + index);
    }
}
