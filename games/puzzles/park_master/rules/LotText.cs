/*
 * Turns the text of the lots into level data, each lot in four mirrorings. ReadAll cuts the text
 * into sections and sorts the results; Read makes one reader per lot and mirroring and feeds it
 * line by line to Add, which fills the level. Line order matters: a car's colour and model depend
 * on how many cars came before it, and "coins" refers to the latest car.
 */
using System.Globalization;
using Tavo.Kit;

namespace ParkMaster;

/// <summary>Reads one lot of <c>lots.txt</c>, whose head explains the lines, in one of its four mirrorings.</summary>
sealed class LotText
{
    /// <summary>Between two mirrorings of a lot come at least so many other levels.</summary>
    const int Spacing = 7;

    const float GroundDepth = 2, MarkerHeight = .171f, BoxSide = .84f;

    static readonly Vector2[] Mirrors = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    readonly ParkMasterLevelData level = new();
    readonly Vector2 mirror;
    readonly int paintShift, modelShift;

    /// <summary>
    /// The shifts vary paint and models between lots and between the mirrorings of one lot, yet
    /// give the same result at every reading.
    /// </summary>
    LotText(int number, int mirroring)
    {
        (mirror, paintShift, modelShift) = (Mirrors[mirroring], number + mirroring, (int)CarSkin.CAR_02 + 4 * number + 7 * mirroring);
        level.cameraData = LotCamera.Usual;
        level.directinalLightData = LotLight.Usual;
        level.backgroundTransform = new(default, Vector3.One, Quaternion.Identity);
        // Two deep and centred at -1, the ground has its top at height 0, from which the other
        // heights here are counted.
        level.allBases.Add(new(new(0, -GroundDepth / 2, 0), new(8.5f, GroundDepth, 14.4f), Quaternion.Identity));
    }

    /// <summary>
    /// Static initialisers run from top to bottom, so this must stay below Mirrors, which ReadAll
    /// needs.
    /// </summary>
    public static IReadOnlyList<ParkMasterLevelData> Shipped { get; } = ReadAll(Assets.Text("games/puzzles/park_master/levels/lots.txt"));

    /// <summary>The lots rise in difficulty, and each mirroring follows some lots behind the one before.</summary>
    public static List<ParkMasterLevelData> ReadAll(string text) =>
    [
        .. from lot in LevelFile.Sections(text, "lot ").Index()
           from mirroring in Enumerable.Range(0, Mirrors.Length)
           orderby lot.Index + Spacing * mirroring, mirroring
           select Read(lot.Item[1..], lot.Index, mirroring),
    ];

    /// <summary>
    /// Expects the lines without the section's head, which ReadAll cuts off. With the default
    /// arguments the lot is read unmirrored.
    /// </summary>
    public static ParkMasterLevelData Read(IEnumerable<string> lines, int number = 0, int mirroring = 0)
    {
        var reader = new LotText(number, mirroring);
        foreach (string line in lines)
        {
            // Commas count as spaces, and a line without words is skipped. Figures use a decimal
            // point whatever the machine's culture.
            if (LevelFile.Words(line.Replace(',', ' ')) is [var word, .. var rest])
                reader.Add(word, [.. rest.Select(figure => float.Parse(figure, CultureInfo.InvariantCulture))]);
        }
        return reader.level;
    }

    void Add(string word, float[] figures)
    {
        var markerScale = new Vector3(1, MarkerHeight, 1);
        switch (word, figures)
        {
            case ("car", [var x, var z, var heading, var slotX, var slotZ, var slotHeading, .. var way]):
                // The remainder by BULLDOZER, 9, keeps that model out. The first lot unmirrored
                // starts at 6, so its cars get 6, 8, then 10 % 9 = 1.
                var skin = (CarSkin)((modelShift + 2 * level.allCars.Count) % (int)CarSkin.BULLDOZER);
                var slot = Pose(slotX, 0, slotZ, slotHeading, markerScale);
                // The lot names just the points between: start (0, 5), way (1, 1) and slot (2, -5)
                // give the route (0, 5), (1, 1), (2, -5).
                AddCar(Pose(x, 0, z, heading, markerScale), slot, CarType.DESTINATION_TYPE, skin, [x, z, .. way, slotX, slotZ]);
                break;
            case ("dozer", [var x, var z, var heading, .. var way]):
                var start = Pose(x, 0, z, heading, markerScale);
                // A dozer has no slot, so its start stands in as destination and its way ends
                // wherever the figures end.
                AddCar(start, start, CarType.NON_DESTINATION_TYPE, CarSkin.BULLDOZER, [x, z, .. way]);
                break;
            case ("coins", var shares):
                // Follows the latest car's solution, so a car line must come first. That solution
                // is already mirrored, and the coins with it.
                var route = new Route3([.. level.allCars[^1].Solution.Select(point => point.AtHeight(Coin.Height))], smooth: false);
                level.allCoins.AddRange(shares.Select(share => new TransformData(route.At(share).Position, Vector3.One, Quaternion.Identity)));
                break;
            case ("coin", [var x, var z]):
                // Pose would turn the coin by 180 degrees in a mirroring that flips Z, hence the
                // rotation is put back.
                level.allCoins.Add(Pose(x, Coin.Height, z, 0, Vector3.One) with { rotation = Quaternion.Identity });
                break;
            case ("wall", [var x, var z, var length, var turn]):
                level.allWalls.Add(Pose(x, 0, z, turn, new(length, 1, 1)));
                break;
            case ("box", [var x, var z, var turn]):
                level.allBoxes.Add(Pose(x, BoxSide / 2, z, turn, new(BoxSide)));
                break;
            case ("plate", [var x, var z, var turn, var width, .. var posts]):
                // The plate's height is what DropOntoGround gives a thing of scale 1 on ground at
                // 0. The posts are pairs of x and z on the lot, not offsets from the plate.
                level.allBlockers.Add(new(
                    Pose(x, Utility.StandingShare, z, turn, Vector3.One), default, new(width, 1, LotMarks.PlateDepth),
                    [.. posts.Chunk(2).Select(post => Pose(post[0], 0, post[1], 0, Vector3.One))]));
                break;
            // Also reached by a known word with the wrong number of figures, such as "coin" with
            // three.
            default:
                throw new FormatException($"A lot has no \"{word}\" with {figures.Length} figures");
        }
    }

    void AddCar(TransformData start, TransformData slot, CarType type, CarSkin skin, float[] way) =>
        level.allCars.Add(new(start, slot, type, ((CarColor)((paintShift + level.allCars.Count) % 4)).Value(), skin)
        {
            // The way arrives unmirrored and is mirrored here once; start and slot have already
            // been through Pose.
            Solution = Outlines.Spline(way.Chunk(2).Select(point => new Vector2(point) * mirror), steps: 6),
        });

    /// <summary>
    /// Flipping Z turns heading h into 180 - h, and flipping X changes its sign: 30 becomes 150,
    /// -30, or -150 with both.
    /// </summary>
    TransformData Pose(float x, float y, float z, float heading, Vector3 scale) =>
        new((new Vector2(x, z) * mirror).AtHeight(y), scale, Maths3.Euler(0, mirror.X * (mirror.Y < 0 ? 180 - heading : heading), 0));
}
