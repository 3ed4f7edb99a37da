namespace Cairnfall.Sim;

/// Which element a boss carries, by how often the player has beaten it.
public sealed class BossUnfoldTypeConfig : ConfigAsset
{
    /// One entry for each of the first fights.
    public DamageType[] firstTimePossibleTypeDatas = [];

    /// Every later fight draws one of these.
    public DamageType[] allPossibleTypeDatas = [];

    public DamageType GetPossibleType(Frame frame, Fixed currentStage) =>
        BossUnfolding.Choose(frame, currentStage, firstTimePossibleTypeDatas, allPossibleTypeDatas);

    public override void Check(ContentCheck check) => BossUnfolding.Check(check, nameof(allPossibleTypeDatas), allPossibleTypeDatas);
}
