namespace Cairnfall.Engine;

/// <summary>
/// A match on this machine. Solo, every tick is verified at once; with others, ticks are predicted and replayed when all turns have
/// arrived. It has no notion of real time: see SimRunner.
/// </summary>
public sealed partial class SimGame : IDisposable
{
    /// <summary>In ticks. A machine that is further ahead of the verified frame waits.</summary>
    public const int LongestPrediction = 30;

    private readonly MatchSetup setup;
    private readonly Match match;
    private readonly IExchange exchange;
    private readonly CommandKinds commands;
    private readonly Outbox[] outboxes;
    private readonly Inbox[] inboxes;

    /// <summary>The last repeatable word of each local player.</summary>
    private readonly Input[] heldWords;
    private readonly Prediction? prediction;
    private readonly LastPlaces lastPlaces = new();
    private readonly EventDelivery delivery;
    private readonly GameCorrected corrected;
    private readonly PollInput poll;
    private readonly ReplayMode? replayMode;

    public SimGame(MatchSetup setup, Dispatcher<SimEvent>? events = null, Dispatcher<SimCallback>? callbacks = null)
    {
        Events = events ?? new();
        Callbacks = callbacks ?? new();
        exchange = setup.Exchange ?? new Exchange(setup.LocalPlayers.Length);
        outboxes = [.. setup.LocalPlayers.Select(_ => new Outbox())];
        heldWords = new Input[outboxes.Length];
        delivery = new EventDelivery(Events, new EventRevoked(this).Send, exchange.IsShared);
        corrected = new GameCorrected(this, lastPlaces);
        poll = new PollInput(this);

        var config = setup.Rules.CreateConfig().From(exchange.Agree(setup.Config.ToByteArray()));
        this.setup = setup with { Config = config };
        commands = new CommandKinds(setup.Rules.CreateCommands(config));
        match = new Match
        {
            Config = config,
            Assets = new AssetDatabase(setup.Assets),
            Systems = new SystemList(setup.Rules.CreateSystems(config)),
            Layers = setup.Rules.Layers,
            PlayerCount = setup.PlayerCount,
            IsStrict = setup.ReplayMode,
        };
        VerifiedFrame = Frame.Start(match);
        inboxes = [.. Enumerable.Range(0, Input.MAX_COUNT).Select(player => new Inbox(new PlayerSlot(player), setup.Rules, commands))];
        prediction = exchange.IsShared ? new Prediction(VerifiedFrame, setup.LocalPlayers) : null;
        replayMode = setup.ReplayMode ? new ReplayMode() : null;
        Recording = new Recording(this.setup);
        IsJoining = exchange.NewestTick > LongestPrediction;
        ShowVerifiedFrame();
    }

    /// <summary>The newest tick for which all turns are known; it is never rolled back.</summary>
    public Frame VerifiedFrame { get; }

    /// <summary>The newest tick, which views draw. In solo play it is the verified frame.</summary>
    public Frame PredictedFrame => prediction?.Frame ?? VerifiedFrame;

    public PlayerSlot[] LocalPlayers => setup.LocalPlayers;
    public string ClientId => setup.ClientId;
    public string? RoomName => exchange.RoomName;

    /// <summary>False when the connection to the other players is lost.</summary>
    public bool IsConnected => exchange.IsOpen;

    /// <summary>True with remote players, in which case no tick may be dropped.</summary>
    public bool IsShared => exchange.IsShared;

    public Dispatcher<SimEvent> Events { get; }
    public Dispatcher<SimCallback> Callbacks { get; }

    public Recording Recording { get; }

    /// <summary>True while a machine that came late plays the ticks so far: no input is polled and no event delivered.</summary>
    public bool IsJoining { get; private set; }

    internal TimeSpan? Clock => exchange.Clock;

    /// <summary>Records are not predicted: the rules get one in the verified tick that carries it.</summary>
    public void SendPlayerData(PlayerSlot player, PlayerRecord record) => OutboxOf(player).Add(record);

    /// <summary>Commands are carried out in the order in which they were sent, one in a tick.</summary>
    public void SendCommand(PlayerSlot player, PlayerCommand command) =>
        OutboxOf(player).Add(commands.Write(command), command.RunsInPause);

    /// <summary>The entity's transform one tick before the newest; null if a view should not interpolate from it.</summary>
    public SimTransform? LastTransform(EntityHandle entity) => lastPlaces.Find(PredictedFrame, entity);

    /// <summary>Call it when the newest tick has shifted the world, so that views can interpolate through that tick too.</summary>
    public void ShiftLastTransforms(FixedVec3 shift) => lastPlaces.Shift(PredictedFrame, shift);

    public void Dispose()
    {
        replayMode?.Dispose();
        prediction?.Frame.Dispose();
        VerifiedFrame.Dispose();
    }

    private Outbox OutboxOf(PlayerSlot player)
    {
        var place = Array.IndexOf(LocalPlayers, player);
        return place >= 0 ? outboxes[place] : throw new ArgumentException($"{player} does not play on this machine", nameof(player));
    }
}
