namespace Cairnfall.Sim.Tests.Modes;

/// The whole game without a picture, on real modules, in replay mode. What a test does, it does as a rule of the next tick.
internal sealed class HeadlessMatch : MatchRules, IDisposable
{
    private readonly Dictionary<int, Action<Frame>> script = [];
    private readonly SimGame game;

    public HeadlessMatch(params string[] modules) : this(GameModeId.None, modules) { }

    public HeadlessMatch(GameModeId mode, params string[] modules)
    {
        var map = modules.Select(module => new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{module}")!));
        game = new SimGame(new MatchSetup
        {
            Rules = this,
            Assets = GameFolder.Assets,
            ReplayMode = true,
            Config = new RuntimeConfig { Seed = 7, GameStage = 1, CurrentGameMode = mode, proceduralMap = new([.. map]) },
        });
    }

    public Frame Frame => game.VerifiedFrame;

    public override SimSystem[] CreateSystems(MatchConfig config) =>
        [.. base.CreateSystems(config), new Rule(frame => script.GetValueOrDefault(frame.Number)?.Invoke(frame))];

    public void Do(Action<Frame> act)
    {
        script[Frame.Number + 1] = act;
        game.Tick();
    }

    public void Wait(int ticks)
    {
        for (var i = 0; i < ticks; i++)
            game.Tick();
    }

    public void Send(PlayerCommand command) => game.SendCommand(new PlayerSlot(0), command);

    /// When it happens, and what the test wants to know of it.
    public List<(int Tick, T Told)> Hear<TEvent, T>(Func<TEvent, T> tell) where TEvent : SimEvent
    {
        var heard = new List<(int, T)>();
        game.Events.Subscribe<TEvent>(this, said => heard.Add((Frame.Number, tell(said))));
        return heard;
    }

    /// Somebody with health, at a place of a module.
    public static EntityHandle Enter<T>(Frame frame, int module, FixedVec3 place, T what) where T : unmanaged, IComponent
    {
        var somebody = frame.Create();
        var offset = frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, module).offset;
        frame.Set(somebody, new SimTransform { Position = place + offset, Rotation = FixedQuat.Identity });
        frame.Set(somebody, new AllModifiersComponent());
        frame.Set(somebody, new LivingObject());
        frame.Get<LivingObject>(somebody).Initialize(frame, 100);
        frame.Set(somebody, what);
        return somebody;
    }

    public void Dispose() => game.Dispose();
}
