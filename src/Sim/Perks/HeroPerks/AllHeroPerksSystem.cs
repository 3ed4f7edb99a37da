namespace Cairnfall.Sim;

/// Runs the rules of the perks that heroes hold.
public sealed class AllHeroPerksSystem : TickSystem,
    IPrePhysicsUpdate, ISignalDashBegin, ISignalDashFinished, ISignalAllyNpcDiedSignal, ISignalHeroKilled, ISignalObjectHit,
    ISignalLivingObjectDied, ISignalHeroPerkActivated, ISignalProjectileCreated, ISignalObjectHitByProjectileWeapon,
    IComponentAdded<HeroPerksComponent>, IComponentRemoved<HeroPerksComponent>
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void DashBegin(Frame frame, EntityHandle owner) { }

    public void DashFinished(Frame frame, EntityHandle owner) { }

    public void AllyNpcDiedSignal(Frame frame, EntityHandle owner, EntityHandle killer, EntityHandle allyRef) { }

    public void HeroKilled(Frame frame, EntityHandle heroRef) { }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void HeroPerkActivated(Frame frame, EntityHandle hero, HeroPerkId type) { }

    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity) { }

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref HeroPerksComponent perks) => perks.Begin(frame, entity);

    public void OnRemoved(Frame frame, EntityHandle entity, ref HeroPerksComponent perks) => perks.Free(frame);
}
