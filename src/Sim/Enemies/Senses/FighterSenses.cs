namespace Cairnfall.Sim;

/// What a fighter asks itself.
internal static class FighterSenses
{
    private static readonly int Breakables = GameLayers.Table.MaskOf("Destructible");

    /// From the middle of its body, in units.
    private static readonly Fixed ArmLength = Fixed.Ratio(3, 2);

    public static bool IsAwake(Frame frame, EntityHandle entity) => frame.Get<Npc>(entity).aggroData.isAggressive;

    public static bool IsStunned(Frame frame, EntityHandle entity) =>
        frame.TryGet<AllModifiersComponent>(entity, out var modifiers) && modifiers.Value.IsStunnedOrFrozen(frame);

    public static bool PreyLives(Frame frame, EntityHandle entity)
    {
        var prey = BlackboardUtils.GetTargetEnemy(frame, entity);
        return frame.Exists(prey) && frame.HasNot<DeadObject>(prey);
    }

    /// Nothing lies between them that would stop a blow or a shot.
    public static bool SeesPrey(Frame frame, EntityHandle entity) =>
        frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor)
        && sensor.Value.CanAttack(frame, BlackboardUtils.GetTargetEnemy(frame, entity));

    public static bool IsBlockedByDestructible(Frame frame, EntityHandle entity)
    {
        var arm = frame.Get<Npc>(entity).GetGlobalWeaponPosition(frame);
        var reach = frame.Get<SimTransform>(entity).Rotation.Forward * ArmLength;
        return frame.Physics.Line(arm, arm + reach, Breakables, QueryFlags.All | QueryFlags.FirstOnly).Count > 0;
    }
}

/// Its path ends where its prey was when it set out. The farther away that is, the less it matters.
internal sealed class NoticeEscape : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NavPathfinder>(entity, out var path)
            || !frame.TryGet<SimTransform>(BlackboardUtils.GetTargetEnemy(frame, entity), out var prey))
            return;
        var distance = FixedVec3.Distance(mind.Transform.Position, prey.Value.Position);
        if (FixedVec3.Distance(path.Value.Target, prey.Value.Position) > Fixed.Max(1, distance / 4))
            mind.Ai.forceRefreshPath = true;
    }
}
