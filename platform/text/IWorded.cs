namespace Tavo.Platform;

/// <summary>A node that shows text, so that it can be found by what a person reads on it.</summary>
public interface IWorded
{
    bool Reads(string text);
}
