/*
 * Builds a card table out of one fresh pack, with a hand to arrange and a Play button that sends
 * two sets of three cards to the middle. Build wires the furniture and the click, and ShowRound
 * runs the round as a chain of callbacks that ends by bringing the buttons back. No rules are
 * applied: the same six cards, winner and gain come up on each click.
 */
using NineCardGame;
using VELTO_KIT;

namespace Tavo.Kit.Gallery;

/// <summary>A hand that is dealt in and arranged by dragging. Play shows a round of two sets, over and over.</summary>
public sealed class ArrangingScene : Scene
{
    readonly List<NineCard> pack = [.. NineCardDeck.NewPack().Cast<NineCard>()];
    readonly ArrangingControls controls = new();

    readonly ArrangingHand hand = new()
    {
        SplitSlots = count => CardSlots.Division(count, new(-332, 0), lastSet: 1),
        NameOfSet = set => $"{ArrangingUtil.GetScoreFromCardList(set)} points",
    };

    readonly PlayedSets middle = new(
    [
        new(Start: new(230, 330), End: new(520, 240), Step: 47.5f, Arrow: new(800, 240), Degrees: 90),
        new(Start: new(1370, 330), End: new(1080, 240), Step: 47.5f, Arrow: new(800, 240), Degrees: -90),
    ]);

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var corners = new TableCorners("Arranging", Signs.Wild) { Line = "Gallery" };
        var table = new SeatedTable(Felt.Ruby, null, corners, "none", [SeatSpot.Left, SeatSpot.Right])
        {
            Furniture = [controls, hand, middle],
        };
        // The slice takes nine cards, indices 13 to 21, so the pack must hold at least 22.
        table.After(0, () => hand.RevealCards(pack[13..22], controls.ShowAllButton));
        controls.PlayBtn.Clicked += () => ShowRound(table);
        return table;
    }

    void ShowRound(SeatedTable table)
    {
        controls.HideAllButton();
        middle.Play(0, pack[..3], () => { });
        // Only the second set carries a continuation, so the winner is announced once for the
        // pair. The index 1 of the winning set and table.Seats[1] must go on naming the same side.
        middle.Play(1, pack[^3..], () => middle.ShowWinner(1, "Color-Run", table.Seats[1], delay: 1, ShowGain, controls.ShowAllButton));

        void ShowGain() => GainNote.Show(table.Air, table.Seats[1], 30, lift: -42);
    }
}
