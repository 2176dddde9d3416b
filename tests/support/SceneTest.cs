using Xunit;

namespace Tavo.Tests;

/// <summary>A fresh engine and an empty data folder for each test. Any logged error that the test does not take fails it.</summary>
public abstract class SceneTest(IReadOnlyDictionary<string, Func<Scene>>? scenes = null) : IDisposable
{
    protected Driver Driver { get; } = new(scenes);

    public virtual void Dispose()
    {
        Driver.Dispose();
        Assert.True(Driver.Errors.Count == 0, string.Join('\n', Driver.Errors));
        GC.SuppressFinalize(this);
    }
}
