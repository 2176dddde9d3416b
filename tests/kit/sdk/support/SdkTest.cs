using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using _QVSDK;
using Microsoft.Extensions.Time.Testing;
using QV;

namespace Tavo.Tests.Sdk;

/// <summary>
/// The SDK against its servers on the loopback, on a wall clock that moves by hand. No token may reach the log.
/// </summary>
public abstract class SdkTest : SceneTest
{
    protected const long StartSeconds = 1_790_000_000;

    readonly JsonNode configuration = JsonNode.Parse(Assets.Text("data/" + ConfigFile.ResourceName))!;
    readonly ConcurrentQueue<string> lines = [];
    readonly ConcurrentQueue<StatsCounter> counted = [];

    protected SdkTest()
    {
        SdkWorkers.Time = Time;
        Log.Written += Hear;
        Configure("QVLogger", "level", "0");
        Configure("QV_Stats", "CurrentServerDetails", Server.Web.Url("/stats"));
        Configure("QV_Uxo", "CurrentServerDetails", Server.Web.Url());
    }

    protected SdkServer Server { get; } = new();

    protected FakeTimeProvider Time { get; } = new(DateTimeOffset.FromUnixTimeSeconds(StartSeconds));

    protected IEnumerable<string> Lines => lines;

    /// <summary>Every row that was counted after a start.</summary>
    protected IEnumerable<StatsCounter> Counted => counted;

    protected static StatsController Stats => StatsController.GetInstance()!;

    protected static UserManager Users => QVSDK.GetUserMgr();

    protected static string[] StatsFiles => [.. DataFolder.List("statsDir").Select(name => Path.GetFileName(name))];

    public override void Dispose()
    {
        Server.Dispose();
        Engine.Stop();
        SdkWorkers.Time = TimeProvider.System;
        Log.Written -= Hear;
        base.Dispose();
        Assert.DoesNotContain(lines, line => line.Contains("secret-"));
    }

    /// <summary>Sets an entry for the next start, or takes it away.</summary>
    protected void Configure(string section, string entry, string? value)
    {
        if (value == null)
            configuration[section]!.AsObject().Remove(entry);
        else
            configuration[section]![entry] = value;
    }

    /// <summary>Runs the starter and leaves its login under way.</summary>
    protected void Launch()
    {
        DataFolder.WriteText(ConfigFile.ResourceName, configuration.ToJsonString());
        Driver.Show(new Node { Children = [new Node { Components = [new QVSDKController()] }] });
        StatsController.GetInstance()?.Counted += counted.Enqueue;
    }

    protected void Start()
    {
        Launch();
        Settle();
    }

    protected void Restart()
    {
        Driver.Restart();
        Start();
    }

    /// <summary>Waits until the login and all workers are done.</summary>
    protected void Settle()
    {
        Driver.UntilArrived(() => !Users.isLoginInProgress());
        Driver.Frames(2);
        Driver.UntilArrived(() => SdkWorkers.Current.IsIdle);
    }

    /// <summary>Lets wall time pass, five seconds at a time, with all that the timers start.</summary>
    protected void Pass(int seconds)
    {
        for (var left = seconds; left > 0; left -= 5)
        {
            Time.Advance(TimeSpan.FromSeconds(Math.Min(left, 5)));
            Driver.UntilArrived(() => SdkWorkers.Current.IsIdle);
        }
    }

    /// <summary>Starts an operation on the main thread and steps frames until it has ended.</summary>
    protected T Await<T>(Func<Task<T>> operation)
    {
        Task<T> task = null!;
        Driver.Do(() => task = operation());
        Driver.UntilArrived(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    void Hear(Severity severity, string line) => lines.Enqueue(line);
}
