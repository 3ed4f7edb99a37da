using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Base of projectile views. A subclass resets its look for each shot and updates it in flight.</summary>
public abstract class ProjectileView<T> : SimulationView<T> where T : unmanaged, IComponent
{
    private EntityHandle lastInvoker = EntityHandle.None;
    private bool isReady;

    protected override void GameReady()
    {
        base.GameReady();
        isReady = true;
        if (KelSimulation.Frame is { } frame && frame.TryGet<ProjectileComponent>(EntityRef, out var projectile))
            lastInvoker = projectile.Value.invoker;
    }

    protected override void OnUpdate()
    {
        if (!isReady || ReceivedEntityDestroy || KelSimulation.Frame is not { } frame
            || !frame.TryGet<ProjectileComponent>(EntityRef, out var projectile) || !frame.TryGet<T>(EntityRef, out var own))
            return;
        if (lastInvoker != EntityHandle.None && lastInvoker != projectile.Value.invoker)
            ResetProjectile(own.Value);
        lastInvoker = projectile.Value.invoker;
        ProjectileUpdate(frame, own.Value);
    }

    /// <summary>Called every drawn frame.</summary>
    protected virtual void ProjectileUpdate(Frame frame, T projectile) { }

    /// <summary>Called when the projectile has a new invoker; must clear what the last flight left.</summary>
    protected abstract void ResetProjectile(T projectile);

    protected void ShakeCamera(float strength)
    {
        if (strength > 0 && CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, strength);
    }
}
