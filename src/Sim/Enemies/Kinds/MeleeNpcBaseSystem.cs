/*
 * A blow passes through three calls: NpcAttack schedules the first entry of the cone's indexes,
 * PrePhysicsUpdate files a fan of rays, and Update gathers whom they reached into one attack. The
 * first entry stands for the whole fan, since it alone is asked whether to file or to read. The
 * rays find who is not behind a wall, and the cone test then settles who is in reach. A kind
 * adapts this through CacheParameters and DecorateAttack.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// The rule of melee enemies: hits every target whose position is in the cone, up to the first wall. The blow is scheduled after
/// physics in one tick and resolved in the next.
/// </summary>
public abstract class MeleeNpcBaseSystem<T> : BaseNpcSystem<T>, INpcDied where T : unmanaged, IComponent, IMeleeNpc
{
    protected sealed override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref T own, NpcConfig config) =>
        CacheParameters(frame, ref npc, ref own, config);

    /// <summary>
    /// An override has to call this one, because the number of rays and the step between them,
    /// which the blow depends on, are worked out here from angle and range.
    /// </summary>
    protected virtual void CacheParameters(Frame frame, ref Npc npc, ref T own, NpcConfig config)
    {
        npc.damage = config.GetDamageValue(npc.npcLevel);
        npc.weaponOffset = config.weaponOffset;
        var numbers = config.parameters.At(npc.npcLevel);
        ref var cone = ref own.Cone;
        cone.angle = numbers[Angle];
        cone.range = numbers[ParameterType.Range];
        (cone.attackRaycastCount, cone.attackRaycastAngle) = KelMath.CalculateConeRaycastData(cone.angle, cone.range);
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref T own) => own.Cone.indexes[0].Schedule();

    protected override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref T own)
    {
        ref var cone = ref own.Cone;
        if (!cone.indexes[0].IsScheduled)
            return;
        var from = npc.GetGlobalWeaponPosition(frame);
        var reach = frame.Get<SimTransform>(entity).Rotation.Forward * cone.range;
        // Obstacles are in the mask beside the targets, so that a wall is reported too and can
        // cover whoever stands behind it.
        var mask = GetTargetsMask(frame, entity) | LayerUtils.GetMeleeObstaclesMask(frame);
        // The fan starts half the angle to one side. With an angle of 90, a step of 30 and 4 rays,
        // the yaws are -45, -15, 15 and 45. Each ray has its own entry, so the count must not
        // exceed the length of indexes.
        for (var i = 0; i < cone.attackRaycastCount; i++)
        {
            var ray = FixedQuat.FromYaw(i * cone.attackRaycastAngle - cone.angle / 2) * reach;
            cone.indexes[i].SetIndex(frame, frame.Physics.FileLine(from, from + ray, mask));
        }
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref T own)
    {
        ref var cone = ref own.Cone;
        if (!cone.indexes[0].IsReadyToRead(frame))
            return;
        using var reached = PhysicUtils.VerifyHitInCone(
            frame, entity, cone.indexes, npc.GetGlobalWeaponPosition(frame), cone.attackRaycastCount);
        var transform = frame.Get<SimTransform>(entity);
        var attack = new Attack(entity, npc.damage, Blow);
        foreach (var victim in reached)
        {
            // A ray can touch the edge of a body whose position lies outside the cone; such a
            // target is dropped here.
            if (MeleeCone.Holds(frame, transform.Position, transform.Rotation.Forward, cone.range, cone.angle, victim))
                attack.AddSingleTarget(victim);
        }
        // This runs even when nobody was added, and the attack is then performed without targets.
        DecorateAttack(frame, entity, ref own, attack);
        attack.Perform(frame);
    }

    /// <summary>
    /// Called when the targets are complete and before Perform. An override that does not call this
    /// one gives up the elementals.
    /// </summary>
    protected virtual void DecorateAttack(Frame frame, EntityHandle npcEntityRef, ref T own, Attack attack) =>
        attack.TryAddMultipleElementals(frame);

    /// <summary>Marks the area of the coming blow as a danger, so that bots can avoid it.</summary>
    protected override void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref T own)
    {
        // The danger is a circle around the middle of the reach. A range of 4 gives a radius of 2,
        // centred 2 units ahead, which stretches from the enemy to the tip of its blow.
        var half = own.Cone.range / 2;
        DangerMarker.AddStaticDanger(
            frame, entity, npc.damage, half, GetTargetsMask(frame, entity), frame.Get<SimTransform>(entity).Rotation.Forward * half);
    }

    /// <summary>Cancels a blow that is scheduled.</summary>
    public void OnNpcDie(Frame frame, EntityHandle victim)
    {
        if (frame.TryGet<T>(victim, out var own))
            own.Value.Cone.indexes = default;
    }

    /// <summary>Allies of heroes hit enemies; enemies hit heroes.</summary>
    private static int GetTargetsMask(Frame frame, EntityHandle entityRef) =>
        frame.Has<AllyNPC>(entityRef) ? LayerUtils.GetHeroTargetsMask(frame) : LayerUtils.GetNpcTargetsMask(frame);
}
