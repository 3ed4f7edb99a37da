namespace Cairnfall.Sim;

public sealed class ProjectileConfig : ConfigAsset
{
    public ProjectileId projectileId;
    public AssetId<EntityTemplate> prototypeRef;

    /// <summary>Ticks between two overlap queries.</summary>
    public int projectileOverlapFreq;

    /// <summary>Half extents.</summary>
    public FixedVec3 projectileSize;
    public ParametersCollection parameters = new();

    public override void Check(ContentCheck check)
    {
        check.Needs<SimTransform_Prototype>(nameof(prototypeRef), prototypeRef);
        check.Needs<ProjectileComponent_Prototype>(nameof(prototypeRef), prototypeRef);
        if (projectileId == ProjectileId.UniversalProjectile)
            check.Needs<UniversalProjectile_Prototype>(nameof(prototypeRef), prototypeRef);
        else if (projectileId == ProjectileId.BallisticProjectile)
            check.Needs<BallisticProjectile_Prototype>(nameof(prototypeRef), prototypeRef);
        else if (projectileId == ProjectileId.ExplodingProjectile)
            check.Needs<ExplodingProjectile_Prototype>(nameof(prototypeRef), prototypeRef);
    }
}
