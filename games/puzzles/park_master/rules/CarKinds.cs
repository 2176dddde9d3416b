namespace ParkMaster;

enum CarType { NON_DESTINATION_TYPE, DESTINATION_TYPE }

enum CarSkin { ATV, RACE_CAR, TRACTOR, COVERED_JEEP, JEEP, TRUCK, CAR_02, AMBULANCE, POLICE_CAR, BULLDOZER }

enum CarColor { RED, GREEN, BLUE, YELLOW }

/// <summary>Levels store a car's colour as a value; these four have a name, a mark and a slot picture.</summary>
static class CarColours
{
    const float Tolerance = 1e-10f;

    static readonly Colour[] Values = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, .92156863f, .015686275f)];

    public static Colour Value(this CarColor name) => Values[(int)name];

    public static CarColor? NameOf(Colour colour) =>
        Array.FindIndex(Values, value => Vector4.DistanceSquared(Parts(value), Parts(colour)) < Tolerance) is >= 0 and var index
            ? (CarColor)index
            : null;

    static Vector4 Parts(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);
}
