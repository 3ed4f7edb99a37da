namespace Cairnfall.Sim.Tests.Modes;

/// Fixture: two machines in one process that play the same match through an exchange with latency. A rule's exception or a
/// difference between their hashes fails the test.
internal sealed class Duo : IDisposable
{
    private const int Delay = 4;

    private readonly Dictionary<int, Action<Frame>> script = [];

    public Duo(RuntimeConfig config, bool isIdle = false)
    {
        Players = [.. new[] { 0, 1 }.Select(slot => new DuoPlayer(new SimGame(new MatchSetup
        {
            Rules = new ScriptedRules(script),
            Config = config,
            Assets = GameFolder.Assets,
            PlayerCount = 2,
            LocalPlayers = [new(slot)],
            Exchange = Exchange,
            ReplayMode = true,
        })) { IsIdle = isIdle })];
    }

    public Exchange Exchange { get; } = new(2) { IsShared = true, Delay = Delay };
    public DuoPlayer[] Players { get; }
    public DuoPlayer Host => Players[0];
    public DuoPlayer Guest => Players[1];

    /// The host's verified frame.
    public Frame Frame => Host.Game.VerifiedFrame;

    /// A short map of the mode, with a bridge at which the window of modules moves.
    public static RuntimeConfig ConfigOf(GameModeId mode, bool hasBot = false)
    {
        var last = mode switch
        {
            GameModeId.BossFightMode or GameModeId.InfiniteRoguelikeMode => "boss-troll-hall",
            GameModeId.WavesOfEnemiesMode => "wave-ring",
            GameModeId.CaptureTheObjectiveMode => "cap-lone-cairn",
            _ => "std-saw-lane",
        };
        string[] modules = ["start-landing", "std-fallen-orchard", "bridge-planks", "std-stepping-ford", "bridge-roots", last];
        return new RuntimeConfig
        {
            Seed = 7,
            GameStage = 5,
            CurrentGameMode = mode,
            targetPlayerCount = 2,
            proceduralMap = new([.. modules.Select(name =>
                new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{name}")!))]),
            heroPerks = [new(HeroPerkId.MoreHp, 1), new(HeroPerkId.DamageReturn, 1), new(HeroPerkId.NullShield, 1)],
            bots = hasBot ? [SetupOf(HeroId.Shaman)] : [],
        };
    }

    public static HeroSetup SetupOf(HeroId hero, params HeroItemEffect[] equipment) => new()
    {
        heroId = hero, heroLevel = 12, nickname = $"{hero}", dashConfigRef = new(AssetId.Of("dash/roll")), heroItemEffects = equipment,
    };

    public void JoinBoth()
    {
        Host.Join(HeroId.Hunter);
        Guest.Join(HeroId.Wizard);
        Play(2 * Delay);
    }

    /// Acts on both machines in a tick that neither has predicted yet, and plays until that tick is verified.
    public void Do(Action<Frame> act)
    {
        var tick = Players.Max(player => player.Game.PredictedFrame.Number) + 1;
        script[tick] = act;
        PlayUntil(() => Frame.Number >= tick);
    }

    public void Play(int ticks)
    {
        for (var i = 0; i < ticks; i++)
        {
            foreach (var player in Players)
                player.Game.Tick();
        }
    }

    public void PlayUntil(Func<bool> isReached, int seconds = 60)
    {
        for (var left = seconds * Frame.TicksPerSecond; !isReached(); left--)
        {
            Assert.True(left > 0, $"Stuck in tick {Frame.Number}: the host at {Host.Position}, the guest at {Guest.Position}");
            Play(1);
        }
    }

    public void Dispose()
    {
        foreach (var player in Players)
            player.Game.Dispose();
    }

    private sealed class ScriptedRules(Dictionary<int, Action<Frame>> script) : MatchRules
    {
        public override SimSystem[] CreateSystems(MatchConfig config) =>
            [.. base.CreateSystems(config), new Rule(frame => script.GetValueOrDefault(frame.Number)?.Invoke(frame))];
    }
}
