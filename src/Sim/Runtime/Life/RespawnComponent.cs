namespace Cairnfall.Sim;

/// <summary>The respawn point of a hero that died in a co-op match. It fills up until the hero is back.</summary>
public partial struct RespawnComponent : IComponent
{
    public EntityHandle objectToRespawn;

    /// <summary>The point fills faster while another hero is within this radius.</summary>
    public Fixed radius;

    /// <summary>Seconds to fill up without help.</summary>
    public Fixed respawnDuration;

    /// <summary>From 0 to 1.</summary>
    public Fixed progress;
    public int closeHeroesCount;
    public FrameBool isCompleted;

    /// <summary>Percent of the maximum health, 0 to 100.</summary>
    public Fixed respawnHealthPercent;
}

public sealed class RespawnComponentConfig : ConfigAsset
{
    public AssetId<EntityTemplate> prototype;

    /// <summary>Read at the level of the fallen hero.</summary>
    public ParametersCollection parameters = new();
}
