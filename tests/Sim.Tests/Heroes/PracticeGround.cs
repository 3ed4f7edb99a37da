namespace Cairnfall.Sim.Tests;

/// A wide lawn in a complete match, with the content of the game. A player has a hero there and moves it by input words alone.
/// Strawmen can be hit like enemies and do nothing. No hit is critical.
internal sealed class PracticeGround : ScriptedMatch
{
    public static readonly InputData Press = new() { attackPressed = true };

    private static readonly EntityTemplate Strawman = new(
        new SimTransform_Prototype(),
        new SimCollider_Prototype
        {
            Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), Fixed.Ratio(17, 10)), Layer = GameLayers.Table.IndexOf("NPC"), Enabled = true,
        },
        new AllModifiersComponent_Prototype(),
        new LivingObject_Prototype(),
        new Npc_Prototype { npcConfig = new(AssetId.Of("practice/straw")) });

    private readonly RuntimeConfig config = new()
    {
        Seed = 1, GameStage = 1, proceduralMap = new(new SimulationMapModule("practice", AssetId.Of("practice/map"))),
    };

    private readonly FixedVec3 start;
    private InputData input;

    public PracticeGround(HeroId hero)
    {
        var assets = new AssetDatabase(GameFolder.Assets);
        assets.Add(new MapModuleConfig { heroSpawnPoints = [default], exitOffset = new(0, 0, 60) }, "practice");
        assets.Add(Lawn(), "practice/map");
        assets.Add(Strawman, "practice/strawman");
        assets.Add(new NpcConfig { npcId = (NpcId)12 }, "practice/straw");
        Begin(config, assets);
        Game.Callbacks.Subscribe<PollInput>(this, poll => poll.SetInput(new Input { byteData = InputSerializer.Serialize(input) }));
        var setup = new HeroSetup { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), nickname = "Ann" };
        Game.SendPlayerData(new PlayerSlot(0), new RuntimePlayer { heroSetup = setup });
        Do(_ => Weapon.criticalChance = -1);
        start = Component<SimTransform>().Position;
    }

    public EntityHandle Hero
    {
        get
        {
            foreach (var hero in Frame.Each<Hero>())
                return hero.Entity;
            return EntityHandle.None;
        }
    }

    /// Units from where the hero began.
    public double Walked => FixedVec3.Distance(Component<SimTransform>().Position, start).Raw / 65536.0;

    /// The name of the layer on which others meet the hero.
    public string Layer => GameLayers.Table.NameOf(Component<SimCollider>().Layer);

    public ref WeaponComponent Weapon => ref Frame.Get<WeaponComponent>(Component<Hero>().weaponRef);
    public ref DashAbility Dash => ref Frame.Get<DashAbility>(Component<Hero>().dashAbilityRef);

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public ref T Component<T>() where T : unmanaged, IComponent => ref Frame.Get<T>(Hero);

    /// The player does this for so many ticks, and then nothing.
    public void Play(InputData input, int ticks = 1)
    {
        this.input = input;
        Wait(ticks);
        this.input = default;
    }

    /// Places count from where the hero stands; it looks along z at first.
    public EntityHandle Add(string template, Fixed x, Fixed z) => Do(frame =>
    {
        var made = frame.Create(AssetId.Of(template));
        frame.Get<SimTransform>(made).Position = frame.Get<SimTransform>(Hero).Position + new FixedVec3(x, 0, z);
        return made;
    });

    public EntityHandle AddStrawman(Fixed x, Fixed z, Fixed health)
    {
        var strawman = Add("practice/strawman", x, z);
        Do(frame => frame.Get<LivingObject>(strawman).Initialize(frame, health));
        return strawman;
    }

    public Fixed Health(EntityHandle who) => Frame.Get<LivingObject>(who).CurrentHealth;

    private static SimMap Lawn()
    {
        var map = new SimMap { ModuleConfig = AssetId.Of("practice"), GridNodeSize = 2, GridSizeX = 100, GridSizeY = 100 };
        map.Colliders.Add(new StaticCollider(SimShape.Box(new(30, 1, 30)), new(0, -1, 0), GameLayers.Table.IndexOf("Ground")));
        map.NavMesh = NavMeshBuilder.Build([.. Enumerable.Repeat(NavCell.Free, 30 * 30)], 30, new(-30, 0, -30));
        return map;
    }
}
