using TavoKit.Utility;

namespace ParkMaster;

/// <summary>What becomes of a car that touches something. Of two cars each runs its own rule, so both crash.</summary>
sealed class CarTest(CarPack pack, Body3 body) : Component
{
    protected override void OnCreated() => body.Collided += OnCollision;

    void OnCollision(Collision3 touch)
    {
        var other = touch.Other.Node;
        if (pack.ingage || !pack.Carries(Tag.CAR))
            return;

        if (other.Carries(Tag.WALL))
        {
            pack.Stop();
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        }
        else if (other.Carries(Tag.CAR) && other.Parent is CarPack
            || other.Carries(Tag.BOX) && pack.CarType == CarType.DESTINATION_TYPE
            || other.Carries(Tag.ROAD_BLOCKER) && other.FindAbove<Blocker>() is { isBlocked: true })
        {
            pack.ApplyExplossion(touch.Point);
        }
    }
}
