namespace Cairnfall.Sim;

/// <summary>Which attacks a boss may use, by how often the player has beaten it.</summary>
public sealed class BossUnfoldAttackConfig : ConfigAsset
{
    /// <summary>One entry for each of the first fights.</summary>
    public UnfoldPossibleAttacksData[] firstTimePossibleAttacksDatas = [];

    /// <summary>In later fights one of these is drawn before every attack.</summary>
    public UnfoldPossibleAttacksData[] allPossibleAttacksDatas = [];

    public List<AssetId<BossAttackConfig>> GetPossibleAttackRefs(Frame frame, Fixed currentStage) =>
        BossUnfolding.Choose(frame, currentStage, firstTimePossibleAttacksDatas, allPossibleAttacksDatas).attacks;

    public override void Check(ContentCheck check) => BossUnfolding.Check(check, nameof(allPossibleAttacksDatas), allPossibleAttacksDatas);
}

public sealed class UnfoldPossibleAttacksData
{
    public List<AssetId<BossAttackConfig>> attacks = [];
}
