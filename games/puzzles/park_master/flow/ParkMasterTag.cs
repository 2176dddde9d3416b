namespace ParkMaster;

enum Tag { COIN, GROUND, CAR, START, DESTINATION, WALL, BOX, ROAD_BLOCKER, NOTHING }

/// <summary>Says what a thing on the lot is, to rays and to cars that touch it.</summary>
sealed class ParkMasterTag(params Tag[] _tags) : Component
{
    public readonly List<Tag> tags = [.. _tags];

    public bool HasTag(Tag _seekTag) => tags.Contains(_seekTag);
}
