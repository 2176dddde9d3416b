namespace Tavo.Platform;

/// <summary>A component reached through a static instance, which is set at creation and absent once destroyed.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    public static T? Instance { get; private set; }

    /// <summary>By default the newest copy wins; with this a second copy destroys its node instead.</summary>
    protected virtual bool KeepsFirst => false;

    private protected sealed override void Register()
    {
        if (KeepsFirst && Instance != null)
            Node.Destroy();
        else
            Instance = (T)this;
    }

    private protected sealed override void Unregister()
    {
        if (Instance == this)
            Instance = null;
    }
}

/// <summary>A node reached through a static instance, which is set at creation and absent once destroyed.</summary>
public abstract class SingletonNode<T>(string? name = null) : Node(name) where T : SingletonNode<T>
{
    public static T? Instance { get; private set; }

    /// <summary>By default the newest copy wins; with this a second copy destroys itself instead.</summary>
    protected virtual bool KeepsFirst => false;

    private protected sealed override void Register()
    {
        if (KeepsFirst && Instance != null)
            Destroy();
        else
            Instance = (T)this;
    }

    private protected sealed override void Unregister()
    {
        if (Instance == this)
            Instance = null;
    }
}
