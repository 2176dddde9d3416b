using Tavo.Kit;

namespace Huntsman2D;

/// <summary>A guard's looks: the turban tells his kind.</summary>
sealed class EnemyBody(EnemyType type) : Figure
{
    static readonly Look Frozen = new("frozen", "frozen-features");
    static readonly Look[] Looks = [new("green"), new("yellow"), new("red")];

    public bool IsFrozen { get; set; }

    public Ramp Turban => type switch { EnemyType.Green => Ramp.Green, EnemyType.Yellow => Ramp.Gold, _ => Ramp.Red };

    public Vector2 SpearTip => Vector2.Transform(new Vector2(92, -24) / Art.Unit, Parent!.LocalMatrix);

    protected override Sprite Shoulders => Worn.Shoulders;

    Look Worn => IsFrozen ? Frozen : Looks[(int)type];

    protected override void DrawHead(Painter painter, Vector2 facing)
    {
        bool turnsHisBack = facing.Y < -.75f;
        painter.Put(turnsHisBack ? Worn.Back : Worn.Head);
        if (!turnsHisBack)
            painter.Put(Worn.Features, facing * new Vector2(4.5f, 2));
        if (!IsFrozen)
            return;
        painter.Draw(Pieces.Sparkle, new Vector2(-38, -24), 24);
        painter.Draw(Pieces.Sparkle, new Vector2(36, -32), 17);
    }

    sealed class Look(string name, string features = "features")
    {
        public readonly Sprite Shoulders = Art.OfGuard($"{name}-shoulders"), Head = Art.OfGuard($"{name}-head");
        public readonly Sprite Back = Art.OfGuard($"{name}-back"), Features = Art.OfGuard(features);
    }
}
