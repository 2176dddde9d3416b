using System.Diagnostics.CodeAnalysis;

/// <summary>Names one scene by its path. An absent handle or an empty path means that there is no such scene.</summary>
public sealed class SceneReference(string path = "")
{
    string m_ScenePath = path;

    public string ScenePath
    {
        get => m_ScenePath;
        set => m_ScenePath = value;
    }

    public static implicit operator string(SceneReference scene) => scene.m_ScenePath;

    public static implicit operator bool([NotNullWhen(true)] SceneReference? scene) => !string.IsNullOrEmpty(scene?.m_ScenePath);

    public override string ToString() => m_ScenePath;
}
