using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A hand laid open on a result board, in groups round the node's middle, each with a plate over its foot.</summary>
public sealed class OpenHand : Node
{
    readonly RackSteps steps;
    readonly Node cards = new("Cards");

    public OpenHand(RackSteps steps)
    {
        this.steps = steps;
        LetsTouchesThrough = true;
        Children = [cards, Plates];
    }

    public Node Plates { get; } = new("Plates");

    /// <summary>Fetches the cards from wherever they lie and turns them up.</summary>
    public RackLayout Lay(IReadOnlyList<IReadOnlyList<LooseCard>> groups, float seconds)
    {
        var layout = RackLayout.Of(groups.Select(group => group.Count), steps);
        Plates.Position = new(0, 12 - layout.CardWidth * CardArt.Size.Y / CardArt.Size.X / 2);
        foreach (var (face, x) in groups.SelectMany(group => group).Zip(layout.Cards))
        {
            face.SetParent(cards);
            face.Active = true;
            face.ShowFace(true, seconds / 2);
            face.Slide(new(x, 0), seconds);
            face.Tilt(0, seconds);
            face.GrowTo(layout.CardWidth, seconds);
        }
        return layout;
    }
}
