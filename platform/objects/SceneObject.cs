namespace Tavo.Platform;

/// <summary>What nodes and components share: a life with hooks. An error in a hook is logged and ends only that call.</summary>
public abstract partial class SceneObject
{
    bool created, enabled, started, awaitsStart;

    /// <summary>Started hooks run from low to high order; equal orders start in creation order.</summary>
    public int Order { get; init; }

    /// <summary>False from the moment the object, or a node above it, is destroyed.</summary>
    public bool IsAlive { get; private protected set; } = true;

    /// <summary>Alive, in a loaded scene, and switched on with every node above it.</summary>
    public abstract bool IsActiveInScene { get; }

    internal abstract Node Holder { get; }

    internal long CreationNumber { get; private set; }

    internal bool TakesFrames => started && enabled && IsAlive;

    /// <summary>Reads as absent at once; the disabled and destroyed hooks run at the end of the frame.</summary>
    public abstract void Destroy();

    /// <summary>Like <see cref="Destroy"/>, with the hooks inside this call.</summary>
    public void DestroyNow()
    {
        int others = Hooks.DyingCount;
        Destroy();
        Hooks.RunDestroyed(spared: others);
    }

    /// <summary>Once, inside the call that first makes the object active in a scene.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, after the created hooks of all that came with it and before its first frame.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnDisabled() { }

    /// <summary>Only for objects that were created.</summary>
    protected virtual void OnDestroyed() { }

    protected virtual void OnAppPaused(bool paused) { }

    protected virtual void OnAppQuit() { }

    /// <summary>Runs just before the created hook, for the platform's own base classes.</summary>
    private protected virtual void Register() { }

    private protected virtual void Unregister() { }

    internal void Create()
    {
        if (created || !Holder.IsActiveInScene || !IsAlive)
            return;
        Register();
        if (!IsAlive)
            return;
        created = true;
        CreationNumber = Hooks.Enlist(this);
        Run(Hook.Created);
    }

    /// <summary>Calls the enabled or disabled hook if the object's state has changed since the last of them.</summary>
    internal void Settle()
    {
        if (!created || enabled == IsActiveInScene)
            return;
        enabled = !enabled;
        if (enabled && !started && !awaitsStart)
        {
            awaitsStart = true;
            Hooks.AwaitStart(this);
        }
        if (enabled)
            BackKey.NoteEnabled(this);
        Run(enabled ? Hook.Enabled : Hook.Disabled);
    }

    internal void Start()
    {
        awaitsStart = false;
        if (started || !IsActiveInScene)
            return;
        started = true;
        Hooks.GiveFrames(this);
        Run(Hook.Started);
    }

    internal void MarkDestroyed()
    {
        if (!IsAlive)
            return;
        IsAlive = false;
        Unregister();
        if (created)
            Hooks.AwaitDestroy(this);
    }

    internal void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.Started: OnStarted(); break;
                case Hook.Frame: OnFrame(); break;
                case Hook.LateFrame: OnLateFrame(); break;
                case Hook.PhysicsStep: OnPhysicsStep(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.AppPaused: OnAppPaused(true); break;
                case Hook.AppResumed: OnAppPaused(false); break;
                case Hook.AppQuit: OnAppQuit(); break;
            }
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }
}
