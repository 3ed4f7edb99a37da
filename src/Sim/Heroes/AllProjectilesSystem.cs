/*
 * Connects projectiles to the shared runner AllSubSystems. GetSystem gives null for each
 * projectile, so no rule is chosen here, and the handlers for created and removed projectiles do
 * nothing.
 */
namespace Cairnfall.Sim;

/// Runs the rule of each projectile's kind.
public sealed class AllProjectilesSystem : AllSubSystems<ProjectileComponent>,
    ISignalProjectileCreated, IComponentRemoved<ProjectileComponent>
{
    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<ProjectileComponent>? GetSystem(
        Frame frame, EntityHandle entity, ref ProjectileComponent component) => null;

    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref ProjectileComponent projectile) { }
}
