namespace Cairnfall.Sim;

public struct BallisticManNpc : IComponent
{
    public Fixed range;

    /// Of one impact.
    public Fixed radius;

    /// Of the place on which all its pots come down.
    public Fixed wholeAoeRadius;
    public int projectilesCount;
    public AssetId projectileAssetRef;
}
