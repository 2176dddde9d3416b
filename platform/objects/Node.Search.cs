namespace Tavo.Platform;

public partial class Node
{
    /// <summary>This node as a <typeparamref name="T"/>, or its first such component.</summary>
    public T? Get<T>() where T : class
    {
        var found = this as T;
        for (int i = 0; found == null && i < components.Count; i++)
            found = components[i] as T;
        return found;
    }

    /// <summary>The nearest <typeparamref name="T"/> on this node or above it.</summary>
    public T? FindAbove<T>() where T : class => Get<T>() ?? Parent?.FindAbove<T>();

    /// <summary>The first node or component of a type on this node or below it. Inactive nodes are not found.</summary>
    public T? Find<T>() where T : class => FindAll<T>().FirstOrDefault();

    public Node? Find(string name) => FindAll<Node>().FirstOrDefault(node => node.Name == name);

    public IReadOnlyList<Node> FindTagged(string tag) => [.. FindAll<Node>().Where(node => node.Tag == tag)];

    /// <summary>All nodes and components of a type, in tree order, as they stand at the call.</summary>
    public IReadOnlyList<T> FindAll<T>(bool includeInactive = false) where T : class => [.. Objects(includeInactive).OfType<T>()];

    /// <summary>Whether this node is <paramref name="ancestor"/> or hangs below it.</summary>
    public bool IsWithin(Node ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    List<SceneObject> Objects(bool includeInactive = true)
    {
        List<SceneObject> found = [];
        Gather(this);
        return found;

        void Gather(Node node)
        {
            if (!node.IsAlive || !(node.Active || includeInactive))
                return;
            found.Add(node);
            found.AddRange(node.components);
            foreach (var child in node.children)
                Gather(child);
        }
    }
}
