namespace Cairnfall.App.Presentation;

/// <summary>The locks and last clips shared by all SFXControllers of one component type, for the whole run.</summary>
internal sealed class SfxMemory<T>
{
    private readonly Dictionary<(string Instance, SoundKey Event), double> locks = [];
    private readonly Dictionary<(string Instance, SoundKey Event), int> previousIndexes = [];

    /// <summary>Takes the lock and returns true if it was free. Times in seconds of real time.</summary>
    public bool TryLock(string instance, SoundKey name, double now, float duration)
    {
        if (locks.TryGetValue((instance, name), out var since) && now < since + duration)
            return false;
        locks[(instance, name)] = now;
        return true;
    }

    /// <summary>A random index other than the previous one.</summary>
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
