namespace Tavo.Tests;

public abstract class SceneTest;
