namespace TavoKit.Utility;

/// <summary>The loading overlay's bar, as a component that a scene can hold.</summary>
public sealed class LoadingBar : Component
{
    public void SetProgress(float progress) => LoadingScreen.Instance?.SetProgress(progress);

    public void Toggle(bool toggle) => LoadingScreen.Instance?.ToggleProgressBar(toggle);
}
