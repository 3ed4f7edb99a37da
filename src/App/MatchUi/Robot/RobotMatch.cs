using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// A whole match that a robot plays without a picture, as fast as the machine allows.
public sealed class RobotMatch : IDisposable
{
    /// What the rules reckon with, also when somebody plays alone.
    private const int PlayerCount = 2;

    private readonly InputModel input = new();
    private readonly Robot robot;

    public RobotMatch(string map, HeroId hero, int seed, bool replayMode = false, int level = 1, GameRules? rules = null)
    {
        robot = new Robot(input);
        var chosen = GameModePickerModel.FindMap(map);
        Game = new SimGame(new MatchSetup
        {
            Rules = rules ?? new MatchRules(),
            Config = new RuntimeConfig
            {
                Seed = seed, GameStage = 1, CurrentGameMode = chosen.gameMode, proceduralMap = chosen.ToProceduralMap(SimulationAssets.All),
                difficulty = AppContent.Get<TrophiesTierConfig>("tiers/1").difficulty,
            },
            Assets = SimulationAssets.All,
            PlayerCount = PlayerCount,
            ReplayMode = replayMode,
        });
        Game.Callbacks.Subscribe<PollInput>(this, Answer);
        Game.Events.Subscribe<EventHeroKilled>(this, _ => Game.SendCommand(new PlayerSlot(0), new HeroReviveTimedOutCommand()));
        Game.SendPlayerData(new PlayerSlot(0), new RuntimePlayer
        {
            heroSetup = new HeroSetup { heroId = hero, heroLevel = (byte)level, dashConfigRef = new(AssetId.Of("dash/roll")) },
        });
    }

    public SimGame Game { get; }

    public bool IsOver => Game.VerifiedFrame.IsGameEnded;
    public bool IsWon => IsOver && Game.VerifiedFrame.Global.finishGameData.isWin;

    public void Dispose() => Game.Dispose();

    private void Answer(PollInput poll)
    {
        robot.Play(poll.Game.PredictedFrame, poll.Player);
        var word = default(Engine.Input);
        word.Serialize(input.GetInput().GetSimulationInputData());
        poll.SetInput(word);
    }
}
