/*
 * Folds what reaches a tick into the frame's random state, so that runs fed with different input
 * drift apart and can be compared by their state. Clerk is the one system: Update takes in the
 * players' words and commands, and the two callbacks take in records and departures. Note stirs
 * the state and then writes to the journal, while Stir alone serves the raw words. Words and
 * Journal live in Tally, outside the frame.
 */
using Cairnfall.Engine;

namespace Cairnfall.Rooms.Tests;

/// <summary>A game that mixes every word, record, command and departure into its state, and records those of verified ticks.</summary>
internal sealed class Tally : GameRules
{
    /// <summary>Records, commands and departures, each with its tick.</summary>
    public List<(int Tick, string What)> Journal { get; } = [];

    /// <summary>Tick 1 is the first.</summary>
    public List<PlayerInputs> Words { get; } = [];

    public override SimSystem[] CreateSystems(MatchConfig config) => [new Clerk(this)];
    public override MatchConfig CreateConfig() => new TallyConfig();
    public override PlayerRecord CreatePlayer() => new Card();
    public override Func<PlayerCommand>[] CreateCommands(MatchConfig config) => [() => new Shout()];

    private sealed class Clerk(Tally tally) : TickSystem, IPlayerDataSet, IPlayerLeft
    {
        public override void Update(Frame frame)
        {
            var words = default(PlayerInputs);
            for (var player = 0; player < Limits.Players; player++)
            {
                words[player] = frame.GetPlayerInput(player);
                Stir(frame, (int)words[player].byteData);
                if (frame.GetPlayerCommand(player) is Shout shout)
                    Note(frame, $"{player} shouts {shout.number}");
            }
            // An entry in these lists stays even if the tick is simulated again, so only verified
            // ticks may add one.
            if (frame.IsVerified)
                tally.Words.Add(words);
            frame.Events.Queue(frame.Events.Take<EventBeat>(1, 0)!, 0);
        }

        /// <summary>
        /// A null name leaves nothing after "is", and trailing white space does not reach the
        /// state.
        /// </summary>
        public void OnPlayerDataSet(Frame frame, PlayerSlot player) =>
            Note(frame, $"{player.Index} is {frame.GetPlayerData<Card>(player)!.name?.TrimEnd()}");

        public void OnPlayerLeft(Frame frame, PlayerSlot player) => Note(frame, $"{player.Index} left");

        /// <summary>
        /// The new seed is a draw from the old state XOR the value: a draw of 12 and a value of 5
        /// give 9. The order of the calls therefore counts, and a value of 0 still moves the state
        /// on.
        /// </summary>
        private static void Stir(Frame frame, int value) => frame.Rng = new SimRandom(frame.Rng.NextInt(0, int.MaxValue) ^ value);

        private void Note(Frame frame, string what)
        {
            // The letters' codes are added up, so "1 left" stirs with one more than "0 left".
            Stir(frame, what.Sum(letter => letter));
            if (frame.IsVerified)
                tally.Journal.Add((frame.Number, what));
        }
    }
}

/// <summary>Raised in every tick.</summary>
internal sealed class EventBeat : SimEvent;

internal sealed class TallyConfig : MatchConfig
{
    public override void Serialize(SimBitStream stream) => stream.Serialize(ref Seed);
}

internal sealed class Card : PlayerRecord
{
    public string? name;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref name);
}

internal sealed class Shout : PlayerCommand
{
    public int number;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref number);
}
