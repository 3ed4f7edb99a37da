using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The troll's current attack, as his views read it from the frame.</summary>
public readonly record struct TrollAttack(TrollBossAttackType Type, BossAttackConfig? Config, Fixed Level)
{
    /// <summary>0 for a number that the attack lacks.</summary>
    public Fixed this[ParameterType name] => Config?.customAttackParams.GetParameterByLevel(name, Level) ?? 0;

    /// <summary>No attack, if the entity is no troll.</summary>
    public static TrollAttack Of(EntityHandle entity)
        => KelSimulation.Frame is { } frame && frame.TryGet<TrollBossNpc>(entity, out var troll) && frame.TryGet<Npc>(entity, out var npc)
            ? new(troll.Value.attackType, frame.Find<BossAttackConfig>(troll.Value.attackConfigRef), npc.Value.npcLevel)
            : default;
}
