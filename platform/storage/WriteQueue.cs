namespace Tavo.Platform;

/// <summary>Runs writes one after the other on a thread of its own, so that no frame waits for the disk.</summary>
static class WriteQueue
{
    // A write stays in the queue until it is done.
    static readonly Queue<Action> writes = new();
    static Thread? writer;

    public static void Add(Action write)
    {
        lock (writes)
        {
            if (writer == null)
            {
                writer = new Thread(Work) { Name = "Saves", IsBackground = true };
                writer.Start();
            }
            writes.Enqueue(write);
            Monitor.PulseAll(writes);
        }
    }

    /// <summary>Returns when everything added so far is on the disk.</summary>
    public static void Finish()
    {
        lock (writes)
        {
            while (writes.Count > 0 && Thread.CurrentThread != writer)
                Monitor.Wait(writes);
        }
    }

    static void Work()
    {
        while (true)
        {
            Log.Contain(Next());
            lock (writes)
            {
                writes.Dequeue();
                Monitor.PulseAll(writes);
            }
        }
    }

    static Action Next()
    {
        lock (writes)
        {
            while (writes.Count == 0)
                Monitor.Wait(writes);
            return writes.Peek();
        }
    }
}
