using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows a sniper's aiming line: first tracking the target, then fixed where it will shoot.</summary>
public sealed class SniperEffectsController : NPCEffectsController
{
    /// <summary>The longest line, in units; farther away a shot is off screen.</summary>
    private static readonly Fixed farthest = 20;

    private LaserView laser = null!;

    public override void StartAiming(EntitySceneView? target)
    {
        Watch(target);
        laser.SetFollow(true);
        laser.Enabled = true;
        base.StartAiming(target);
    }

    public override void UpdateAimTarget(EntitySceneView? target)
    {
        Watch(target);
        base.UpdateAimTarget(target);
    }

    public override void AttackWarning(float duration)
    {
        Freeze(duration);
        laser.Enabled = true;
        base.AttackWarning(duration);
    }

    public override void Strike() => laser.Enabled = false;

    public override void Stagger()
    {
        base.Stagger();
        laser.Enabled = false;
    }

    public override void Dead()
    {
        base.Dead();
        laser.Enabled = false;
    }

    protected override void OnWake()
    {
        base.OnWake();
        laser = new SceneObject("Laser", Object).Add(new LaserView { Enabled = false });
        laser.SetSourceTransform(Handles.Center);
    }

    private void Watch(EntitySceneView? target)
    {
        if (target?.Object.Get<CharacterHandles>()?.Center is { } center)
            laser.SetTarget(center);
    }

    /// <summary>The line takes the shot's direction and ends at the first obstacle.</summary>
    private void Freeze(float duration)
    {
        if (KelSimulation.Frame is not { } frame || Object.Get<EntitySceneView>() is not { EntityRef: var sniper }
            || !frame.TryGet<Npc>(sniper, out var npc) || !frame.TryGet<SimTransform>(sniper, out var transform))
            return;
        var way = npc.Value.attackingData.dirToTarget;
        var muzzle = transform.Value.Position + FixedVec3.Up;
        var length = HurtReach.FreeWay(frame, muzzle, way, farthest, LayerUtils.GetEnvironmentalObstacles(frame));
        laser.Freeze(duration, way.ToStage(), length.ToStage(), WidthOf(frame, npc.Value));
    }

    /// <summary>Includes the target's radius: the player judges by the hero's feet, but the shot hits the collider's edge.</summary>
    private static float WidthOf(Frame frame, in Npc sniper)
    {
        var shot = frame.Find<ProjectileConfig>(frame.Find(sniper.npcConfig)!.relatedAssets.GetAsset("projectileConfigRef"));
        var reach = shot?.projectileSize.X ?? 0;
        return frame.TryGet<SimCollider>(sniper.attackingData.target, out var body)
            ? 2 * (body.Value.Shape.BoundingRadius + reach).ToStage()
            : 2 * reach.ToStage();
    }
}
