namespace Cairnfall.Sim;

/// <summary>Runs the rule of each projectile's kind.</summary>
public sealed class AllProjectilesSystem : AllSubSystems<ProjectileComponent>,
    ISignalProjectileCreated
{
    private readonly Dictionary<ProjectileId, ISubSystem<ProjectileComponent>> rules = new()
    {
        [ProjectileId.UniversalProjectile] = new UniversalProjectileSystem(),
        [ProjectileId.BallisticProjectile] = new BallisticProjectileSystem(),
        [ProjectileId.ExplodingProjectile] = new ExplodingProjectileSystem(),
    };

    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<ProjectileComponent>? GetSystem(
        Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (frame.Find(projectile.projectileConfig) is not { } config)
            return null;
        if (rules.TryGetValue(config.projectileId, out var rule))
            return rule;
        SimLog.LogError($"Missing system for spell '{config.projectileId}'.");
        return null;
    }

    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity) =>
        OnCreated(frame, projectileEntity);
}
