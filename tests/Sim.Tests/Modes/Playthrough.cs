namespace Cairnfall.Sim.Tests.Modes;

/// A match played by scripted input words: the hero walks to the nearest reachable enemy and strikes, and walks on when there is none.
/// It takes the first perk of each offer.
internal sealed class Playthrough : ScriptedMatch
{
    private static readonly DefinedMapConfig Map = GameFolder.Assets.Find<DefinedMapConfig>("maps/first-fight")!;

    private readonly RuntimeConfig config;
    private Queue<FixedVec3> way = [];
    private FixedVec3 wayTo;

    /// On the map of the first fight, with a hero that cannot be hurt.
    public Playthrough(HeroId hero) : this(hero, new RuntimeConfig
    {
        Seed = 7, GameStage = 1, CurrentGameMode = Map.gameMode, proceduralMap = Map.ToProceduralMap(GameFolder.Assets),
    }) => Do(frame => frame.Get<AllModifiersComponent>(Hero).ActivateModifier(frame, ModifierType.Immune, 0));

    public Playthrough(HeroId hero, RuntimeConfig config, params HeroItemEffect[] equipment)
    {
        this.config = config;
        var player = new PlayerSlot(0);
        Begin(config, GameFolder.Assets);
        Game.Callbacks.Subscribe<PollInput>(this, poll =>
            poll.SetInput(new Input { byteData = InputSerializer.Serialize(Override(Decide())) }));
        Game.Events.Subscribe<EventPerkRandomizerTriggered>(this, offer =>
            Game.SendCommand(player, new ActivatePerkCommand { perkId = offer.GetParameters(Frame).FirstOrDefault() }));
        Game.Events.Subscribe<EventDynamicMapReloaded>(this, _ => way.Clear());
        Game.SendPlayerData(player, new RuntimePlayer
        {
            heroSetup = new() { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), heroItemEffects = equipment },
        });
    }

    /// Changes the input that the script has chosen for a tick.
    public Func<InputData, InputData> Override { get; set; } = input => input;

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public EntityHandle Hero
    {
        get
        {
            foreach (var hero in Frame.Each<Hero>())
                return hero.Entity;
            return EntityHandle.None;
        }
    }

    private InputData Decide()
    {
        if (!Frame.TryGet<SimTransform>(Hero, out var hero))
            return default;
        var here = hero.Value.Position;
        while (way.Count > 0 && FixedVec3.Distance(here, way.Peek()) < 1)
            way.Dequeue();
        var goal = FindGoal(here);
        if (way.Count == 0 || FixedVec3.Distance(goal, wayTo) > 2)
            FindWay(here, goal);
        var direction = (way.Peek() - here).XZ;
        return new() { attackPressed = true, movementPressed = true, movementAngle = InputData.DirectionToAngleWithSign(direction) };
    }

    /// The hero follows the path to its end, because modules are joined only by links.
    private void FindWay(FixedVec3 here, FixedVec3 goal)
    {
        Span<FixedVec3> corners = stackalloc FixedVec3[32];
        Assert.Equal(PathResult.Found, Frame.GetNavMesh()!.FindPath(here, goal, Frame.NavigationRegions, corners, out var count));
        way = new(corners[..count].ToArray());
        way.Enqueue(goal);
        wayTo = goal;
    }

    /// The nearest enemy before the next shut gate, or else the end of the map.
    private FixedVec3 FindGoal(FixedVec3 here)
    {
        var shut = Fixed.MaxValue;
        foreach (var (_, gate, place) in Frame.Each<Gate, SimTransform>())
        {
            if (gate.Value.locked && place.Value.Position.Z > here.Z)
                shut = Fixed.Min(shut, place.Value.Position.Z);
        }
        var (nearest, goal) = (Fixed.MaxValue, Frame.JexResolveList(Frame.Global.DynamicMapData.modules)[^1].exitPosition.ToFixedVec3);
        foreach (var (npc, _, place) in Frame.FilterAlive<Npc, SimTransform>())
        {
            var distance = FixedVec3.Distance(here, place.Value.Position);
            if (place.Value.Position.Z < shut && distance < nearest && Frame.HasNot<AllyNPC>(npc))
                (nearest, goal) = (distance, place.Value.Position);
        }
        return goal;
    }
}
