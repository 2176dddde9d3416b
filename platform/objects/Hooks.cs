/*
 * Carries scene objects from creation through start and frames to destruction. Objects enter the
 * static lists through their own life cycle, and the engine's frame step drains or walks those
 * lists in a fixed order. Starting and dying are queues, emptied as their hooks run; living and
 * ticking keep dead entries until Sweep.
 */
using System.Reflection;

namespace Tavo.Platform;

enum Hook { Created, Enabled, Started, Frame, LateFrame, PhysicsStep, Disabled, Destroyed, AppPaused, AppResumed, AppQuit }

/// <summary>Keeps who is owed which hook. Lists only grow while they are walked, so a hook may do anything.</summary>
static class Hooks
{
    static readonly List<SceneObject> living = [], ticking = [], starting = [], dying = [];
    static readonly Dictionary<Type, bool> ticks = [];
    static bool anyDied;
    static long createdSoFar;

    public static int DyingCount => dying.Count;

    /// <summary>Gives the object's place in creation order.</summary>
    public static long Enlist(SceneObject created)
    {
        living.Add(created);
        return createdSoFar++;
    }

    public static void AwaitStart(SceneObject enabled) => starting.Add(enabled);

    public static void AwaitDestroy(SceneObject destroyed) => dying.Add(destroyed);

    public static void GiveFrames(SceneObject started)
    {
        var type = started.GetType();
        // Reflection runs once per type; an object that overrides no frame hook never joins the
        // walk.
        if (!ticks.TryGetValue(type, out bool wanted))
            ticks[type] = wanted = Overrides(type, "OnFrame") || Overrides(type, "OnLateFrame") || Overrides(type, "OnPhysicsStep");
        if (wanted)
            ticking.Add(started);
    }

    public static void RunStarted()
    {
        // Started hooks may enable further objects, which form another batch, so Order sorts only
        // within a batch.
        while (starting.Count > 0)
        {
            var due = starting.OrderBy(item => item.Order).ThenBy(item => item.CreationNumber).ToList();
            starting.Clear();
            foreach (var item in due)
                item.Start();
        }
    }

    public static void Tick(Hook hook)
    {
        // The count is taken first, so objects joining during this walk wait for the next tick.
        for (int index = 0, count = ticking.Count; index < count; index++)
            if (ticking[index].TakesFrames)
                ticking[index].Run(hook);
    }

    public static void TellAll(Hook hook)
    {
        foreach (var item in living.ToArray())
            if (item.IsAlive && item.Holder.IsActiveInScene)
                item.Run(hook);
    }

    /// <param name="spared">So many of those that have waited longest wait on.</param>
    public static void RunDestroyed(int spared = 0)
    {
        while (dying.Count > spared)
        {
            // With 3 spared and 5 waiting, index 3 is taken twice, leaving the first three
            // untouched.
            var item = dying[spared];
            dying.RemoveAt(spared);
            anyDied = true;
            // The object is already dead, so this runs its disabled hook, if it was enabled,
            // before the destroyed one.
            item.Settle();
            item.Run(Hook.Destroyed);
        }
    }

    /// <summary>Forgets the dead; only between walks.</summary>
    public static void Sweep()
    {
        if (!anyDied)
            return;
        anyDied = false;
        living.RemoveAll(item => !item.IsAlive);
        ticking.RemoveAll(item => !item.IsAlive);
        starting.RemoveAll(item => !item.IsAlive);
    }

    /// <summary>
    /// Reflection gives the most derived declaration, so SceneObject as declaring type means no
    /// override.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(SceneObject);
}
