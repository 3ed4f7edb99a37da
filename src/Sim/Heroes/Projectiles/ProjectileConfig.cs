namespace Cairnfall.Sim;

public sealed partial class ProjectileConfig
{
    public override void Check(ContentCheck check)
    {
        check.Needs<SimTransform_Prototype>(nameof(prototypeRef), prototypeRef);
        check.Needs<ProjectileComponent_Prototype>(nameof(prototypeRef), prototypeRef);
        if (projectileId == ProjectileId.UniversalProjectile)
            check.Needs<UniversalProjectile_Prototype>(nameof(prototypeRef), prototypeRef);
    }
}
