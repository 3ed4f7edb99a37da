namespace Cairnfall.Sim;

public struct BallisticManNpc : IComponent
{
    public Fixed range;

    /// Radius of one impact.
    public Fixed radius;

    /// Radius of the area in which all pots of a volley land.
    public Fixed wholeAoeRadius;
    public int projectilesCount;
    public AssetId projectileAssetRef;
}
