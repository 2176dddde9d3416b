/// <summary>
/// The SDK's log: five levels and one threshold, written as plain console lines from any thread.
/// No caller hands it a token, a passphrase, a profile or the body of a request or reply.
/// </summary>
public static class QVLogger
{
    static readonly PerRun<FileLogger?> context = new(() => null);

    public enum Level { Debug, Info, Warn, Error, Fatal }

    public static int LogLevel => context.Value?.Threshold ?? 0;

    public static void Init(int level) => context.Value = new FileLogger(level);

    public static void debug(string module, object? message, params object[] args) => Sink(message)?._Debug(module, message);

    public static void info(string module, object? message, params object[] args) => Sink(message)?._Info(module, message);

    public static void warn(string module, object? message, params object[] args) => Sink(message)?._Warn(module, message);

    public static void error(string module, object? message, params object[] args) => Sink(message)?._Error(module, message);

    public static void fatal(string module, object? message, params object[] args) => Sink(message)?._Fatal(module, message);

    public static bool isDebugEnabled() => LogLevel <= (int)Level.Debug;

    public static bool isInfoEnabled() => LogLevel <= (int)Level.Info;

    public static bool isWarnEnabled() => LogLevel <= (int)Level.Warn;

    public static bool isErrorEnabled() => LogLevel <= (int)Level.Error;

    public static bool isFatalEnabled() => LogLevel <= (int)Level.Fatal;

    // No crash reporter is attached to the SDK: these three send nothing.

    public static void InitCrashReport(bool status)
    {
    }

    public static void sendCrashLogs(string message)
    {
    }

    public static void sendCrashException(Exception e)
    {
    }

    /// <summary>Without a sink the message is written here, unfiltered.</summary>
    static LogBase? Sink(object? message)
    {
        if (context.Value is { } sink)
            return sink;

        Log.Error("Logger is not configured");
        Log.Info($"{message}");
        return null;
    }

    public abstract class LogBase
    {
        public abstract void _Debug(string module, object? message);

        public abstract void _Info(string module, object? message);

        public abstract void _Warn(string module, object? message);

        public abstract void _Error(string module, object? message);

        public abstract void _Fatal(string module, object? message);
    }

    public sealed class FileLogger : LogBase
    {
        public FileLogger(int level)
        {
            Threshold = level;
            Log.Info($"[QVSDK]: All logs with criticality \"{(Level)level}\" and above will be recorded");
        }

        public int Threshold { get; }

        public override void _Debug(string module, object? message) => Write(Level.Debug, module, message);

        public override void _Info(string module, object? message) => Write(Level.Info, module, message);

        public override void _Warn(string module, object? message) => Write(Level.Warn, module, message);

        public override void _Error(string module, object? message) => Write(Level.Error, module, message);

        public override void _Fatal(string module, object? message) => Write(Level.Fatal, module, message);

        void Write(Level level, string module, object? message)
        {
            if (message != null && (int)level >= Threshold)
                Log.Info($"[{level.ToString().ToUpperInvariant()}]: [QVSDK/{module}]: {message}");
        }
    }
}
