namespace Cairnfall.Sim;

/// Stands where a hero fell in company and fills up until the hero is back.
public struct RespawnComponent : IComponent
{
    public EntityHandle objectToRespawn;

    /// Other heroes within it speed the point up.
    public Fixed radius;

    /// Seconds that it takes alone.
    public Fixed respawnDuration;

    /// From 0 to 1.
    public Fixed progress;
    public int closeHeroesCount;
    public FrameBool isCompleted;

    /// Of the maximum, 0 to 100.
    public Fixed respawnHealthPercent;
}

/// The place where a fallen hero can be brought back.
public sealed class RespawnComponentConfig : ConfigAsset
{
    public AssetId<EntityTemplate> prototype;

    /// Read at the level of the fallen hero.
    public ParametersCollection parameters = new();
}
