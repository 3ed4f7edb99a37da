using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// The rule of melee enemies: hits every target whose position is in the cone, up to the first wall. The blow is scheduled after
/// physics in one tick and resolved in the next.
public abstract class MeleeNpcBaseSystem<T> : ISubSystem<Npc>, INpcSystem, INpcDied where T : unmanaged, IComponent, IMeleeNpc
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
        var transform = frame.Get<SimTransform>(entityRef);
        var attack = new Attack(entityRef, npc.damage, Blow);
        foreach (var victim in reached)
        {
            if (MeleeCone.Holds(frame, transform.Position, transform.Rotation.Forward, cone.range, cone.angle, victim))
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

    /// Allies of heroes hit enemies; enemies hit heroes.
    private static int GetTargetsMask(Frame frame, EntityHandle entityRef) =>
        frame.Has<AllyNPC>(entityRef) ? LayerUtils.GetHeroTargetsMask(frame) : LayerUtils.GetNpcTargetsMask(frame);
}
