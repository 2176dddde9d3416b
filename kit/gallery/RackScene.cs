/*
 * Puts a rack, two piles, an open hand and a call on a table and deals fixed cards to them. The
 * furniture sits in fields because Build places it and Deal, run through a delayed call, fills it.
 * Clicks on the rack's cards are wired in Deal too.
 */
using VELTO_KIT;

namespace Tavo.Kit.Gallery;

/// <summary>A table without pools: the rack with a plate of each kind, and what lies round it. A tap raises a card.</summary>
public sealed class RackScene : Scene
{
    readonly Rack rack = new();
    readonly CardPile closed = new("Closed pile") { Place = Place.At(706, 324), IsLit = true };
    readonly CardPile open = new("Open pile") { Place = Place.At(894, 324) };
    readonly TableCall call = new();
    readonly OpenHand shown = new(new RackSteps(CardWidth: 80, Step: 54, Gap: 8)) { Place = Place.At(1180, 324) };

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        SeatSpot[] spots = [SeatSpot.BesideRack, SeatSpot.Right, SeatSpot.Top, SeatSpot.Left];
        var table = new SeatedTable(Felt.Plum, null, new TableCorners("Rack", Signs.Wild) { Line = "Gallery" }, "none", spots)
        {
            Furniture = [closed, open, call, shown, rack, new TallyPlate("Score") { Value = 62 }],
        };
        table.After(0, Deal);
        return table;
    }

    void Deal()
    {
        closed.Stack([.. Enumerable.Range(1, 13).Select(rank => LooseCard.Build(CardType.CLUB, rank, closed))]);
        open.Stack(Faces(CardType.HEART, 2, 11));
        shown.Lay([Faces(CardType.DIAMOND, 3, 4, 5)], seconds: 0);
        call.Say("Take a card", "Tap a card on the rack to raise it");

        // Order matters: ShowPlates below gets its four tags in the order of these groups. The
        // tags are written by hand and not worked out from the cards, so change both together.
        LooseCard[][] groups =
        [
            Faces(CardType.SPADE, 4, 5, 6, 7),
            Faces(CardType.HEART, 8, 9, 3),
            Faces(CardType.CLUB, 2, 9, 13),
            Faces(CardType.DIAMOND, 11, 12, 13),
        ];
        // Marks the 3 of hearts, the odd card beside 8 and 9.
        groups[1][2].IsWild = true;
        rack.Lay(groups);
        rack.ShowPlates([GroupTag.Good("Run"), GroupTag.Waiting("Run needed"), GroupTag.Wrong("Not Correct"), GroupTag.Named("Colour")]);
        foreach (var face in groups.SelectMany(group => group))
        {
            face.Answers = () => true;
            // Flips the raised state first, then has the rack settle the card by it; a second tap
            // lowers it again.
            face.OnPointerClickEvent = () =>
            {
                face.IsOffered = !face.IsOffered;
                rack.Settle(face);
            };
        }
    }

    /// <summary>
    /// Builds face-up cards in the order of the ranks. They are all built with the closed pile, so
    /// the caller must pass them on to Stack or Lay.
    /// </summary>
    LooseCard[] Faces(CardType suit, params int[] ranks)
    {
        LooseCard[] faces = [.. ranks.Select(rank => LooseCard.Build(suit, rank, closed))];
        Array.ForEach(faces, face => face.ShowFace(true));
        return faces;
    }
}
