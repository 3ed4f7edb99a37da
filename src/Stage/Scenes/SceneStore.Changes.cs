using System.Diagnostics;

namespace Cairnfall.Stage;

// Queued scene loads and unloads, which run one after the other in step 1 of a frame.
public sealed partial class SceneStore
{
    private readonly Queue<Action> changes = [];
    private Scene? building;

    /// <summary>Step 1 of a frame. Returns the seconds it took, which the clock leaves out. Builds at most one module per frame.</summary>
    internal double Change()
    {
        if (changes.Count == 0 && modules.IsIdle)
            return 0;
        var began = Stopwatch.GetTimestamp();
        // Counted first, so that changes requested meanwhile wait for a later frame.
        var due = changes.Count;
        modules.RaiseNext(this);
        for (; due > 0; due--)
            changes.Dequeue()();
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    internal Task Later(Action change, Action? done)
    {
        var end = new TaskCompletionSource();
        changes.Enqueue(() =>
        {
            try
            {
                change();
            }
            catch (Exception exception)
            {
                log.Exception(exception, nameof(SceneStore));
                end.SetException(exception);
                return;
            }
            log.Run(done);
            end.SetResult();
        });
        return end.Task;
    }

    /// <summary>Builds and wakes the scene. One that fails half-way leaves nothing behind.</summary>
    internal void Raise(Scene scene, Action build, bool activate)
    {
        loaded.Add(scene);
        if (activate)
            Activate(scene);
        building = scene;
        try
        {
            cast.Build(build);
        }
        catch
        {
            Strike(scene);
            throw;
        }
        finally
        {
            building = null;
        }
    }

    /// <summary>Destroys the scene's objects and runs their handlers before it returns.</summary>
    internal void Strike(Scene? scene)
    {
        if (scene is null || !loaded.Remove(scene))
            return;
        Empty(scene);
        cast.RemoveDestroyed();
        modules.Forget(scene);
        if (scene == active)
            Activate(loaded.Count > 0 ? loaded[0] : beforeAll);
    }

    private static void Empty(Scene scene)
    {
        for (var i = 0; i < scene.Roots.Count; i++)
            scene.Roots[i].Destroy();
    }

    private void Clear()
    {
        // Twice, so that objects created by destroy handlers go as well.
        for (var pass = 0; pass < 2; pass++)
        {
            Empty(beforeAll);
            foreach (var scene in loaded)
                Empty(scene);
            cast.RemoveDestroyed();
        }
        foreach (var scene in loaded)
            modules.Forget(scene);
        loaded.Clear();
        Origin = default;
        modules.ForgetWaiting();
    }

    private void Activate(Scene scene)
    {
        if (scene == Active)
            return;
        var old = Active.Name;
        active = scene;
        foreach (var listener in Delegate.EnumerateInvocationList(ActiveChanged))
            log.Run(() => listener(old, scene.Name));
    }
}
