/*
 * Adds three twinkles around the slot of each car that has reached its destination, once, when the
 * node starts. The offsets are added after the projection, in design units, so the pattern keeps
 * its spread on screen whatever the camera does.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>Switched on at the win: every parked car sparkles.</summary>
sealed class ParkedGlints(Node3 cars, Camera3 camera) : Node
{
    static readonly (Vector2 Offset, float Size)[] Glints = [(new(-58, 44), 38), (new(56, 8), 28), (new(-50, -46), 20)];

    protected override void OnStarted()
    {
        foreach (var pack in cars.Children.OfType<CarPack>().Where(pack => pack.destinationReached))
        {
            foreach (var (offset, size) in Glints)
                Add(new Twinkle(size)).DesignPosition = camera.ToDesign(pack.destination.WorldPosition with { Y = .5f }) + offset;
        }
    }
}
