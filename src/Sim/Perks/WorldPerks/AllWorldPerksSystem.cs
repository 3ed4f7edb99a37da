/*
 * Stands between the match's signals and the one world perk that is in force. Each handler asks
 * Rule for the current perk's object as the interface of that moment, and calls it only if the
 * object implements that interface. In a match with CratesWithSkeletons, a broken crate reaches
 * CratesWithSkeletonsPerkSystem, while a tick finds no IWorldPerkUpdateSystem and does nothing.
 * The perk is read from frame.Global on each call, so the system itself keeps no match state.
 */
namespace Cairnfall.Sim;

/// <summary>Forwards the ticks and signals of the match to the rule of its world perk. The values are in content/perks/world.</summary>
public sealed class AllWorldPerksSystem : TickSystem,
    IPrePhysicsUpdate, ISignalCollectibleCreated, ISignalDestructibleObjectDestroyed, ISignalGameOver, ISignalHeroInitialized,
    ISignalHeroRespawned, ISignalLivingObjectDied, ISignalNpcInitialized, ISignalWorldPerkActivated, ISignalProjectileCreated,
    ITemplateMaterialized
{
    /// <summary>
    /// The rule objects live as long as the system and serve whichever match is in the frame, so
    /// they must not store anything about it. A perk id without an entry raises no error: its
    /// signals are just dropped.
    /// </summary>
    private readonly Dictionary<WorldPerkId, IWorldPerkSystem> worldPerksSystem = new()
    {
        [WorldPerkId.NormalWorld] = new PassivePerk(),
        [WorldPerkId.MoreLoot] = new PassivePerk(), // read by DropCollectibleHelper and EquipmentOrbPlan
        [WorldPerkId.CratesWithSkeletons] = new CratesWithSkeletonsPerkSystem(),
        [WorldPerkId.ProjectileSpeedDecrease] = new ProjectileSpeedDecreasePerkSystem(),
        [WorldPerkId.CratesLikeBarrels] = new CratesExplodeLikeBarrelsPerkSystem(),
        [WorldPerkId.EnemiesExplodeLikeBarrels] = new EnemiesExplodeLikeBarrelsPerkSystem(),
        [WorldPerkId.IncreaseEnemiesSpeed] = new IncreaseEnemiesSpeedPerkSystem(),
        [WorldPerkId.FragileLife] = new FragileLifePerkSystem(),
        [WorldPerkId.StrongHeart] = new StrongHeartPerkSystem(),
        [WorldPerkId.Meteor] = new MeteorPerkSystem(),
        [WorldPerkId.ImpNpcSpawning] = new ImpNpcSpawningPerkSystem(),
        [WorldPerkId.HeroLink] = new HeroLinkPerkSystem(),
        [WorldPerkId.TimedGameplay] = new TimedGameplayPerkSystem(),
    };

    /// <summary>
    /// A rule that declares no WorldPerkActivated of its own, such as
    /// EnemiesExplodeLikeBarrelsPerkSystem, gets the interface's empty default body.
    /// </summary>
    public void WorldPerkActivated(Frame frame) => Rule<IWorldPerkSystem>(frame)?.WorldPerkActivated(frame);

    public void PrePhysicsUpdate(Frame frame) => Rule<IWorldPerkPrePhysicUpdateSystem>(frame)?.PrePhysicsUpdate(frame);

    public override void Update(Frame frame) => Rule<IWorldPerkUpdateSystem>(frame)?.Update(frame);

    /// <summary>
    /// Passes on the entity without the Hero value, so a rule fetches from the frame the components
    /// it wants to change.
    /// </summary>
    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero) =>
        Rule<IWorldPerkHeroInitialized>(frame)?.OnHeroInitialized(frame, entity);

    public void HeroRespawned(Frame frame, EntityHandle heroRef) => Rule<IWorldPerkHeroRespawned>(frame)?.OnHeroRespawned(frame, heroRef);

    /// <summary>
    /// FragileLife depends on this for characters that appear after the match has begun; its
    /// activation covers only those already alive.
    /// </summary>
    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc) =>
        Rule<IWorldPerkNpcInitialized>(frame)?.OnNpcInitialized(frame, entity);

    /// <summary>
    /// The killer, the kind of damage and the permanence of the death are not passed on. A rule
    /// gets heroes as victims too and has to filter them itself, as
    /// EnemiesExplodeLikeBarrelsPerkSystem does.
    /// </summary>
    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) =>
        Rule<IWorldPerkAfterObjectKilled>(frame)?.OnObjectKilled(frame, victim);

    /// <summary>
    /// Comes for entities of all kinds and without the template's id, so a rule must recognise its
    /// own by their components, as CratesExplodeLikeBarrelsPerkSystem does with the crate's id.
    /// </summary>
    public void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template) =>
        Rule<IWorldPerkEntityMaterialized>(frame)?.OnEntityMaterialized(frame, entity);

    /// <summary>
    /// Rules may read the broken object's components, such as its id and transform, so the signal
    /// has to come while the entity still has them.
    /// </summary>
    public void DestructibleObjectDestroyed(Frame frame, EntityHandle destructibleRef) =>
        Rule<IWorldPerkDestructibleDestroyed>(frame)?.OnDestructibleDestroyed(frame, destructibleRef);

    /// <summary>
    /// The rule learns of the projectile but not of who fired it.
    /// </summary>
    public void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity) =>
        Rule<IPerkAfterProjectileCreated>(frame)?.OnProjectileCreated(frame, projectileEntity);

    public void CollectibleCreated(Frame frame, EntityHandle collectibleEntity) =>
        Rule<IPerkAfterCollectibleCreated>(frame)?.OnCollectibleCreated(frame, collectibleEntity);

    /// <summary>
    /// The result is not passed on, so a rule is called after a defeat as well as a victory.
    /// </summary>
    public void GameOver(Frame frame, FrameBool isWin) => Rule<IWorldPerkGameOver>(frame)?.OnGameOver(frame);

    /// <summary>Null when the match has no world perk, or when the perk's rule does not implement T.</summary>
    private T? Rule<T>(Frame frame) where T : class => worldPerksSystem.GetValueOrDefault(frame.Global.currentWorldPerk) as T;

    /// <summary>A perk without a rule of its own.</summary>
    private sealed class PassivePerk : IWorldPerkSystem
    {
        /// <summary>
        /// Only leaves a line in the log. The class implements none of the other interfaces, so the
        /// remaining signals pass it by.
        /// </summary>
        public void WorldPerkActivated(Frame frame) => SimLog.Log($"{frame.Global.currentWorldPerk} perk activated");
    }
}
