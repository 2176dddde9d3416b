using Tavo.Stage;

namespace Tavo.Tests;

/// <summary>The real app, started and standing in its lobby; <c>Driver.OpenGame</c> goes on from there.</summary>
public abstract class AppTest : SceneTest
{
    protected AppTest() : base(Scenes.All) => Driver.StartApp();
}
