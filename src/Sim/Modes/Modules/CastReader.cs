namespace Cairnfall.Sim;

/// <summary>Reads the definition that follows a letter in a module's cast.</summary>
internal static class CastReader
{
    public static CastLine Read(char letter, ModuleWords words)
    {
        if (words.TakeIf("waves"))
        {
            words.Expect(":");
            return new CastLine(letter, CastRole.Waves, ReadEntries(words, false));
        }
        if (!words.TakeIf("timed"))
            return new CastLine(letter, CastRole.Present, [ReadEntry(words, false)]);
        var start = words.TakeRange();
        words.Expect(":");
        return new CastLine(letter, CastRole.Timed, ReadEntries(words, true)) { Start = start };
    }

    /// <summary>Reads what follows "saw" in a line like "saw 1 2 1  speed 4  level 2".</summary>
    public static SawLine ReadSaw(ContentValue at, ModuleWords words)
    {
        var stops = new List<char>();
        while (words.Next.Text is [var stop] && MapSigns.IsStop(stop))
            stops.Add(words.Take().Text[0]);
        words.Expect("speed");
        var speed = words.Take().ToFixed();
        words.Expect("level");
        return new SawLine([.. stops], speed, words.Take().ToWhole<int>(), at);
    }

    private static List<EnemySpawnWaveData> ReadEntries(ModuleWords words, bool isTimed)
    {
        var entries = new List<EnemySpawnWaveData> { ReadEntry(words, isTimed) };
        while (words.TakeIf(";"))
            entries.Add(ReadEntry(words, isTimed));
        return entries;
    }

    /// <summary>"Skeleton 3 / SkeletonMage 1": one of them, by weight. An entry of a timed spawner ends with its pause.</summary>
    private static EnemySpawnWaveData ReadEntry(ModuleWords words, bool isTimed)
    {
        var kinds = new List<SimEnemySpawnType>();
        do
        {
            kinds.Add(new SimEnemySpawnType
            {
                isChampion = words.TakeIf("champion"),
                id = words.Take().ToEnum<NpcId>(),
                priority = words.IsNumber && !words.Next.Text.Contains('-') ? words.Take().ToFixed() : 1,
            });
        }
        while (words.TakeIf("/"));
        var pause = isTimed ? words.TakeRange() : default;
        return new EnemySpawnWaveData { types = kinds, minSecondsWaveDelay = pause.Min, maxSecondsWaveDelay = pause.Max };
    }
}
