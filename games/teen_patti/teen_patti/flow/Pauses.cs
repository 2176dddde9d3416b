namespace TeenPattie;

static class Pauses
{
    /// <summary>A routine that waits and then acts.</summary>
    public static IEnumerable<Wait> Before(Action? action, float seconds)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }
}
