using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Gallery;

/// <summary>
/// A second machine in this process, played by the robot, whose turns arrive late. With it the drawn match predicts and rolls back
/// as it does over the network, but the same way every time.
/// </summary>
internal sealed class SecondPlayer
{
    private readonly InputModel input = new();
    private readonly RobotPlayer robot;

    /// <summary>Joins the next match that the application starts.</summary>
    public SecondPlayer()
    {
        robot = new RobotPlayer(input);
        MatchRun.AmendSetup = Join;
    }

    /// <summary>In ticks.</summary>
    public int Delay { get; init; } = 5;

    /// <summary>The ticks that this player has hosted when the drawn one joins as the guest; at 0 the drawn one is the host.</summary>
    public int HeadStart { get; init; }
    public HeroId Hero { get; init; } = HeroId.Hunter;
    public int Level { get; init; } = 1;

    public SimGame Game { get; private set; } = null!;
    public PlayerSlot Slot => new(HeadStart > 0 ? 0 : 1);

    private MatchSetup Join(MatchSetup drawn)
    {
        var exchange = new LateExchange(Delay, emptyUntil: HeadStart);
        Game = new SimGame(drawn with { Exchange = exchange, LocalPlayers = [Slot] });
        Game.Callbacks.Subscribe<PollInput>(this, Answer);
        Game.Events.Subscribe<EventPerkRandomizerTriggered>(this, Choose);
        var hero = RobotMatch.HeroOf(new StartOptions { HeroId = Hero, Level = Level });
        hero.nickname = "Robin";
        Game.SendPlayerData(Slot, new RuntimePlayer { heroSetup = hero });
        while (Game.PredictedFrame.Number < HeadStart)
            Game.Tick();
        SimRunner.Callbacks.Subscribe<PollInput>(this, _ => Game.Tick());
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => Leave());
        return drawn with { Exchange = exchange, LocalPlayers = [new PlayerSlot(1 - Slot.Index)] };
    }

    private void Leave()
    {
        SimRunner.Callbacks.Unsubscribe(this);
        Game.Dispose();
    }

    /// <summary>The robot waits for the other hero.</summary>
    private void Answer(PollInput poll)
    {
        if (Game.PredictedFrame.Global.realPlayersCount == 2)
            robot.Play(Game.PredictedFrame, Slot);
        var word = default(Engine.Input);
        word.Serialize(input.GetInput().GetSimulationInputData());
        poll.SetInput(word, isRepeatable: !word.Deserialize().attackClicked);
    }

    private void Choose(EventPerkRandomizerTriggered offer)
    {
        if (offer.objectRef == RealPlayer.FindHero(Game.PredictedFrame, Slot))
            Game.SendCommand(Slot, new ActivatePerkCommand { perkId = RobotPlayer.Choose(offer.GetParameters(Game.PredictedFrame)) });
    }

    /// <summary>Keeps all turns, for a guest who comes late: slot 1 is empty up to a tick.</summary>
    private sealed class LateExchange(int delay, int emptyUntil) : IExchange
    {
        private readonly List<PlayerTurns> ticks = [default];
        private readonly int[] sent = [0, emptyUntil];

        public bool IsShared => true;
        public bool IsOpen => true;
        public string? RoomName => null;
        public int NewestTick => int.Min(sent[0], sent[1]);
        public TimeSpan? Clock => null;

        public byte[] Agree(byte[] config) => config;
        public void Flush() { }
        public bool Compare(int tick, ulong hash) => false;

        public void Send(int tick, int player, in PlayerTurn turn)
        {
            if (tick == ticks.Count)
                ticks.Add(default);
            var turns = ticks[tick];
            turns[player] = turn;
            ticks[tick] = turns;
            sent[player] = tick;
        }

        public bool TryReceive(int tick, int now, out PlayerTurns turns)
        {
            turns = tick <= NewestTick ? ticks[tick] : default;
            return tick <= NewestTick && tick <= now - delay;
        }
    }
}
