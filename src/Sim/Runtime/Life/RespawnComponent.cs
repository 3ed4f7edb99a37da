namespace Cairnfall.Sim;

/// The respawn point of a hero that died in a co-op match. It fills up until the hero is back.
public partial struct RespawnComponent : IComponent
{
    public EntityHandle objectToRespawn;

    /// The point fills faster while another hero is within this radius.
    public Fixed radius;

    /// Seconds to fill up without help.
    public Fixed respawnDuration;

    /// From 0 to 1.
    public Fixed progress;
    public int closeHeroesCount;
    public FrameBool isCompleted;

    /// Percent of the maximum health, 0 to 100.
    public Fixed respawnHealthPercent;
}

/// The settings of a respawn point.
public sealed class RespawnComponentConfig : ConfigAsset
{
    public AssetId<EntityTemplate> prototype;

    /// Read at the level of the fallen hero.
    public ParametersCollection parameters = new();
}
