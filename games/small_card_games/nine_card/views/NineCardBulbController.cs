/*
 * Shows one group of bulbs per seat. The UI manager lights the winner's next bulb when a round's
 * cards are gathered, and clears them all as a game begins and again before its result is
 * announced.
 */
namespace NineCardGame;

/// <summary>The rounds that each seat has won in this game.</summary>
public sealed class NineCardBulbController : SingletonNode<NineCardBulbController>
{
    /// <summary>By seat.</summary>
    public readonly IReadOnlyList<UILightBulb> m_AllLights;

    public NineCardBulbController(params Place[] places)
    {
        FillsParent = true;
        // The order of places sets the seat numbers that UpdateBulb expects.
        m_AllLights = [.. places.Select(place => new UILightBulb { Place = place })];
        Children = m_AllLights;
    }

    public static NineCardBulbController? instance => Instance;

    public void UpdateBulb(int seat) => m_AllLights[seat].TurnOnNextLight();

    public void ClearAll()
    {
        foreach (var lights in m_AllLights)
            lights.TurnAllOff();
    }
}
