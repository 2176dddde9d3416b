namespace Tavo.Platform;

public enum Severity { Info, Warning, Notice, Error }

/// <summary>The console. Safe to use from any thread.</summary>
public static class Log
{
    public static bool Enabled { get; set; } = true;

    /// <summary>Lines below this severity are not printed.</summary>
    public static Severity Threshold { get; set; } = Severity.Error;

    public static TextWriter Output { get; set; } = Console.Error;

    /// <summary>Hears every line, printed or not, on the thread that wrote it.</summary>
    public static event Action<Severity, string>? Written;

    public static void Info(string line) => Write(Severity.Info, line);

    public static void Warning(string line) => Write(Severity.Warning, line);

    /// <summary>No fault of the program, but the player has lost something by it: a damaged file, a full disk.</summary>
    public static void Notice(string line) => Write(Severity.Notice, line);

    public static void Error(string line) => Write(Severity.Error, line);

    public static void Error(Exception error) => Write(Severity.Error, error.ToString());

    /// <summary>Runs a callback, or each listener of an event, so that an error is logged and ends only that call.</summary>
    public static void Contain(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Contain(static call => call(), listener);
    }

    public static void Contain<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(argument);
            }
            catch (Exception error)
            {
                Error(error);
            }
        }
    }

    public static void Write(Severity severity, string line)
    {
        Written?.Invoke(severity, line);
        if (Enabled && severity >= Threshold)
            Output.WriteLine(severity == Severity.Info ? line : $"{severity}: {line}");
    }
}
