namespace Cairnfall.Sim;

/// Which attacks a boss may use, by how often the player has beaten it.
public sealed class BossUnfoldAttackConfig : ConfigAsset
{
    /// One entry for each of the first fights.
    public UnfoldPossibleAttacksData[] firstTimePossibleAttacksDatas = [];

    /// Every later fight draws one of these.
    public UnfoldPossibleAttacksData[] allPossibleAttacksDatas = [];
}

public sealed class UnfoldPossibleAttacksData
{
    public List<AssetId<BossAttackConfig>> attacks = [];
}
