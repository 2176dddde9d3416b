namespace Tavo.Platform;

/// <summary>Raises an event so that an error in one listener does not keep the others from hearing it.</summary>
static class Listeners
{
    public static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Contain(listener);
    }

    public static void Tell<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Contain(listener, argument);
    }
}
