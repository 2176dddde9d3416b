namespace DropBalls;

/// <summary>The coils between the table and the pot. They only follow it.</summary>
sealed class Spring : Node3
{
    const int Coils = 4;
    const float FootHeight = -2.82f, FootThickness = .08f, PotBelow = .53f;

    readonly Node3[] coils = [.. Enumerable.Range(0, Coils).Select(_ => new Node3("Coil") { Solids = Models.Coil })];

    public Spring() => Children = [new Node3("Foot") { Solids = Models.Foot, Position = new(0, FootHeight, 0), IsBackdrop = true }, .. coils];

    /// <summary>What rests on it; none leaves it as it stands.</summary>
    public Node3? Load { get; set; }

    protected override void OnLateFrame()
    {
        const float Lowest = FootHeight + FootThickness;
        for (int index = 0; Load != null && index < Coils; index++)
            coils[index].Position = new(0, float.Lerp(Lowest, Math.Max(Lowest, Load.Position.Y - PotBelow), index / (Coils - 1f)), 0);
    }
}
