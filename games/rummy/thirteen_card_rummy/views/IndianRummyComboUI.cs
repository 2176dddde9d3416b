/*
 * Picks the wording and tone of a group's plate from its ComboType, and hides the plate where
 * there is nothing to say. ShowCombo stores the count and type first, so both can be read even
 * while the plate is hidden.
 */
using VELTO_KIT;

namespace IndianRummy;

/// <summary>The label under one group. Groups of one or two cards have none.</summary>
public sealed partial class IndianRummyComboUI(float height = 40) : GroupPlate(height)
{
    public ComboType comboType { get; private set; }

    public int cardCount { get; private set; }

    /// <param name="posX">The middle of the group in <paramref name="layout"/>.</param>
    public void ShowCombo(float posX, int cardCount, ComboType comboType, RackLayout layout)
    {
        (this.cardCount, this.comboType) = (cardCount, comboType);
        // None has no tag, so such a group hides its plate at any size; a pair hides it even as
        // NotCorrect.
        if (cardCount >= IndianRummyUtility.ShortestMeld && TagOf(comboType) is { } tag)
            Show(tag, posX, layout.WidthOf(cardCount));
        else
            Hide();
    }

    static GroupTag? TagOf(ComboType type) => type switch
    {
        ComboType.NotCorrect => GroupTag.Wrong("Not Correct"),
        ComboType.FirstLifeNeeded => GroupTag.Waiting("1st Life Needed"),
        ComboType.SecondLifeNeeded => GroupTag.Waiting("2nd Life Needed"),
        ComboType.FirstLife => GroupTag.Good("1st Life"),
        ComboType.SecondLife => GroupTag.Good("2nd Life"),
        ComboType.Set => GroupTag.Good("Set"),
        ComboType.ImpureSequence => GroupTag.Good("Impure Sequence"),
        ComboType.PureSequence => GroupTag.Good("Pure Sequence"),
        _ => null,
    };
}
