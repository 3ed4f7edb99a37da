using System.Diagnostics.CodeAnalysis;
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct GiantNpc : IComponent, IMeleeNpc
{
    public MeleeCone cone;
    public Fixed pushMomentum, pushTime;
    public Fixed stunDuration;

    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

/// <summary>The giant's rule: a melee blow that pushes and stuns.</summary>
public sealed class GiantNpcSystem : MeleeNpcBaseSystem<GiantNpc>
{
    protected override void CacheParameters(Frame frame, ref Npc npc, ref GiantNpc giant, NpcConfig config)
    {
        base.CacheParameters(frame, ref npc, ref giant, config);
        var numbers = config.parameters.At(npc.npcLevel);
        giant.pushTime = numbers[PushTime];
        giant.pushMomentum = numbers[PushMomentum];
        giant.stunDuration = numbers[StunDuration];
    }

    protected override void DecorateAttack(Frame frame, EntityHandle npcEntityRef, ref GiantNpc giant, Attack attack)
    {
        base.DecorateAttack(frame, npcEntityRef, ref giant, attack);
        attack.AddPushSource(frame.Get<SimTransform>(npcEntityRef).Position, giant.pushMomentum, giant.pushTime)
            .AddStun(giant.stunDuration);
    }
}
