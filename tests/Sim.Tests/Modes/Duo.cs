namespace Cairnfall.Sim.Tests.Modes;

/// <summary>
/// Fixture: two machines in one process that play the same match through an exchange with latency. A rule's exception or a
/// difference between their hashes fails the test.
/// </summary>
internal sealed class Duo : IDisposable
{
    private const int Delay = 4;

    private readonly Dictionary<int, Action<Frame>> script = [];
    private readonly LeavingExchange exchange = new(new Exchange(2) { IsShared = true, Delay = Delay });

    public Duo(RuntimeConfig config, bool isIdle = false)
    {
        Players = [.. new[] { 0, 1 }.Select(slot => new DuoPlayer(new SimGame(new MatchSetup
        {
            Rules = new ScriptedRules(script),
            Config = config,
            Assets = GameFolder.Assets,
            PlayerCount = 2,
            LocalPlayers = [new(slot)],
            Exchange = exchange,
            ReplayMode = true,
        })) { IsIdle = isIdle })];
    }

    public DuoPlayer[] Players { get; }
    public DuoPlayer Host => Players[0];
    public DuoPlayer Guest => Players[1];

    /// <summary>The host's verified frame.</summary>
    public Frame Frame => Host.Game.VerifiedFrame;

    /// <summary>A short map of the mode, with a bridge at which the window of modules moves.</summary>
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

    /// <summary>The guest's slot is emptied. Its machine goes on, as that of a later guest would.</summary>
    public void GuestLeaves()
    {
        exchange.IsGuestLeaving = true;
        Guest.IsIdle = true;
        Play(2 * Delay);
    }

    /// <summary>Acts on both machines in a tick that neither has predicted yet, and plays until that tick is verified.</summary>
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

    /// <summary>Replaces one turn of the guest with its departure, as the server does.</summary>
    private sealed class LeavingExchange(Exchange inner) : IExchange
    {
        public bool IsGuestLeaving { get; set; }
        public bool IsShared => inner.IsShared;
        public bool IsOpen => inner.IsOpen;
        public string? RoomName => inner.RoomName;
        public int NewestTick => inner.NewestTick;
        public TimeSpan? Clock => inner.Clock;

        public byte[] Agree(byte[] config) => inner.Agree(config);
        public void Flush() => inner.Flush();
        public bool TryReceive(int tick, int now, out PlayerTurns turns) => inner.TryReceive(tick, now, out turns);
        public bool Compare(int tick, ulong hash) => inner.Compare(tick, hash);

        public void Send(int tick, int player, in PlayerTurn turn)
        {
            var leaves = player == 1 && IsGuestLeaving;
            IsGuestLeaving &= !leaves;
            inner.Send(tick, player, leaves ? new PlayerTurn { HasLeft = true } : turn);
        }
    }

    private sealed class ScriptedRules(Dictionary<int, Action<Frame>> script) : MatchRules
    {
        public override SimSystem[] CreateSystems(MatchConfig config) =>
            [.. base.CreateSystems(config), new Rule(frame => script.GetValueOrDefault(frame.Number)?.Invoke(frame))];
    }
}
