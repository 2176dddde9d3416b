namespace Tavo.Tests;

/// <summary>Stands in for a game or a lobby, in whichever orientation it is loaded.</summary>
public sealed class EmptyScene(params Component[] components) : Scene
{
    public override Orientation? Orientation => null;

    protected override Node Build() => new() { Children = [new Background()], Components = components };
}
