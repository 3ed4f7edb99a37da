namespace Cairnfall.Sim.Tests;

/// <summary>
/// A wide lawn in a complete match, with the content of the game. A player has a hero there and moves it by input words alone.
/// Strawmen can be hit like enemies and do nothing. No hit is critical.
/// </summary>
internal sealed class PracticeGround : ScriptedMatch
{
    public static readonly InputData Press = new() { attackPressed = true };
    public static readonly InputData TapSpell = new() { skillType = SkillType.Spell, attackClicked = true };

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

    public PracticeGround(HeroId hero, WorldPerkId worldPerk = WorldPerkId.None, params HeroItemEffect[] equipment)
    {
        config.worldPerks = worldPerk == WorldPerkId.None ? [] : [new(worldPerk, 1)];
        var assets = new AssetDatabase(GameFolder.Assets);
        assets.Add(new MapModuleConfig { heroSpawnPoints = [default, default, default], exitOffset = new(0, 0, 60) }, "practice");
        assets.Add(Lawn(), "practice/map");
        assets.Add(Strawman, "practice/strawman");
        assets.Add(new NpcConfig { npcId = (NpcId)12 }, "practice/straw");
        Begin(config, assets);
        Game.Callbacks.Subscribe<PollInput>(this, poll => poll.SetInput(new Input { byteData = InputSerializer.Serialize(input) }));
        var setup = new HeroSetup { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), nickname = "Ann" };
        setup.heroItemEffects = equipment;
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

    /// <summary>Units from where the hero began.</summary>
    public double Walked => FixedVec3.Distance(Component<SimTransform>().Position, start).Raw / 65536.0;

    /// <summary>The name of the hero's physics layer.</summary>
    public string Layer => GameLayers.Table.NameOf(Component<SimCollider>().Layer);

    public ref WeaponComponent Weapon => ref Frame.Get<WeaponComponent>(Component<Hero>().weaponRef);
    public ref DashAbility Dash => ref Frame.Get<DashAbility>(Component<Hero>().dashAbilityRef);
    public ref SpellScroll Scroll => ref Frame.Get<SpellScroll>(Component<Hero>().spellScrollRef);

    /// <summary>The spell button is dragged and released. The share of the range is in percent; angles are positive to the left.</summary>
    public static InputData AimSpell(int percent, int angle = 0) =>
        TapSpell with { attackDragged = true, attackRange = Fixed.Ratio(percent, 100), attackAngle = angle };

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public ref T Component<T>() where T : unmanaged, IComponent => ref Frame.Get<T>(Hero);

    /// <summary>Sends this input for the given ticks, then none.</summary>
    public void Play(InputData input, int ticks = 1)
    {
        this.input = input;
        Wait(ticks);
        this.input = default;
    }

    /// <summary>Sends this input from now on.</summary>
    public void Hold(InputData input) => this.input = input;

    /// <summary>Places count from where the hero stands; it looks along z at first.</summary>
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

    /// <summary>A real enemy of level 1, asleep and with so much health that it outlasts the test.</summary>
    public EntityHandle AddSleeper(NpcId kind, Fixed x, Fixed z) => Do(frame =>
    {
        var place = frame.Get<SimTransform>(Hero).Position + new FixedVec3(x, 0, z);
        var enemy = NpcFactory.CreateNpc(frame, kind, false, place, FixedQuat.FromYaw(180), new() { aggroTriggerId = -1 }, forcedLevel: 1);
        frame.Get<LivingObject>(enemy).Initialize(frame, 10_000);
        return enemy;
    });

    /// <summary>A box of 4 units' height with these half sides.</summary>
    public EntityHandle AddBlock(string layer, Fixed x, Fixed z, Fixed halfWidth, Fixed halfDepth) => Do(frame =>
    {
        var block = frame.Create();
        var place = frame.Get<SimTransform>(Hero).Position + new FixedVec3(x, 2, z);
        frame.Set(block, new SimTransform { Position = place, Rotation = FixedQuat.Identity });
        frame.Set(block, new SimCollider
        {
            Shape = SimShape.Box(new(halfWidth, 2, halfDepth)), Layer = GameLayers.Table.IndexOf(layer), Enabled = true,
        });
        return block;
    });

    /// <summary>Replaces the hero's spell.</summary>
    public void Learn(string spell) => Do(frame =>
    {
        frame.Destroy(Component<Hero>().spellScrollRef);
        Component<Hero>().spellScrollRef = HeroFactory.CreateSpellScroll(frame, Hero, frame.Find<SpellConfig>(AssetId.Of(spell))!, 1);
    });

    public void Kill(EntityHandle who) => Do(frame => DeathMark.UseDeathMark(frame, who));

    public void Revive() => Do(frame => frame.Get<LivingObject>(Hero).Respawn(frame, Hero, 100));

    public bool Has(EntityHandle who, ModifierType modifier) => Frame.Get<AllModifiersComponent>(who).IsModifierActive(Frame, modifier);

    /// <summary>Relative to where the hero began, in units with one decimal.</summary>
    public (double X, double Z) PlaceOf(EntityHandle who) => Rounded(Frame.Get<SimTransform>(who).Position);

    public (double X, double Z) Rounded(FixedVec3 place) =>
        (Math.Round((place - start).X.Raw / 65536.0, 1), Math.Round((place - start).Z.Raw / 65536.0, 1));

    /// <summary>"tick: damage" of every hit on the victim, in ticks from now.</summary>
    public List<string> HearHits(EntityHandle victim)
    {
        var (since, hits) = (Frame.Number, new List<string>());
        Game.Events.Subscribe<EventObjectDealDamage>(hits, hit =>
        {
            if (hit.objectRef == victim)
                hits.Add($"{hit.Tick - since}: {hit.damageAmount}");
        });
        return hits;
    }

    /// <summary>The living entities that hold the component.</summary>
    public List<EntityHandle> All<T>() where T : unmanaged, IComponent
    {
        var all = new List<EntityHandle>();
        foreach (var holder in Frame.FilterAlive<T>())
            all.Add(holder.Entity);
        return all;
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
