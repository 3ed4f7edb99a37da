namespace Cairnfall.App.Presentation;

/// What all sound controllers over one kind of component remember together, for the whole run of the game.
internal sealed class SfxMemory<T>
{
    private readonly Dictionary<(string Instance, SoundKey Event), double> locks = [];
    private readonly Dictionary<(string Instance, SoundKey Event), int> previousIndexes = [];

    /// True when it was free; then it is taken. Seconds of real time.
    public bool TryLock(string instance, SoundKey name, double now, float duration)
    {
        if (locks.TryGetValue((instance, name), out var since) && now < since + duration)
            return false;
        locks[(instance, name)] = now;
        return true;
    }

    /// Another one than the last time.
    public int NextIndex(string instance, SoundKey name, int count, Stage.Chance chance)
    {
        if (count < 2)
            return 0;
        var index = chance.Integer(0, count - 1);
        if (previousIndexes.TryGetValue((instance, name), out var previous) && index == previous)
            index++;
        return previousIndexes[(instance, name)] = index;
    }
}
