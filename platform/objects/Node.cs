namespace Tavo.Platform;

/// <summary>
/// One thing in a scene's tree; child order is drawing order. A node comes to life when it hangs, active, in a loaded
/// scene, so a template is simply a function that builds one.
/// </summary>
public partial class Node : SceneObject
{
    internal readonly List<Node> children = [];
    internal readonly List<Component> components = [];
    bool shown;

    public Node(string? name = null) => Name = name ?? GetType().Name;

    public string Name { get; set; }

    public string? Tag { get; set; }

    public Node? Parent { get; private set; }

    /// <summary>In an initialiser this adds to the children that the node has made for itself.</summary>
    public IReadOnlyList<Node> Children
    {
        get => children;
        init
        {
            foreach (var child in value)
                Add(child);
        }
    }

    public IReadOnlyList<Component> Components
    {
        get => components;
        init
        {
            foreach (var component in value)
                AddComponent(component);
        }
    }

    /// <summary>An inactive node and all below it are not drawn, touched, found or given frames, and lose their routines.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = true;

    public override bool IsActiveInScene => shown && IsAlive;

    /// <summary>Multiplies into this node and all below it.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The place among the parent's children; setting it moves the node there.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent?.children is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    internal override Node Holder => this;

    private protected virtual bool HangsInScene => Parent is { IsActiveInScene: true };

    /// <summary>Makes <paramref name="child"/> the topmost child, with its local place as it stands.</summary>
    public T Add<T>(T child) where T : Node
    {
        child.SetParent(this, keepPose: false);
        return child;
    }

    public T AddComponent<T>(T component) where T : Component
    {
        component.Attach(this);
        components.Add(component);
        if (!IsAlive)
            component.Destroy();
        component.Create();
        component.Settle();
        return component;
    }

    /// <summary>Moves the node to the top of another parent; by default it stays where it is on the screen.</summary>
    public virtual void SetParent(Node parent, bool keepPose = true)
    {
        if (!IsAlive)
            return;
        if (parent.IsWithin(this))
            throw new InvalidOperationException($"{Name} cannot hang below itself");
        var pose = keepPose ? Pose : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        if (keepPose)
            Pose = pose;
        if (parent.IsAlive)
            Refresh();
        else
            Destroy();
    }

    public void BringToFront() => Index = int.MaxValue;

    public void SendToBack() => Index = 0;

    /// <summary>Lets the node outlive its scene, until it is destroyed or the app ends.</summary>
    public void KeepAcrossScenes() => SetParent(SceneManager.Kept);

    public override void Destroy()
    {
        if (!IsAlive)
            return;
        foreach (var item in Objects())
            item.MarkDestroyed();
        Parent?.children.Remove(this);
        Parent = null;
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray())
            child.Destroy();
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>Brings the hooks of this tree in line with its place and switches: all created hooks, then the others.</summary>
    internal void Refresh()
    {
        if (shown == (Active && HangsInScene) || !IsAlive)
            return;
        List<SceneObject> changed = [];
        Propagate(changed);
        if (shown && changed.Count > 1)
            SceneRenderer.ExpectNewPictures();
        foreach (var item in changed)
            item.Create();
        foreach (var item in changed)
            item.Settle();
    }

    void Propagate(List<SceneObject> changed)
    {
        if (shown == (Active && HangsInScene))
            return;
        shown = !shown;
        int first = changed.Count;
        changed.Add(this);
        changed.AddRange(components);
        for (int index = first; !shown && index < changed.Count; index++)
            changed[index].StopRoutines();
        foreach (var child in children)
            child.Propagate(changed);
    }
}
