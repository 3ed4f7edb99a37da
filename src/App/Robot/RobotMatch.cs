using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>A headless match played by the robot as fast as possible, for tests and balancing. The seed determines all of it.</summary>
public sealed class RobotMatch : IDisposable
{
    private readonly InputModel input = new();
    private readonly RobotPlayer robot;
    private int fightTicks;

    /// <summary>Takes the game's start options and plays the same match, for example "--match", "boss", "--tier", "4".</summary>
    public RobotMatch(params IReadOnlyList<string> options) : this(StartOptions.Read(options))
    {
    }

    public RobotMatch(string map, HeroId hero, int seed, bool replayMode = false)
        : this(new StartOptions { Match = map, HeroId = hero, Seed = seed }, replayMode)
    {
    }

    public RobotMatch(StartOptions options, bool replayMode = false)
        : this(Configure(options with { Seed = options.Seed ?? 1 }, HeroOf(options)), HeroOf(options), replayMode)
    {
    }

    public RobotMatch(RuntimeConfig config, HeroSetup hero, bool replayMode = false) : this(config, hero, new MatchRules(), replayMode)
    {
    }

    /// <summary>Plays a match that was put together by hand, with a hero of level 1.</summary>
    public RobotMatch(RuntimeConfig config, HeroId hero, MatchRules rules, bool isFlawless)
        : this(config, HeroOf(new StartOptions { HeroId = hero }), rules, replayMode: false, isFlawless)
    {
    }

    private RobotMatch(RuntimeConfig config, HeroSetup hero, MatchRules rules, bool replayMode, bool isFlawless = false)
    {
        robot = new RobotPlayer(input, isFlawless);
        Game = new SimGame(new MatchSetup
        {
            Rules = rules,
            Config = config,
            Assets = SimulationAssets.All,
            PlayerCount = StartSimulationCommand.PlayerCount,
            ReplayMode = replayMode,
        });
        var player = Game.LocalPlayers[0];
        Game.Callbacks.Subscribe<PollInput>(this, Answer);
        Game.Events.Subscribe<EventHeroKilled>(this, death => AnswerRevive(death.objectRef));
        Game.Events.Subscribe<EventPerkRandomizerTriggered>(this, PickPerk);
        Game.SendPlayerData(player, new RuntimePlayer { heroSetup = hero });
    }

    public SimGame Game { get; }

    /// <summary>Lets a fallen hero get up again every time, so that the whole map is played. Needs RuntimeConfig.DevVersion.</summary>
    public bool AlwaysRevives { get; init; }
    public int Revives { get; private set; }

    /// <summary>The robot takes its hands off the controls.</summary>
    public bool IsResting { get; set; }

    public bool IsOver => Game.VerifiedFrame.IsGameEnded;
    public bool IsWon => IsOver && Game.VerifiedFrame.Global.finishGameData.isWin;

    /// <summary>In seconds of the match.</summary>
    public double Time => Game.VerifiedFrame.Number / (double)Frame.TicksPerSecond;

    /// <summary>The seconds of the match in which an enemy was awake, without its walks and waits.</summary>
    public double FightTime => fightTicks / (double)Frame.TicksPerSecond;

    /// <summary>Plays until the match is over, or for `longest` seconds; a match that lasts longer is stuck.</summary>
    public void Play(double longest = 600)
    {
        while (!IsOver && Time < longest)
        {
            Game.Tick();
            fightTicks += IsFighting(Game.VerifiedFrame) ? 1 : 0;
        }
    }

    public void Dispose() => Game.Dispose();

    public static HeroSetup HeroOf(StartOptions options) => new()
    {
        heroId = options.HeroId ?? HeroId.Hunter,
        heroLevel = (byte)(options.Level ?? 1),
        dashConfigRef = new(AssetId.Of("dash/roll")),
    };

    /// <summary>Without a setup, the options describe it.</summary>
    public static RuntimeConfig Configure(StartOptions options, HeroSetup hero, GameSetup? setup = null)
    {
        setup ??= DirectMatch.CreateSetup(options);
        var mode = options.CreateChance().Of(setup.PossibleGameModes);
        var modules = ModulesAdditionalDataConfig.From(SimulationAssets.All);
        var recipe = setup.MapType == MapType.Defined
            ? setup.ModulesReferences!
            : MatchmakingMaps.CreateMapBuilder(mode).Build(setup, options.CreateChance(), modules, memory: null);
        var weights = AllPerksWithWeightsConfig.From(SimulationAssets.All);
        var perks = PerksLoaderModel.GetPossiblePerks(weights, setup, BaseGameModeConfig.Find(AppContent.All, mode));
        return new RuntimeConfig
        {
            Seed = options.Seed!.Value,
            GameStage = AllTrophiesTiersConfig.From(AppContent.All).GetGameStage(recipe, playerStage: 1),
            CurrentGameMode = mode,
            DevVersion = true,
            proceduralMap = new([.. recipe.Select(path => new SimulationMapModule(SimulationAssets.Find<MapModuleConfig>(path)!))]),
            difficulty = setup.Difficulty,
            possibleNpcs = [.. setup.PossibleNpcs!],
            heroPerks = perks.PossibleHeroPerks,
            worldPerks = perks.PossibleWorldPerks,
            targetPlayerCount = options.HasBot ? 2 : 1,
            bots = options.HasBot ? [BotSetup.Draw(options.CreateChance(), hero.heroId, hero.heroLevel, hero.dashConfigRef)] : [],
        };
    }

    private void AnswerRevive(EntityHandle hero)
    {
        var frame = Game.VerifiedFrame;
        // As in the game, no revive is offered once the match is decided.
        if (!frame.Has<RealPlayer>(hero) || frame.Global.finishGameData.finishGameInitialized)
            return;
        var revives = AlwaysRevives && !frame.Get<HeroPerksComponent>(hero).IsPerkActive(frame, HeroPerkId.HeroResurrection);
        Revives += revives ? 1 : 0;
        // Unlike ReviveHeroCommand, the developers' respawn leaves the match's one revive unused, so that the next death can't end it.
        Game.SendCommand(Game.LocalPlayers[0], revives
            ? new SimulationDevCommand { devCommand = SimulationDevCommand.DevCommandType.Respawn }
            : new HeroReviveTimedOutCommand());
    }

    private void PickPerk(EventPerkRandomizerTriggered offer)
    {
        var frame = Game.VerifiedFrame;
        if (frame.Has<RealPlayer>(offer.objectRef))
            Game.SendCommand(Game.LocalPlayers[0], new ActivatePerkCommand { perkId = RobotPlayer.Choose(offer.GetParameters(frame)) });
    }

    private static bool IsFighting(Frame frame)
    {
        foreach (var (entity, npc) in frame.FilterAlive<Npc>())
        {
            if (npc.Value.aggroData.isAggressive && frame.HasNot<AllyNPC>(entity) && frame.HasNot<NonTargetableObject>(entity))
                return true;
        }
        return false;
    }

    private void Answer(PollInput poll)
    {
        robot.Play(poll.Game.PredictedFrame, poll.Player);
        var word = default(Engine.Input);
        if (!IsResting)
            word.Serialize(input.GetInput().GetSimulationInputData());
        poll.SetInput(word);
    }
}
