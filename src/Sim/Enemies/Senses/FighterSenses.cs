namespace Cairnfall.Sim;

/// <summary>The checks behind the decisions of the fighter graph.</summary>
internal static class FighterSenses
{
    private static readonly int Breakables = GameLayers.Table.MaskOf("Destructible");

    /// <summary>How near a destructible must be to block the enemy, from the middle of the enemy's body, in units.</summary>
    private static readonly Fixed ArmLength = Fixed.Ratio(3, 2);

    public static bool IsAwake(Frame frame, EntityHandle entity) => frame.Get<Npc>(entity).aggroData.isAggressive;

    public static bool IsStunned(Frame frame, EntityHandle entity) =>
        frame.TryGet<AllModifiersComponent>(entity, out var modifiers) && modifiers.Value.IsStunnedOrFrozen(frame);

    public static bool PreyLives(Frame frame, EntityHandle entity)
    {
        var prey = BlackboardUtils.GetTargetEnemy(frame, entity);
        return frame.Exists(prey) && frame.HasNot<DeadObject>(prey);
    }

    /// <summary>True when the prey is within reach and no obstacle would stop a blow or a shot.</summary>
    public static bool CanReachPrey(Frame frame, EntityHandle entity, Fixed reach)
    {
        var prey = BlackboardUtils.GetTargetEnemy(frame, entity);
        return PreyLives(frame, entity) && frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor)
            && DistanceToPrey(frame, entity, prey) <= reach && sensor.Value.CanAttack(frame, prey);
    }

    /// <summary>The distance to a hero's middle, but to the edge of an Npc: a boss is too wide for an ally to reach its middle.</summary>
    private static Fixed DistanceToPrey(Frame frame, EntityHandle entity, EntityHandle prey) =>
        FixedVec2.Distance(frame.Get<SimTransform>(entity).Position.XZ, frame.Get<SimTransform>(prey).Position.XZ)
        - (frame.Has<Npc>(prey) && frame.TryGet<SimCollider>(prey, out var body) ? body.Value.Shape.BoundingRadius : 0);

    public static bool IsBlockedByDestructible(Frame frame, EntityHandle entity)
    {
        var arm = frame.Get<Npc>(entity).GetGlobalWeaponPosition(frame);
        var reach = frame.Get<SimTransform>(entity).Rotation.Forward * ArmLength;
        return frame.Physics.Line(arm, arm + reach, Breakables, QueryFlags.All | QueryFlags.FirstOnly).Count > 0;
    }
}
