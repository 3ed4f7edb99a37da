namespace Cairnfall.Sim;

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
