namespace Cairnfall.Sim;

/// <summary>Reads a line like "room 0  delay 1  waves 4-5 6".</summary>
internal static class RoomReader
{
    /// <summary>The forced vision range in rooms: enough to see the whole room.</summary>
    private static readonly Fixed Sight = 30;

    public static RoomLine Read(ContentValue at, ModuleWords words, ModuleTypeEnum type)
    {
        var isCapture = type == ModuleTypeEnum.CaptureObjective;
        var room = new LockedAreaData
        {
            _id = words.Take().ToWhole<int>(),
            spawnWaves = [],
            initialSpawnDelay = 1,
            forcedNPCVisionRange = Sight,
            boss = type == ModuleTypeEnum.Boss,
        };
        while (!words.IsOver)
        {
            var word = words.Take();
            switch (word.Text)
            {
                case "delay": room.initialSpawnDelay = words.Take().ToFixed(); break;
                case "sight": room.forcedNPCVisionRange = words.Take().ToFixed(); break;
                case "cap": room.maxNpcCount = words.Take().ToWhole<int>(); break;
                case "timed": room.timedSpawnsCount = words.Take().ToWhole<int>(); break;
                case "boss": room.boss = true; break;
                case "harder": room.isProgressive = true; break;
                case "capture": isCapture = true; break;
                case "waves": ReadWaves(words, room.spawnWaves); break;
                default: word.Refuse($"a room has no \"{word}\""); break;
            }
        }
        room.isLooping = isCapture;
        room.lockedAreaType = isCapture ? LockedAreaType.CaptureObjective : LockedAreaType.Standard;
        return new RoomLine(room, at);
    }

    private static void ReadWaves(ModuleWords words, List<SpawnWaveData> waves)
    {
        while (words.IsNumber)
        {
            var (min, max) = words.TakeRange();
            waves.Add(new SpawnWaveData { spawnCountMin = min, spawnCountMax = max });
        }
    }
}
