namespace Cairnfall.Sim;

/// Runs the rule of the match's world perk.
public sealed class AllWorldPerksSystem : TickSystem,
    IPrePhysicsUpdate, ISignalCollectibleCreated, ISignalDestructibleObjectDestroyed, ISignalGameOver, ISignalHeroInitialized,
    ISignalHeroRespawned, ISignalObjectHit, ISignalLivingObjectDied, ISignalNpcInitialized, ISignalWorldPerkActivated,
    ISignalProjectileCreated, ITemplateMaterialized
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void CollectibleCreated(Frame frame, EntityHandle collectibleEntity) { }

    public void DestructibleObjectDestroyed(Frame frame, EntityHandle destructibleRef) { }

    public void GameOver(Frame frame, FrameBool isWin) { }

    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero) { }

    public void HeroRespawned(Frame frame, EntityHandle heroRef) { }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc) { }

    public void WorldPerkActivated(Frame frame) { }

    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity) { }

    public void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template) { }
}
