namespace Cairnfall.Engine;

/// <summary>Everything that came into a match from outside, and the hash of every tick: enough to play it again.</summary>
public sealed class Recording(MatchSetup setup)
{
    /// <summary>A long match adds blocks of this many ticks, and never copies what it has recorded.</summary>
    private const int BlockTicks = 2500;

    private record struct Played(PlayerInputs Words, ulong Hash);
    private readonly record struct Letter(int Tick, int Player, PlayerTurn Turn);

    private readonly List<Played[]> blocks = [];
    private readonly List<Letter> letters = [];

    public int Ticks { get; private set; }

    /// <summary>Tick 1 is the first.</summary>
    public ulong HashOf(int tick) => At(tick).Hash;

    /// <summary>A setup that replays the match without local players. A tick with another hash is reported as a checksum error.</summary>
    public MatchSetup Replay() => setup with { Exchange = new Playback(this), LocalPlayers = [] };

    internal void Add(in PlayerTurns turns, in PlayerInputs tickWords, ulong hash)
    {
        if (Ticks++ % BlockTicks == 0)
            blocks.Add(new Played[BlockTicks]);
        At(Ticks) = new Played(tickWords, hash);
        for (var player = 0; player < Input.MAX_COUNT; player++)
        {
            if (turns[player] is { Record: not null } or { Command: not null } or { HasLeft: true })
                letters.Add(new Letter(Ticks, player, turns[player]));
        }
    }

    internal PlayerTurns TurnsOf(int tick)
    {
        var turns = default(PlayerTurns);
        for (var player = 0; player < Input.MAX_COUNT; player++)
            turns[player].Word = At(tick).Words[player];
        foreach (var letter in letters)
        {
            if (letter.Tick == tick)
                turns[letter.Player] = letter.Turn;
        }
        return turns;
    }

    private ref Played At(int tick) => ref blocks[(tick - 1) / BlockTicks][(tick - 1) % BlockTicks];

    private sealed class Playback(Recording recording) : IExchange
    {
        private bool isPrinted;

        public bool IsShared => false;
        public bool IsOpen => true;
        public string? RoomName => null;
        public int NewestTick => 0;
        public TimeSpan? Clock => null;

        public byte[] Agree(byte[] config) => config;

        public void Send(int tick, int player, in PlayerTurn turn) { }
        public void Flush() { }

        public bool TryReceive(int tick, int now, out PlayerTurns turns)
        {
            var isRecorded = tick <= recording.Ticks;
            turns = isRecorded ? recording.TurnsOf(tick) : default;
            return isRecorded;
        }

        public bool Compare(int tick, ulong hash)
        {
            if (isPrinted || hash == recording.HashOf(tick))
                return false;
            return isPrinted = true;
        }
    }
}
