namespace ZandolMatch3;

/// <summary>The AI-assist switch on its plate, in the table's lower left corner.</summary>
public sealed class AssistPlate : Plate
{
    public AssistPlate()
    {
        Box = new(24, 1182, 244, 72);
        Children = [new Label("AI assist", TextStyle.Plain(22, FontWeight.ExtraBold)) { Place = Place.LeftEdge.Right(65) }, Switch];
    }

    public Switch Switch { get; } = new("Assist") { Place = Place.RightEdge.Left(66) };
}
