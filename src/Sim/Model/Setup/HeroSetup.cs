namespace Cairnfall.Sim;

/// Who plays, and which hero.
public sealed class HeroSetup
{
    public string? playerId;
    public HeroId heroId;
    public string? nickname;
    public byte heroLevel;
    public byte trophyLevel;
    public AssetId<DashConfig> dashConfigRef;

    /// Seconds on the match clock before a bot comes.
    public Fixed joinDelay;
    public HeroItemEffect[] heroItemEffects = [];

    /// As it stands in the configuration of a match.
    internal void SerializeBot(SimBitStream stream)
    {
        stream.Serialize(ref nickname);
        stream.SerializeByte(ref heroId);
        stream.Serialize(ref heroLevel);
        stream.Serialize(ref playerId);
        stream.Serialize(ref trophyLevel);
        stream.Serialize(ref dashConfigRef);
        stream.Serialize(ref joinDelay);
        SerializeItemEffects(stream);
    }

    /// As a player sends it. Players do not wait.
    internal void SerializePlayer(SimBitStream stream)
    {
        stream.Serialize(ref nickname);
        stream.Serialize(ref playerId);
        stream.SerializeByte(ref heroId);
        stream.Serialize(ref heroLevel);
        stream.Serialize(ref trophyLevel);
        stream.Serialize(ref dashConfigRef);
        SerializeItemEffects(stream);
    }

    private void SerializeItemEffects(SimBitStream stream)
    {
        stream.SerializeLength(heroItemEffects);
        stream.Serialize(ref heroItemEffects, static (stream, ref effect) =>
        {
            stream.Serialize(ref effect.itemEffectId);
            stream.Serialize(ref effect.effectStat);
            stream.SerializeLength(effect.parameters);
            stream.Serialize(ref effect.parameters, static (stream, ref parameter) =>
            {
                stream.Serialize(ref parameter.parameterType);
                stream.Serialize(ref parameter.value);
            });
        });
    }

    public override string ToString() =>
        $"[HeroSetup] heroId:{heroId} numPlayerId:{playerId} nickname:{nickname} trophyLevel:{trophyLevel}";
}

/// What a piece of equipment brings: percent, an amount or a count, as the effect means it.
public struct HeroItemEffect(ItemEffectId itemEffectId, Fixed effectStat, params HeroItemEffectParameter[] parameters)
{
    public ItemEffectId itemEffectId = itemEffectId;
    public Fixed effectStat = effectStat;
    public HeroItemEffectParameter[] parameters = parameters;
}

public struct HeroItemEffectParameter(ParameterType parameterType, Fixed value)
{
    public ParameterType parameterType = parameterType;
    public Fixed value = value;
}
