using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// The rule of melee enemies: hits every target whose position is in the cone, up to the first wall. The blow is scheduled after
/// physics in one tick and resolved in the next.
public class MeleeNpcBaseSystem<T> : ISubSystem<Npc>, INpcSystem, INpcDied where T : unmanaged, IComponent, IMeleeNpc
{
    private const DamageType Blow = DamageType.Character | DamageType.Melee | DamageType.Weapon;

    public void OnCreated(Frame frame, EntityHandle entityRef, ref Npc npc)
    {
        if (frame.TryGet<T>(entityRef, out var own))
            CacheParameters(frame, ref npc, ref own.Value, frame.Find(npc.npcConfig)!);
    }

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

    public void FillBlackboardWithStartValues(Frame frame, EntityHandle entity, ref Npc npc) { }

    public void NpcAttack(Frame frame, EntityHandle entityRef, ref Npc npc)
    {
        if (frame.TryGet<T>(entityRef, out var own))
            own.Value.Cone.indexes[0].Schedule();
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef, ref Npc npc)
    {
        if (!frame.TryGet<T>(entityRef, out var own) || !own.Value.Cone.indexes[0].IsScheduled)
            return;
        ref var cone = ref own.Value.Cone;
        var from = npc.GetGlobalWeaponPosition(frame);
        var reach = frame.Get<SimTransform>(entityRef).Rotation.Forward * cone.range;
        var mask = GetTargetsMask(frame, entityRef) | LayerUtils.GetMeleeObstaclesMask(frame);
        for (var i = 0; i < cone.attackRaycastCount; i++)
        {
            var ray = FixedQuat.FromYaw(i * cone.attackRaycastAngle - cone.angle / 2) * reach;
            cone.indexes[i].SetIndex(frame, frame.Physics.FileLine(from, from + ray, mask));
        }
    }

    public void Update(Frame frame, EntityHandle entityRef, ref Npc npc)
    {
        if (!frame.TryGet<T>(entityRef, out var own) || !own.Value.Cone.indexes[0].IsReadyToRead(frame))
            return;
        ref var cone = ref own.Value.Cone;
        using var reached = PhysicUtils.VerifyHitInCone(
            frame, entityRef, cone.indexes, npc.GetGlobalWeaponPosition(frame), cone.attackRaycastCount);
        var attack = new Attack(entityRef, npc.damage, Blow);
        foreach (var victim in reached)
        {
            if (IsInCone(frame, frame.Get<SimTransform>(entityRef), cone, victim))
                attack.AddSingleTarget(victim);
        }
        DecorateAttack(frame, entityRef, ref own.Value, attack);
        attack.Perform(frame);
    }

    protected virtual void DecorateAttack(Frame frame, EntityHandle npcEntityRef, ref T own, Attack attack) =>
        attack.TryAddMultipleElementals(frame);

    /// Marks the area of the coming blow as a danger, so that bots can avoid it.
    public virtual void OnWarningReceived(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<T>(entityRef, out var own) || !frame.TryGet<Npc>(entityRef, out var npc))
            return;
        var half = own.Value.Cone.range / 2;
        DangerMarker.AddStaticDanger(
            frame, entityRef, npc.Value.damage, half, GetTargetsMask(frame, entityRef),
            frame.Get<SimTransform>(entityRef).Rotation.Forward * half);
    }

    public virtual void OnFinishedAttack(Frame frame, EntityHandle entityRef) => DangerMarker.RemoveDangerMarker(frame, entityRef);

    /// Cancels a blow that is scheduled.
    public void OnNpcDie(Frame frame, EntityHandle victim)
    {
        if (frame.TryGet<T>(victim, out var own))
            own.Value.Cone.indexes = default;
    }

    /// Rays hit colliders, but the warning on the ground shows the exact cone, so the victim's position must be inside it too. A crate
    /// destroyed earlier in this tick has no transform. An Npc is hit at the edge of its body, or no ally could reach a boss.
    private static bool IsInCone(Frame frame, in SimTransform transform, in MeleeCone cone, EntityHandle victim)
    {
        if (frame.Has<Npc>(victim))
            return true;
        var from = transform.Position.XZ;
        return frame.TryGet<SimTransform>(victim, out var feet) && FixedVec2.Distance(feet.Value.Position.XZ, from) <= cone.range
            && PhysicUtils.VerifyHitInConeSimple(frame, victim, from, transform.Rotation.Forward.XZ, cone.angle);
    }

    /// Allies of heroes hit enemies; enemies hit heroes.
    private static int GetTargetsMask(Frame frame, EntityHandle entityRef) =>
        frame.Has<AllyNPC>(entityRef) ? LayerUtils.GetHeroTargetsMask(frame) : LayerUtils.GetNpcTargetsMask(frame);
}
