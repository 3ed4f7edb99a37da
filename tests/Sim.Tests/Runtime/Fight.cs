/*
 * Runs a small match for the other tests, on the content of FightContent and with a fixed list of
 * systems. Tests add heroes and enemies, then change them with Hit, Give or Do, let time pass with
 * Wait and read the result from the Frame. Whatever changes the match goes through Do, while
 * Health, IsDead and Has only read.
 */
namespace Cairnfall.Sim.Tests;

/// <summary>Fixture: a match with only the combat systems.</summary>
internal sealed class Fight : ScriptedMatch
{
    public static readonly EntityHandle Nobody = EntityHandle.None;

    private readonly SimSystem[] guests;

    /// <summary>
    /// Without a seed the match uses 1, so its random draws are the same in each run.
    /// </summary>
    public Fight(params SimSystem[] guests) : this(1, guests) { }

    public Fight(int seed, params SimSystem[] guests)
    {
        // Rules reads this field, so it is set before Begin starts the match.
        this.guests = guests;
        Begin(new RuntimeConfig { Seed = seed }, FightContent.Load());
    }

    public int Tick => Frame.Number;

    /// <summary>
    /// The order is the order within a tick. The clock moves first, so the systems behind it see
    /// the new time. Guests run before the elements, so that a guest can answer a targeting request
    /// before ElectricElementalSystem looks for the answer.
    /// </summary>
    protected override SimSystem[] Rules =>
    [
        new Rule(frame => frame.Global.simulationTime += frame.DeltaTime),
        new AllModifiersSystem(), .. guests, new CharacterLifecycleSystem(), new RespawnSystem(), new QuestsSystem(),
        new FireElementalSystem(), new ElectricElementalSystem(), new IceElementalSystem(), new CorruptionElementalSystem(),
        new ArmorSystem(),
    ];

    /// <summary>
    /// The config leads to the respawn values, and canBeRespawned sets a hero apart from enemies,
    /// who die for good. Heroes added without an x stand on the same spot.
    /// </summary>
    public EntityHandle AddHero(Fixed health, Fixed x = default) => Do(frame =>
    {
        var weapon = frame.Create();
        frame.Set(weapon, new WeaponComponent());
        var hero = AddLiving(frame, health, x, "Hero");
        frame.Set(hero, new Hero { weaponRef = weapon, heroConfig = new(AssetId.Of("heroes/hunter")), heroLevel = 1 });
        frame.Get<LivingObject>(hero).canBeRespawned = true;
        frame.Global.totalHeroCount++;
        return hero;
    });

    /// <summary>
    /// The pool component keeps the entity after death. Level 2 picks the second value of a list in
    /// the config: a skeleton's armor of [10, 20] becomes 20.
    /// </summary>
    public EntityHandle AddEnemy(Fixed health, Fixed x = default, string kind = "skeleton") => Do(frame =>
    {
        var enemy = AddLiving(frame, health, x, "NPC");
        frame.Set(enemy, new PoolObjectComponent());
        frame.Set(enemy, new Npc { npcConfig = new(AssetId.Of($"enemies/{kind}")), npcLevel = 2 });
        return enemy;
    });

    public void Give(
        EntityHandle who, ModifierType type, ParameterType parameter = default, Fixed value = default, Fixed seconds = default) =>
        Do(frame => frame.Get<AllModifiersComponent>(who).ActivateModifier(frame, type, seconds, (parameter, value)));

    /// <summary>True when the attack was applied to a victim.</summary>
    public bool Hit(
        EntityHandle aggressor, EntityHandle victim, Fixed damage, DamageType type = DamageType.Character,
        Func<Frame, Attack, Attack>? with = null) =>
        Do(frame =>
        {
            // The function in "with" returns the attack to perform, and its result is used rather
            // than the plain one. Without a function the plain attack is performed.
            var attack = new Attack(aggressor, damage, type).AddSingleTarget(victim);
            return (with?.Invoke(frame, attack) ?? attack).Perform(frame);
        });

    public Fixed Health(EntityHandle who) => Frame.Get<LivingObject>(who).CurrentHealth;

    public bool IsDead(EntityHandle who) => Frame.Has<DeadObject>(who);

    public bool Has(EntityHandle who, ModifierType type) => Frame.Get<AllModifiersComponent>(who).IsModifierActive(Frame, type);

    private EntityHandle AddLiving(Frame frame, Fixed health, Fixed x, string layer)
    {
        var entity = frame.Create();
        frame.Set(entity, new SimTransform { Position = new(x, 0, 0), Rotation = FixedQuat.Identity });
        frame.Set(entity, new SimCollider { Layer = Layers.IndexOf(layer) });
        frame.Set(entity, new AllModifiersComponent());
        frame.Set(entity, new LivingObject());
        // Initialize comes last, when the entity already has its place, collider and modifiers.
        frame.Get<LivingObject>(entity).Initialize(frame, health);
        return entity;
    }
}
