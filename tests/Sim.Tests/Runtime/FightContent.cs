/*
 * Holds a small set of content as TOML texts and turns it into the AssetDatabase on which a Fight
 * runs. The records find each other by path: the simulation config names the game config, that one
 * names the element collection, and so on down to the single elements. A hero's config leads in
 * the same way to the respawn values and the template of the respawn point.
 */
namespace Cairnfall.Sim.Tests;

/// <summary>As little content as a fight needs, written as designers write it.</summary>
internal static class FightContent
{
    /// <summary>
    /// The path is the name by which other records and the fixtures refer to a text, so renaming
    /// one means changing its references too. Tests calculate with these numbers: a fire of 3
    /// seconds with 2 burns each gives the 6 burns that ElementsTest expects, and a respawn of 9
    /// seconds gives the 270 ticks in DeathTest.
    /// </summary>
    private static readonly (string Path, string Text)[] Files =
    [
        ("match/simulation", """
            type = "SimulationConfig"
            globalGameConfig = "match/game"
            """),
        ("match/game", """
            type = "GlobalGameConfig"
            allElementalConfigsCollection = "elements/all"
            """),
        ("elements/all", """
            type = "AllElementalModifierConfigsCollection"
            elementalConfigs = [
                { Type = "FireElemental", elementalConfigRef = "elements/fire" },
                { Type = "ElectricElemental", elementalConfigRef = "elements/lightning" },
                { Type = "IceElemental", elementalConfigRef = "elements/ice" },
                { Type = "CorruptionElemental", elementalConfigRef = "elements/corruption" },
            ]
            """),
        ("elements/fire", """
            type = "ElementalModifierConfig"
            parametersCollections = { Duration = 3, DOT_TicksPerSec = 2 }
            """),
        ("elements/lightning", """
            type = "ElementalModifierConfig"
            parametersCollections = { Duration = 1, Count = 3, Radius = 5.5, ArcJumpTime = 0.2 }
            elementalPrototype = "elements/arc"
            """),
        ("elements/arc", """
            type = "EntityTemplate"
            [SimTransform]
            [ElectricElementalArc]
            """),
        ("elements/ice", """
            type = "ElementalModifierConfig"
            parametersCollections = { Duration = 2, SlowDownMaximum = 40 }
            """),
        ("elements/corruption", """
            type = "ElementalModifierConfig"
            parametersCollections = { Duration = 5 }
            """),
        ("heroes/hunter", """
            type = "HeroConfig"
            respawnComponentConfig = "heroes/respawn"
            """),
        ("heroes/respawn", """
            type = "RespawnComponentConfig"
            prototype = "heroes/respawn-point"
            parameters = { Duration = 9, Radius = 3, HealthPercent = 50 }
            """),
        ("heroes/respawn-point", """
            type = "EntityTemplate"
            [SimTransform]
            [RespawnComponent]
            """),
        ("enemies/skeleton", """
            type = "NpcConfig"
            npcId = "Skeleton"
            parameters = { Armor = [10, 20] }
            """),
        ("enemies/champion", """
            type = "NpcConfig"
            npcId = "Skeleton"
            isChampion = true
            """),
        ("enemies/troll", """
            type = "NpcConfig"
            npcId = "TrollBoss"
            """),
    ];

    /// <summary>
    /// Builds a new database on each call, so that fights do not share one.
    /// </summary>
    public static AssetDatabase Load()
    {
        var assets = new AssetDatabase();
        // The texts pass through the reader for content files, under a made-up file name. The "!"
        // claims that each text yields a record, so a new entry needs its "type" line like the
        // others.
        foreach (var (path, text) in Files)
            assets.Add(ContentRecords.Read(new ContentFile($"{path}.toml", path, text))!, path);
        return assets;
    }
}
