namespace BeadSort;

enum BeadType { red, green, blue, cyan, white, yellow, purple, black }

enum BeadHolderType { squareHalf = 1, squareOneForth, circleHalf, circleOneThird, circleOneForth, bati }

/// <summary>The wooden board under the holders.</summary>
enum Tray { Round, Square, Long }

/// <summary>Beads of one colour that rain into a holder one after the other.</summary>
readonly record struct BeadSpawnDivision(BeadType beadType, int beadCount);

readonly record struct TransFormData(Vector3 position, Quaternion rotation, Vector3 scale);

/// <param name="canvasData">Where its percentage stands.</param>
/// <param name="maxBeadCount">The beads of its own colour that it waits for.</param>
sealed record BeadHolderData(
    Vector3 position,
    Quaternion rotation,
    TransFormData canvasData,
    BeadHolderType beadHolderType,
    BeadType beadType = default,
    int maxBeadCount = 0)
{
    public IReadOnlyList<BeadSpawnDivision> allSpawnDivisions { get; init; } = [];
}

sealed record LevelData(Tray tray, IReadOnlyList<BeadHolderData> allHolderData, IReadOnlyList<TransFormData> allDeviders)
{
    public int maxBeadCount => allHolderData.SelectMany(holder => holder.allSpawnDivisions).Sum(division => division.beadCount);
}
