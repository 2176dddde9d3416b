/*
 * Holds one picture of the rings for each seat, with the seat as its index in the array.
 * ActivateMarriageOf hides them all before it shows one, so rings never stand at two seats.
 */
namespace VavavuZido;

/// <summary>The rings beside the face of the seat that has declared a marriage.</summary>
public sealed class VavavuZidoMarriageIcons : Node
{
    readonly Picture[] icons = [IconAt(170, 690), IconAt(1536, 302), IconAt(746, 44), IconAt(168, 302)];

    public VavavuZidoMarriageIcons()
    {
        FillsParent = true;
        Children = icons;
    }

    public void ActivateMarriageOf(int _player)
    {
        DeactivateAllMarriageIcons();
        // An index outside 0 to 3 finds no picture, so the call then only hides.
        icons.ElementAtOrDefault(_player)?.PopIn();
    }

    public void DeactivateAllMarriageIcons() => Array.ForEach(icons, icon => icon.Active = false);

    static Picture IconAt(float x, float y) => new(TableArt.Marriage) { Size = new(56), Place = Place.At(x, y), Active = false };
}
