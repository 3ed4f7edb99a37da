namespace Cairnfall.Sim;

/// Which element a boss carries, by how often the player has beaten it.
public sealed class BossUnfoldTypeConfig : ConfigAsset
{
    public DamageType[] firstTimePossibleTypeDatas = [];
    public DamageType[] allPossibleTypeDatas = [];
}
