namespace Cairnfall.Sim;

/// One kind of enemy. A champion has a record of its own.
public sealed partial class NpcConfig : ConfigAsset
{
    public string npcName = "";
    public NpcId npcId;
    public bool isChampion;
    public bool showHUD = true;
    public AssetId<EntityTemplate> prototype;
    public MovementData movementData;

    /// From its position to the point where its attacks begin.
    public FixedVec3 weaponOffset;

    /// How far ahead of a walking hero it aims.
    public Fixed predictionStrength;

    /// What can never be done to it.
    public List<ModifierType> resistances = [];
    public ParametersCollection parameters = new();
    public AssetRefsCollection relatedAssets = new();
}

/// How strong enemies are that suit a hero, by the hero's level. For tools that plan matches.
public sealed class NpcLevelLookupTable : ConfigAsset
{
    public List<DifficultyLevelRanges> heroToNpcLevel = [];
}

public sealed class DifficultyLevelRanges
{
    public List<LevelProbability> possibleLevels = [];
    public int bossLevel;
    public int enviroMechanicsLevel;
}

public struct LevelProbability : IProbabilityItem
{
    public int level;
    public Fixed weight;

    public readonly Fixed Weight => weight;
}

/// What the element of a champion or boss adds to its attacks, in percent.
public sealed class NpcElementalConfig : ConfigAsset
{
    public Fixed fireElementalDamagePercent;
    public Fixed iceElementalSlowPercent;
    public Fixed corruptionElementalPercent;
    public Fixed electricElementalDamageChancePercent;

    public Fixed GetElementalPercent(ModifierType modifierType) => modifierType switch
    {
        ModifierType.FireElementalDamage => fireElementalDamagePercent,
        ModifierType.ElectricElementalDamage => electricElementalDamageChancePercent,
        ModifierType.IceElementalDamage => iceElementalSlowPercent,
        ModifierType.CorruptionElementalDamage => corruptionElementalPercent,
        _ => 0,
    };
}

/// What one element does to its victims. All values are read at level 0.
public sealed class ElementalModifierConfig : ConfigAsset
{
    public ModifierType modifierType;

    /// For views: "#FF7A2E".
    public string elementalColor = "";
    public ParametersCollection parametersCollections = new();

    /// The template of the arc that lightning sends out.
    public AssetId<EntityTemplate> elementalPrototype;
}
