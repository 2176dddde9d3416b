/*
 * Supplies the sprites that Figure draws for a guard, taken from the set he wears at the moment.
 * SetMaterial swaps that set and ResetMaterial returns the one for his type. The next Draw picks
 * up the change through Shoulders and DrawHead.
 */
using Tavo.Kit;

namespace Huntsman2D;

/// <summary>A guard's looks: the turban tells his kind.</summary>
sealed class EnemyBody(EnemyType type) : Figure
{
    public static readonly Look Frozen = new("frozen", "frozen-features");

    /// <summary>
    /// Indexed by the number of EnemyType, so the order here has to match the enum's.
    /// </summary>
    static readonly Look[] Looks = [new("green"), new("yellow"), new("red")];

    Look worn = Looks[(int)type];

    public static IEnumerable<Sprite> AllSprites =>
        Looks.Append(Frozen).SelectMany(look => new[] { look.Shoulders, look.Head, look.Back, look.Features });

    public Ramp Turban => type switch { EnemyType.Green => Ramp.Green, EnemyType.Yellow => Ramp.Gold, _ => Ramp.Red };

    /// <summary>
    /// Only the parent's transform is applied, and a parent must exist before this is read.
    /// </summary>
    public Vector2 SpearTip => Vector2.Transform(new Vector2(92, -24) / Art.Unit, Parent!.LocalMatrix);

    protected override Sprite Shoulders => worn.Shoulders;

    public void SetMaterial(Look mat) => worn = mat;

    public void ResetMaterial() => worn = Looks[(int)type];

    protected override void DrawHead(Painter painter, Vector2 facing)
    {
        // With y down, (0, -1) looks up the screen and shows the back without features; (1, 0)
        // shows the face, its features moved 4.5 to the right.
        bool turnsHisBack = facing.Y < -.75f;
        painter.Put(turnsHisBack ? worn.Back : worn.Head);
        if (!turnsHisBack)
            painter.Put(worn.Features, facing * new Vector2(4.5f, 2));
        if (worn != Frozen)
            return;
        painter.Draw(Pieces.Sparkle, new Vector2(-38, -24), 24);
        painter.Draw(Pieces.Sparkle, new Vector2(36, -32), 17);
    }

    public sealed class Look(string name, string features = "features")
    {
        public readonly Sprite Shoulders = Art.OfGuard($"{name}-shoulders"), Head = Art.OfGuard($"{name}-head");
        public readonly Sprite Back = Art.OfGuard($"{name}-back"), Features = Art.OfGuard(features);
    }
}
