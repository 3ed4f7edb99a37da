namespace Cairnfall.Sim;

/// The same for the element that a boss carries.
public sealed class BossUnfoldTypeConfig : ConfigAsset
{
    public DamageType[] firstTimePossibleTypeDatas = [];
    public DamageType[] allPossibleTypeDatas = [];
}
