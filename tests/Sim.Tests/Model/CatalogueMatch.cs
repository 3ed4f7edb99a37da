namespace Cairnfall.Sim.Tests;

/// <summary>A complete match on one real module, with a player's hero that is too tough to die by accident.</summary>
internal sealed class CatalogueMatch : ScriptedMatch
{
    private const int Toughness = 100_000;

    private readonly RuntimeConfig config;
    private InputData input;

    public CatalogueMatch(HeroId hero = HeroId.Hunter, string module = "modules/practice", Action<RuntimeConfig>? configure = null)
    {
        var modules = new List<MapModuleConfig> { GameFolder.Assets.Find<MapModuleConfig>(module)! };
        if (modules[0].heroSpawnPoints.Count == 0)
            modules.Insert(0, GameFolder.Assets.Find<MapModuleConfig>("modules/start-landing")!);
        config = new() { Seed = 7, GameStage = 1, proceduralMap = new([.. modules.Select(each => new SimulationMapModule(each))]) };
        configure?.Invoke(config);
        Begin(config, GameFolder.Assets);
        Game.Callbacks.Subscribe<PollInput>(this, poll => poll.SetInput(new Input { byteData = InputSerializer.Serialize(input) }));
        Game.SendPlayerData(new PlayerSlot(0), new RuntimePlayer { heroSetup = SetupOf(hero) });
        Wait(2);
        foreach (var created in Frame.Each<Hero>())
            Hero = created.Entity;
        Do(frame => frame.Get<LivingObject>(Hero).Initialize(frame, Toughness));
    }

    public EntityHandle Hero { get; }

    /// <summary>The place this many units in front of the hero.</summary>
    public FixedVec3 Ahead(Fixed units) => Frame.Get<SimTransform>(Hero).Position + new FixedVec3(0, 0, units);

    protected override SimSystem[] Rules => SystemSetup.CreateSystems(config);

    public EntityHandle Call(NpcId kind, bool isChampion = false)
    {
        var enemy = Do(frame => NpcFactory.CreateNpc(
            frame, kind, isChampion, Ahead(2), FixedQuat.FromYaw(180), new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1));
        Assert.True(Frame.Exists(enemy), $"{kind} was not created");
        return enemy;
    }

    /// <summary>The hero uses every skill on an enemy that fights back, long enough to fill a weapon; then both die.</summary>
    public void Fight()
    {
        var enemy = Call(NpcId.Skeleton);
        Do(frame => frame.Get<LivingObject>(enemy).Initialize(frame, Toughness));
        Play(new() { attackPressed = true }, ticks: 150);
        foreach (var skill in (SkillType[])[SkillType.Weapon, SkillType.Spell, SkillType.Dash])
        {
            Play(new() { skillType = skill, attackClicked = true }, ticks: 1);
            Wait(45);
        }
        Kill(enemy);
        // Only a hero with a living companion leaves a revive point.
        Do(frame => HeroFactory.CreateHero(frame, SetupOf(HeroId.Warrior)));
        Do(frame => Strike(frame, EntityHandle.None, Hero));
        Wait(45);
    }

    /// <summary>Waits for what follows the death: drops, blasts, a revive point.</summary>
    public void Kill(EntityHandle victim)
    {
        Do(frame => frame.Exists(victim) && Strike(frame, Hero, victim));
        Wait(45);
    }

    private static HeroSetup SetupOf(HeroId hero) =>
        new() { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), nickname = "Ann" };

    private static bool Strike(Frame frame, EntityHandle aggressor, EntityHandle victim) =>
        new Attack(aggressor, 10 * Toughness, DamageType.Inevitable).AddSingleTarget(victim).Perform(frame);

    private void Play(InputData held, int ticks)
    {
        input = held;
        Wait(ticks);
        input = default;
        Wait(1);
    }
}
