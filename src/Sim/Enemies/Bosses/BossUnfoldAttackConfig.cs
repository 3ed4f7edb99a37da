namespace Cairnfall.Sim;

/// Which attacks a boss may use, by how often the player has beaten it.
public sealed class BossUnfoldAttackConfig : ConfigAsset
{
    /// One entry for each of the first fights.
    public UnfoldPossibleAttacksData[] firstTimePossibleAttacksDatas = [];

    /// In later fights one of these is drawn before every attack.
    public UnfoldPossibleAttacksData[] allPossibleAttacksDatas = [];

    public List<AssetId<BossAttackConfig>> GetPossibleAttackRefs(Frame frame, Fixed currentStage) =>
        BossUnfolding.Choose(frame, currentStage, firstTimePossibleAttacksDatas, allPossibleAttacksDatas).attacks;

    public override void Check(ContentCheck check) => BossUnfolding.Check(check, nameof(allPossibleAttacksDatas), allPossibleAttacksDatas);
}

public sealed class UnfoldPossibleAttacksData
{
    public List<AssetId<BossAttackConfig>> attacks = [];
}
