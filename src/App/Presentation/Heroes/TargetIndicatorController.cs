/*
 * Marks the target of the hero's weapon with a single ring that is moved from target to target.
 * Initialize creates the ring and starts Refresh, which reads the target from the simulation frame
 * every 0.1 seconds and calls RefreshTarget when it has changed or the ring is destroyed.
 * RefreshTarget hangs the ring on the target's feet, so that it follows without further work, or
 * hides it when there is nothing to mark.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows a ring under the target of the hero's weapon.</summary>
public sealed class TargetIndicatorController : SimulationView<Hero>
{
    /// <summary>Seconds between two updates.</summary>
    private const float RefreshTime = 0.1f;

    private static readonly Vector3 aboveGround = new(0, 0.1f, 0);
    private static readonly Template indicatorTemplate = new("TargetRing",
        ring => ring.Add(new GroundMark { Radius = 0.8f, Edge = MarkEdge.Dashed, Material = MarkLooks.Target }));

    private EntityHandle currentTargetRef = EntityHandle.None;
    private SceneObject? indicatorInstance;
    /// <summary>
    /// The ring's own scale, taken from a new copy and set again after each change of parent.
    /// </summary>
    private Vector3 scale;

    public void RefreshTarget(EntityHandle targetRef)
    {
        currentTargetRef = targetRef;
        var view = targetRef.IsValid ? KelEntityViewUpdater.ViewOf(targetRef) : null;
        if (view?.Object.GetFirstBelow<CharacterHandles>()?.Root is { } feet)
        {
            // The ring is a child of its target and may have been destroyed with it.
            if (indicatorInstance is not { IsDestroyed: false })
                CreateIndicator();
            indicatorInstance!.SetParent(feet);
            indicatorInstance.LocalPosition = aboveGround;
            indicatorInstance.LocalScale = scale;
            SetActive(true);
            return;
        }
        SetActive(false);
        // Detached, so that the ring is not destroyed together with the target it has left.
        if (indicatorInstance is { IsDestroyed: false })
            indicatorInstance.SetParent(null);
    }

    public void SetActive(bool isActive)
    {
        // Does nothing while there is no ring or it has been destroyed.
        if (indicatorInstance is { IsDestroyed: false } ring)
            ring.Active = isActive;
    }

    protected override void Initialize(Hero component)
    {
        CreateIndicator();
        StartRoutine(Refresh());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The ring may hang on a target instead of this hero, so it has to be destroyed
        // explicitly.
        indicatorInstance?.Destroy();
    }

    private void CreateIndicator()
    {
        indicatorInstance = indicatorTemplate.Copy();
        scale = indicatorInstance.LocalScale;
        // A new ring stays hidden until RefreshTarget has placed it.
        SetActive(false);
    }

    private IEnumerable<Wait> Refresh()
    {
        // The routine ends at the first check that finds no frame.
        while (KelSimulation.Frame is { } frame)
        {
            // A rollback may have replaced the target's view, and the ring has gone with the old one.
            var target = TargetIn(frame);
            if (target != currentTargetRef || indicatorInstance is { IsDestroyed: true })
                RefreshTarget(target);
            yield return Wait.Seconds(RefreshTime);
        }
    }

    /// <summary>None once the match is over.</summary>
    private EntityHandle TargetIn(Frame frame)
        => !frame.Global.gameOver && frame.TryGet<Hero>(EntityRef, out var hero)
            && frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon)
                ? weapon.Value.autoAttackMemory.targetInMemory
                : EntityHandle.None;
}
