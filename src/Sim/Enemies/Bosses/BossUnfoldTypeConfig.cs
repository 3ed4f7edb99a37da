namespace Cairnfall.Sim;

/// <summary>Which element a boss carries, by how often the player has beaten it.</summary>
public sealed class BossUnfoldTypeConfig : ConfigAsset
{
    /// <summary>One entry for each of the first fights.</summary>
    public DamageType[] firstTimePossibleTypeDatas = [];

    /// <summary>Every later fight draws one of these.</summary>
    public DamageType[] allPossibleTypeDatas = [];

    public DamageType GetPossibleType(Frame frame, Fixed currentStage) =>
        BossUnfolding.Choose(frame, currentStage, firstTimePossibleTypeDatas, allPossibleTypeDatas);

    public override void Check(ContentCheck check) => BossUnfolding.Check(check, nameof(allPossibleTypeDatas), allPossibleTypeDatas);
}
