using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// A headless match played by the robot as fast as possible, for tests and balancing. The seed determines all of it.
public sealed class RobotMatch : IDisposable
{
    /// The player count that the rules assume, also in solo play.
    private const int PlayerCount = 2;

    private const int Level = 1;

    private readonly InputModel input = new();
    private readonly RobotPlayer robot;
    private int fightTicks;

    public RobotMatch(string map, HeroId hero, int seed, bool replayMode = false)
    {
        robot = new RobotPlayer(input);
        var chosen = GameModePickerModel.FindMap(map);
        Game = new SimGame(new MatchSetup
        {
            Rules = new MatchRules(),
            Config = new RuntimeConfig
            {
                Seed = seed,
                GameStage = 1,
                CurrentGameMode = chosen.gameMode,
                proceduralMap = chosen.ToProceduralMap(SimulationAssets.All),
                difficulty = AppContent.Get<TrophiesTierConfig>("tiers/1").difficulty,
            },
            Assets = SimulationAssets.All,
            PlayerCount = PlayerCount,
            ReplayMode = replayMode,
        });
        var player = Game.LocalPlayers[0];
        Game.Callbacks.Subscribe<PollInput>(this, Answer);
        Game.Events.Subscribe<EventHeroKilled>(this, _ => Game.SendCommand(player, new HeroReviveTimedOutCommand()));
        Game.SendPlayerData(player, new RuntimePlayer
        {
            heroSetup = new HeroSetup { heroId = hero, heroLevel = Level, dashConfigRef = new(AssetId.Of("dash/roll")) },
        });
    }

    public SimGame Game { get; }

    public bool IsOver => Game.VerifiedFrame.IsGameEnded;
    public bool IsWon => IsOver && Game.VerifiedFrame.Global.finishGameData.isWin;

    /// In seconds of the match. A match that lasts longer is stuck.
    public double Time => Game.VerifiedFrame.Number / (double)Frame.TicksPerSecond;

    /// The seconds of it in which an enemy was awake: the match without its walks and waits.
    public double FightTime => fightTicks / (double)Frame.TicksPerSecond;

    public void Play(double longest = 600)
    {
        while (!IsOver && Time < longest)
        {
            Game.Tick();
            fightTicks += IsFighting(Game.VerifiedFrame) ? 1 : 0;
        }
    }

    public void Dispose() => Game.Dispose();

    private static bool IsFighting(Frame frame)
    {
        foreach (var (entity, npc) in frame.FilterAlive<Npc>())
        {
            if (npc.Value.aggroData.isAggressive && frame.HasNot<AllyNPC>(entity))
                return true;
        }
        return false;
    }

    private void Answer(PollInput poll)
    {
        robot.Play(poll.Game.PredictedFrame, poll.Player);
        var word = default(Engine.Input);
        word.Serialize(input.GetInput().GetSimulationInputData());
        poll.SetInput(word);
    }
}
