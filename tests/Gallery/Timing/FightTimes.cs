using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Lets the robot play a real match without drawing, and times a burst of drawn frames whenever a landscape has a fuller fight
/// than before, and several times in a boss fight. Prints the slowest burst of each; with --film it keeps a picture of it.
/// </summary>
internal sealed class FightTimes(GalleryOptions options, Show show, DesktopWindow window)
{
    private const double Step = 1 / 60.0;

    /// <summary>In frames: until meshes and stills are made, the burst, and from one burst of a boss to the next.</summary>
    private const int Opening = 20, Burst = 40, BetweenBossBursts = 900;

    /// <summary>The fewest enemies of a fight that is timed, and how many more the next timed one must have.</summary>
    private const int Fewest = 4, More = 2;

    /// <summary>In units from the hero.</summary>
    private const int InSight = 15;

    private readonly Dictionary<string, int> mostEnemies = [];
    private readonly Dictionary<string, (FrameCost Cost, int Enemies)> slowest = [];
    private long nextBossBurst;

    public void Run()
    {
        AppScenes.Register(StartOptions.Read(options.Match));
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        while (Show.Clock.FrameCount < options.Until && !KelSimulation.IsGameOver)
        {
            show.Screen = null;
            show.Frame(Step);
            if (GameplayAPI.LocalPlayerModel is { HeroEntityRef: { } hero, ModuleIndex: { } module })
                Watch(KelSimulation.Frame!, hero, module);
        }
        foreach (var (name, (cost, enemies)) in slowest)
            cost.Print($"frame-{name}", FrameWatch.FrameAim, $": {enemies} enemies in sight");
    }

    private void Watch(Frame frame, EntityHandle hero, int module)
    {
        var kinds = KindsAround(frame, frame.Get<SimTransform>(hero).Position);
        if (kinds.Contains(NpcId.TrollBoss) || kinds.Contains(NpcId.FrogBoss))
        {
            if (Show.Clock.FrameCount < nextBossBurst)
                return;
            nextBossBurst = Show.Clock.FrameCount + BetweenBossBursts;
            Time(kinds.Contains(NpcId.TrollBoss) ? "troll" : "frogs", kinds.Count);
            return;
        }
        var look = frame.RuntimeConfig.proceduralMap.modules[module].GetModuleConfig(frame).Plan!.Look.ToString();
        if (kinds.Count < mostEnemies.GetValueOrDefault(look, Fewest - More) + More)
            return;
        mostEnemies[look] = kinds.Count;
        Time(look, kinds.Count);
    }

    private static List<NpcId> KindsAround(Frame frame, FixedVec3 middle)
    {
        var kinds = new List<NpcId>();
        foreach (var (entity, npc) in frame.FilterAlive<Npc>())
        {
            if (npc.Value.aggroData.isAggressive && frame.HasNot<AllyNPC>(entity)
                && FixedVec3.Distance(frame.Get<SimTransform>(entity).Position, middle) < InSight)
                kinds.Add(frame.Find(npc.Value.npcConfig)!.npcId);
        }
        return kinds;
    }

    private void Time(string name, int enemies)
    {
        show.Screen = window;
        for (var i = 0; i < Opening || window.MissingStills > 0; i++)
            show.Frame(Step);
        var cost = FrameCost.Median([.. Enumerable.Range(0, Burst).Select(_ => TimeFrame())]);
        if (cost.Wall < slowest.GetValueOrDefault(name).Cost.Wall)
            return;
        slowest[name] = (cost, enemies);
        if (options.Film is not { } folder)
            return;
        window.SavePicture(Path.Combine(Directory.CreateDirectory(folder).FullName, $"{name}.png"));
        show.Frame(Step);
    }

    private FrameCost TimeFrame()
    {
        var began = FrameCost.Now;
        show.Frame(Step);
        return FrameCost.Now - began;
    }
}
