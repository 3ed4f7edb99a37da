namespace Cairnfall.Sim;

/// <summary>The ways of dealing damage that both bosses share.</summary>
internal static class BossBlows
{
    private const int ShotRange = 100;

    /// <summary>Shots of bosses fly through crates and allies.</summary>
    private static readonly int ShotStoppers = GameLayers.Table.MaskOf("Hero", "BlocksAll", "Wall");

    /// <summary>Fires a level shot. The yaw is in degrees from the world's forward axis.</summary>
    public static void Shoot(Frame frame, in Npc boss, AssetId config, DamageType damageType, Fixed damage, FixedVec3 from, Fixed yaw)
    {
        var shot = ProjectileFactory.CreateProjectile(frame, boss.entityRef, config, damageType, LayerUtils.GetNpcTargetsMask(frame));
        if (!frame.TryGet<ProjectileComponent>(shot, out var found))
            return;
        if (frame.TryGet<UniversalProjectile>(shot, out var universal))
            universal.Value.destructionMask = ShotStoppers;
        var rotation = FixedQuat.FromYaw(yaw);
        frame.Get<SimTransform>(shot) = new SimTransform { Position = from, Rotation = rotation };
        ref var projectile = ref found.Value;
        projectile.sourcePosition = from;
        projectile.direction = rotation.Forward;
        projectile.range = ShotRange;
        projectile.damage = damage;
        projectile.level = boss.npcLevel;
        ProjectileFactory.Launch(frame, shot);
    }

    /// <summary>Damages a destructible that the boss ran into, as hard as its current attack would.</summary>
    public static void Trample(Frame frame, EntityHandle boss, BossAttackConfig attack, EntityHandle destructible) =>
        new Attack(boss, attack.GetDamageValue(frame.Get<Npc>(boss).npcLevel), DamageType.None)
            .AddSingleTarget(destructible).Perform(frame);
}
