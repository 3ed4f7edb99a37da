/*
 * Supplies the small game that the engine's tests run: rules, configuration, player record, two
 * commands and a system that calls a lambda. A test passes its systems to Playground and calls
 * Start, or changes Setup first and builds the SimGame itself. What a player says comes back out
 * as an event, so a test can tell in which tick a command was carried out.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>A test game whose systems each test supplies. Players can say a number and pause the match.</summary>
internal sealed class Playground(params SimSystem[] systems) : GameRules
{
    public static readonly PlayerSlot Ann = new(0), Ben = new(1);

    /// <summary>
    /// The Listener comes last, so the systems of the test update before a command is carried out
    /// in the same tick.
    /// </summary>
    public override SimSystem[] CreateSystems(MatchConfig config) => [.. systems, new Listener()];
    public override MatchConfig CreateConfig() => new Seeded();
    public override PlayerRecord CreatePlayer() => new Name();
    public override Func<PlayerCommand>[] CreateCommands(MatchConfig config) => [() => new Say(), () => new Hold()];

    public SimGame Start(bool replayMode = true) => new(Setup with { ReplayMode = replayMode });

    /// <summary>
    /// Each access builds a new setup and a new configuration, so games started from the same rules
    /// don't share them.
    /// </summary>
    public MatchSetup Setup => new() { Rules = this, Config = new Seeded { Seed = 1 }, PlayerCount = 2 };

    /// <summary>Raises an event for each number that a player says, also in a pause.</summary>
    private sealed class Listener : TickSystem
    {
        /// <summary>
        /// Without this a paused match could not be resumed, since the Listener is what carries out
        /// the Hold.
        /// </summary>
        public override bool RunsInPause => true;

        public override void Update(Frame frame)
        {
            for (var player = 0; player < frame.Match.PlayerCount; player++)
            {
                // The number travels as the damage and the player's index as the first value of
                // the blow, which listeners read as its Strength.
                if (frame.GetPlayerCommand(player) is Say say)
                    frame.Events.WandererFell(default, say.number, new Blow(player, 0));
                else if (frame.GetPlayerCommand(player) is Hold { pause: true })
                    frame.Pause();
                else if (frame.GetPlayerCommand(player) is Hold)
                    frame.Resume();
            }
        }
    }
}

internal sealed class Seeded : MatchConfig
{
    public override void Serialize(SimBitStream stream) => stream.Serialize(ref Seed);
}

internal sealed class Name : PlayerRecord
{
    public string? name;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref name);
}

internal sealed class Say : PlayerCommand
{
    public int number;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref number);
}

internal sealed class Hold : PlayerCommand
{
    public bool pause;

    /// <summary>
    /// A Hold is carried out in a pause, while a Say has to wait for the resume.
    /// </summary>
    public override bool RunsInPause => true;
    public override void Serialize(SimBitStream stream) => stream.Serialize(ref pause);
}

/// <summary>Runs a lambda in each tick.</summary>
internal sealed class Rule(Action<Frame> update) : TickSystem
{
    public override void Update(Frame frame) => update(frame);
}
