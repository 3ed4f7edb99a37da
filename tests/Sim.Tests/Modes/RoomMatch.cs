namespace Cairnfall.Sim.Tests.Modes;

/// <summary>
/// A module that a test draws, in a complete match with all content. Heroes stand where the test puts them, and cannot be hurt.
/// </summary>
internal sealed class RoomMatch : ScriptedMatch
{
    public static readonly string SmallRoom = WithYard("""
        ##........##
        ##..P..P..##
        ##.....P..##
        """);

    private readonly RuntimeConfig config = new() { Seed = 7, GameStage = 1 };
    private readonly List<string> story = [];
    private int since;

    public RoomMatch(string module, int heroes = 1, int missing = 0, GameModeId mode = GameModeId.None)
    {
        var assets = Read(("modules/drawn.map", module));
        config.CurrentGameMode = mode;
        config.targetPlayerCount = heroes + missing;
        config.proceduralMap = new(new SimulationMapModule(assets.Find<MapModuleConfig>("modules/drawn")!));
        Begin(config, assets);
        Heroes = [.. Enumerable.Range(0, heroes).Select(_ => Do(CreateHero))];
    }

    public EntityHandle[] Heroes { get; }

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    /// <summary>A module with one sleeping skeleton in a room, and these rows before its entrance. The line is added to the cast.</summary>
    public static string WithYard(string rows, string line = "") => $"""
        Standard, meadow

        #####,,#####
        #####,,#####
        #####,,#####
        #####GG#####  out 0
        ##........##
        ##...s....##
        ##........##
        ##........##
        #####GG#####  in 0
        {rows}
        ############

        s  Skeleton
        {line}

        room 0
        """;

    /// <summary>Adds these events to what Listen returns.</summary>
    public void Follow<T>(Func<T, string> tell) where T : SimEvent =>
        Game.Events.Subscribe<T>(this, said => story.Add($"{(Frame.Number - since) / 30.0:0.0} {tell(said)}"));

    /// <summary>
    /// What happened since the last call and in the next seconds, and when, in seconds. What happened several times at once is
    /// told once, with the number.
    /// </summary>
    public string Listen(int seconds)
    {
        Wait(30 * seconds);
        var told = string.Join(", ", story.GroupBy(said => said)
            .Select(said => said.Count() == 1 ? said.Key : $"{said.Key} ×{said.Count()}"));
        story.Clear();
        since = Frame.Number;
        return told;
    }

    /// <summary>Converts a position in the module to the world.</summary>
    public FixedVec3 At(Fixed x, Fixed z) => new FixedVec3(x, 0, z) + Frame.Global.DynamicMapData.GetModuleByGlobalIndex(Frame, 0).offset;

    /// <summary>Moves the entity and waits until physics has noticed.</summary>
    public void Put(EntityHandle who, Fixed x, Fixed z)
    {
        Do(frame => frame.Get<SimTransform>(who).Position = At(x, z));
        Wait(2);
    }

    /// <summary>Moves the hero through a gate in the fifth row from below.</summary>
    public void GoIn(EntityHandle hero)
    {
        Put(hero, 0, 9);
        Put(hero, 0, 13);
    }

    public void ComeOut(EntityHandle who)
    {
        Put(who, 0, 9);
        Put(who, 0, 5);
    }

    public void KillEnemies() => Do(frame =>
    {
        foreach (var (enemy, _, _) in frame.FilterAlive<Npc, LivingObject>())
            DeathMark.UseDeathMark(frame, enemy);
    });

    /// <summary>The enemy's kind and level.</summary>
    public string KindOf(EntityHandle enemy)
    {
        ref var npc = ref Frame.Get<Npc>(enemy);
        return $"{Frame.Find(npc.npcConfig)!.npcId} {npc.npcLevel}";
    }

    public static EntityHandle CreateHero(Frame frame)
    {
        var hero = HeroFactory.CreateHero(
            frame, new() { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) });
        frame.Get<AllModifiersComponent>(hero).ActivateModifier(frame, ModifierType.Immune, 0);
        return hero;
    }

    /// <summary>Loads the module together with all of the game's content except its modules.</summary>
    public static AssetDatabase Read(params (string Path, string Text)[] files)
    {
        var folder = Directory.CreateTempSubdirectory("cairnfall-");
        foreach (var file in Directory.EnumerateFiles(GameFolder.Path, "*.toml", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder.FullName, Path.GetRelativePath(GameFolder.Path, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        Directory.CreateDirectory(Path.Combine(folder.FullName, "modules"));
        foreach (var (path, text) in files)
            File.WriteAllText(Path.Combine(folder.FullName, path), text);
        try
        {
            return GameContent.Load(folder.FullName, "app", "maps");
        }
        finally
        {
            folder.Delete(true);
        }
    }
}
