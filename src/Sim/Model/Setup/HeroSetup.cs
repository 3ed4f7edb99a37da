namespace Cairnfall.Sim;

/// <summary>A player or bot and the hero it plays.</summary>
public sealed class HeroSetup
{
    public string? playerId;
    public HeroId heroId;
    public string? nickname;
    public byte heroLevel;

    /// <summary>The player's trophies modulo 256; 1 for a bot. No rule reads it.</summary>
    public byte trophyLevel;
    public AssetId<DashConfig> dashConfigRef;

    /// <summary>Seconds on the match clock before a bot comes.</summary>
    public Fixed joinDelay;
    public HeroItemEffect[] heroItemEffects = [];

    /// <summary>The form used inside a match configuration.</summary>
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

    /// <summary>The form that a player sends; it has no join delay.</summary>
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

/// <summary>One effect of a piece of equipment. Its strength is a percentage, an amount or a count, depending on the effect.</summary>
public struct HeroItemEffect(ItemEffectId itemEffectId, Fixed effectStat, params HeroItemEffectParameter[] parameters)
{
    public ItemEffectId itemEffectId = itemEffectId;
    public Fixed effectStat = effectStat;
    public HeroItemEffectParameter[] parameters = parameters;

    /// <summary>The first parameter of this type; 0 when there is none.</summary>
    public readonly Fixed GetParameterValue(ParameterType type)
    {
        foreach (var parameter in parameters.AsSpan())
        {
            if (parameter.parameterType == type)
                return parameter.value;
        }
        return 0;
    }
}

public struct HeroItemEffectParameter(ParameterType parameterType, Fixed value)
{
    public ParameterType parameterType = parameterType;
    public Fixed value = value;
}
