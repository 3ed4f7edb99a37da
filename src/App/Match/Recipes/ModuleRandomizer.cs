using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Draws modules so that maps vary: rarely played modules are preferred, and those of the previous draw come last.</summary>
public static class ModuleRandomizer
{
    /// <summary>A module comes twice only if the pool is shorter than the count.</summary>
    public static List<ModuleMemoryData> GetRandomList(
        Chance chance, List<ModuleMemoryData> pool, List<ModuleMemoryData> previous, int count, float reoccurranceModifier)
    {
        var fresh = pool.FindAll(module => !previous.Exists(played => played.moduleName == module.moduleName));
        var drawn = GetRandomList(chance, fresh, int.Min(count, fresh.Count), reoccurranceModifier);
        var others = pool.Except(drawn).ToList();
        drawn.AddRange(GetRandomList(chance, others, int.Min(count - drawn.Count, others.Count), reoccurranceModifier));
        drawn.AddRange(GetRandomList(chance, pool, count - drawn.Count, reoccurranceModifier));
        return drawn;
    }

    /// <summary>Draws without a memory: every module is equally likely.</summary>
    public static List<string> GetRandomList(Chance chance, List<string> references, int count) => Draw(references, count, chance.Of);

    private static List<ModuleMemoryData> GetRandomList(Chance chance, List<ModuleMemoryData> pool, int count, float modifier)
        => Draw(pool, count, left => GetRandom(chance, left, modifier));

    /// <summary>Draws without replacement; an exhausted pool is refilled.</summary>
    private static List<T> Draw<T>(List<T> pool, int count, Func<List<T>, T> pick)
    {
        List<T> drawn = [], left = [];
        while (drawn.Count < count)
        {
            if (left.Count == 0)
                left.AddRange(pool);
            drawn.Add(pick(left));
            left.Remove(drawn[^1]);
        }
        return drawn;
    }

    /// <summary>Modules that were never drawn come first, in their order. The others weigh 1 / their count.</summary>
    private static ModuleMemoryData GetRandom(Chance chance, List<ModuleMemoryData> entries, float modifier)
    {
        if (entries.Find(module => module.occurenceCount <= 0) is { } unseen)
            return unseen;
        var roll = chance.Float(0, entries.Sum(PriorityOf));
        return entries.Find(module => (roll -= PriorityOf(module)) <= 0) ?? entries[^1];

        float PriorityOf(ModuleMemoryData module) => 1 / (module.occurenceCount * modifier);
    }
}
