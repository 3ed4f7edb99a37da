using Cairnfall.Engine;

namespace Cairnfall.Rooms.Tests;

/// <summary>One player's program: it starts a match of Tally once the configuration is there, and plays it by a script.</summary>
internal sealed class Machine(IPluginLink link, TimeProvider time) : IDisposable
{
    /// <summary>Set in the word of a single press, which is not repeatable.</summary>
    public const uint Press = 1u << 31;

    private long lastFrame;
    private uint polls;

    public RoomExchange Exchange { get; } = new(link, time: time);
    public Tally Tally { get; } = new();
    public SimRunner? Runner { get; private set; }
    public SimGame Game => Runner!.Game;
    public PlayerSlot Slot => Game.LocalPlayers[0];
    public int Verified => Runner?.Game.VerifiedFrame.Number ?? 0;

    /// <summary>Callbacks other than those of every tick or frame.</summary>
    public List<string> Heard { get; } = [];
    public List<ChecksumError> Dumps { get; } = [];

    /// <summary>The ticks of the delivered events.</summary>
    public List<int> Beats { get; } = [];
    public List<(int Tick, uint Word)> Polled { get; } = [];

    /// <summary>
    /// The polled words that the server has replaced, among the verified ticks. A machine's first polls precede its first news
    /// of the server's clock, and do not count.
    /// </summary>
    public IEnumerable<(int Tick, uint Word)> Late =>
        Polled.Skip(15).Where(poll => poll.Tick <= Verified && Tally.Words[poll.Tick - 1][Slot.Index].byteData != poll.Word);

    public void DrawFrame()
    {
        if (Runner == null && Exchange.TryGetStart<TallyConfig>(out var config, out var slot))
            Start(config, slot);
        Runner?.Advance(time.GetElapsedTime(lastFrame));
        lastFrame = time.GetTimestamp();
    }

    public void Shout(int number) => Game.SendCommand(Slot, new Shout { number = number });

    /// <summary>Too large for an unreliable message, like a real hero's record.</summary>
    public void Introduce(string name) => Game.SendPlayerData(Slot, new Card { name = name.PadRight(600) });

    public void Dispose()
    {
        Runner?.Game.Dispose();
        Exchange.Dispose();
    }

    private void Start(TallyConfig config, PlayerSlot slot)
    {
        var setup = new MatchSetup { Rules = Tally, Config = config, Exchange = Exchange, LocalPlayers = [slot], PlayerCount = 2 };
        Runner = new SimRunner(new SimGame(setup));
        lastFrame = time.GetTimestamp();
        Game.Events.Subscribe<EventBeat>(this, beat => Beats.Add(beat.Tick));
        Game.Callbacks.Subscribe<PollInput>(this, Answer);
        Game.Callbacks.Subscribe<ChecksumError>(this, Dumps.Add);
        Game.Callbacks.Subscribe<SimCallback>(this, callback =>
        {
            if (callback is not (PollInput or GameCorrected or GameViewUpdated))
                Heard.Add(callback.GetType().Name);
        });
    }

    /// <summary>Every word is new, and every fifth is a press.</summary>
    private void Answer(PollInput poll)
    {
        var isPress = ++polls % 5 == 0;
        var word = isPress ? polls | Press : polls;
        Polled.Add((poll.Tick, word));
        poll.SetInput(new Input { byteData = word }, isRepeatable: !isPress);
    }
}
