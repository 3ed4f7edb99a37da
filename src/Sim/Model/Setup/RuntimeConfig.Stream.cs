/*
 * Turns the match configuration into bytes and back through one shared routine. A stream made
 * empty collects the fields and one made from bytes fills them, so Serialize needs no separate
 * branch for reading. The order and width of the calls are the format: writer and reader must make
 * the same ones, or later fields are read from the wrong bits.
 */
namespace Cairnfall.Sim;

public sealed partial class RuntimeConfig
{
    public static byte[] ToByteArray(RuntimeConfig config)
    {
        var stream = new SimBitStream();
        config.Serialize(stream);
        return stream.ToArray();
    }

    public static RuntimeConfig FromByteArray(byte[] bytes)
    {
        var config = new RuntimeConfig();
        config.Serialize(new SimBitStream(bytes));
        return config;
    }

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref Seed);
        stream.Serialize(ref Map);
        stream.Serialize(ref SimulationConfig);
        SerializeUserData(stream);
    }

    /// <summary>Most array lengths are written twice; the reader uses the second.</summary>
    private void SerializeUserData(SimBitStream stream)
    {
        stream.Serialize(ref DevVersion);
        // Takes 8 bits, so a mode numbered above 255 would not come back as itself.
        stream.SerializeByte(ref CurrentGameMode);
        stream.SerializeLength(heroPerks);
        stream.SerializeLength(worldPerks);
        stream.SerializeLength(possibleNpcs);
        difficulty.Serialize(stream);
        stream.Serialize(ref targetPlayerCount);
        stream.SerializeLength(proceduralMap.modules);
        stream.Serialize(ref proceduralMap.modules, static (stream, ref module) =>
        {
            stream.Serialize(ref module.moduleName);
            stream.Serialize(ref module.mapAssetRef);
        });
        stream.Serialize(ref possibleNpcs, static (stream, ref kind) => stream.Serialize(ref kind));
        stream.Serialize(ref heroPerks, static (stream, ref perk) =>
        {
            stream.Serialize(ref perk.PerkId);
            // The Weight property cannot be passed by ref, so the field behind it is.
            stream.Serialize(ref perk.weight);
        });
        stream.Serialize(ref worldPerks, static (stream, ref perk) =>
        {
            stream.Serialize(ref perk.PerkId);
            stream.Serialize(ref perk.weight);
        });
        stream.SerializeLength(bots);
        // When reading, the slots of a new array are null, so a bot is created before it fills
        // itself.
        stream.Serialize(ref bots, static (stream, ref bot) => (bot ??= new HeroSetup()).SerializeBot(stream));
        // The one array here whose length is not also written ahead by SerializeLength.
        stream.Serialize(ref bossUnfoldDatas, static (stream, ref boss) =>
        {
            stream.Serialize(ref boss.bossId);
            stream.Serialize(ref boss.currentUnfold);
        });
        stream.Serialize(ref GameStage);
        stream.Serialize(ref mastersHeroId);
    }
}
