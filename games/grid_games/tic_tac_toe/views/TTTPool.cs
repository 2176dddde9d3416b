namespace TicTacToe;

/// <summary>The elements of one layer: those in use, oldest first, and spare ones that wait to be used again.</summary>
sealed class TTTPool<T>(Node layer, Func<T> template) where T : Node
{
    readonly Stack<T> spare = [];

    public List<T> Live { get; } = [];

    /// <summary>An element on top of the layer, active.</summary>
    public T Take(float scale = 1)
    {
        var element = layer.Add(spare.Count > 0 ? spare.Pop() : template());
        element.Active = true;
        element.Scale = new(scale);
        Live.Add(element);
        return element;
    }

    public void Clear(Action<T> putAway)
    {
        foreach (var element in Live)
        {
            putAway(element);
            spare.Push(element);
        }
        Live.Clear();
    }
}
