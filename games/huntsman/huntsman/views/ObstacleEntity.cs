using static Huntsman2D.LevelCreationData;

namespace Huntsman2D;

/// <summary>An obstacle or a decoration: its picture, its shadow and the shape that stops feet and eyes.</summary>
sealed class ObstacleEntity : Node
{
    static readonly Vector2 shadowOffset = new(.08f, -.1f);

    public readonly PropView spriteRenderer;
    public Shape2? col;

    public ObstacleEntity(Prop template)
    {
        Template = template;
        spriteRenderer = new PropView(template.Look) { Size = template.Size };
        // Round and flat things have their shadows in their pictures.
        if (template.Look is PropLook.Wall or PropLook.Crate or PropLook.Stall)
            Add(new ShadowAdjuster(spriteRenderer) { Position = shadowOffset });
        Add(spriteRenderer);
    }

    public enum Type { Obstacle, DecorativeItemSimple, DecorativeItemTilable }

    public Prop Template { get; }

    public int m_typeIndex { get; init; }

    public bool IsTilable { get; init; }

    public Type type => Template.Look < PropLook.Plant ? Type.Obstacle : IsTilable ? Type.DecorativeItemTilable : Type.DecorativeItemSimple;

    public static ObstacleEntity From(PropEntityData data, Prop[] catalogue)
    {
        var entity = new ObstacleEntity(catalogue[data.typeIndex]) { m_typeIndex = data.typeIndex, IsTilable = data.isTilable };
        entity.SetupObstacle(data);
        return entity;
    }

    public void SetupObstacle(PropEntityData data) =>
        (Position, Rotation, spriteRenderer.Size) = (data.position, data.rotation, data.isTilable ? data.size : Template.Size * data.size);

    /// <summary>The record that would bring it back as it stands now.</summary>
    public PropEntityData InitializeInEditor() =>
        new(m_typeIndex, Position, Rotation, IsTilable, IsTilable ? spriteRenderer.Size : spriteRenderer.Size / Template.Size);
}
