namespace Tavo.Platform;

/// <summary>A static value that is made on first use, survives scene changes and is forgotten when the engine stops.</summary>
public sealed class PerRun<T>
{
    readonly Lock gate = new();
    readonly Func<T> make;
    T? value;
    bool made;

    public PerRun(Func<T> make)
    {
        this.make = make;
        Engine.Stopped += Forget;
    }

    public T Value
    {
        get
        {
            lock (gate)
            {
                if (!made)
                    (value, made) = (make(), true);
                return value!;
            }
        }
        set
        {
            lock (gate)
                (this.value, made) = (value, true);
        }
    }

    public void Forget()
    {
        lock (gate)
            (value, made) = (default, false);
    }
}
