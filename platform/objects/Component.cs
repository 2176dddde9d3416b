namespace Tavo.Platform;

/// <summary>Behaviour carried by a node.</summary>
public abstract class Component : SceneObject
{
    Node? node;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet");

    /// <summary>Its node, for a component that belongs on one in space.</summary>
    public Node3 Node3 => (Node3)Node;

    /// <summary>A disabled component gets no frames; its delayed calls and routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Settle();
        }
    } = true;

    public override bool IsActiveInScene => IsAlive && Enabled && node is { IsActiveInScene: true };

    internal override Node Holder => Node;

    /// <summary>Ends this component alone; its node stays.</summary>
    public override void Destroy()
    {
        node?.Remove(this);
        MarkDestroyed();
    }

    internal void Attach(Node holder) => node = holder;
}
