namespace Cairnfall.Sim;

/// Throws back and stuns whom it hits.
public sealed class GiantNpcSystem : MeleeNpcBaseSystem<GiantNpc>
{
    protected override void CacheParameters(Frame frame, ref Npc npc, ref GiantNpc giant, NpcConfig config)
    {
        base.CacheParameters(frame, ref npc, ref giant, config);
        giant.pushTime = config.parameters.GetParameterByLevel(ParameterType.PushTime, npc.npcLevel);
        giant.pushMomentum = config.parameters.GetParameterByLevel(ParameterType.PushMomentum, npc.npcLevel);
        giant.stunDuration = config.parameters.GetParameterByLevel(ParameterType.StunDuration, npc.npcLevel);
    }

    protected override void DecorateAttack(Frame frame, EntityHandle npcEntityRef, ref GiantNpc giant, Attack attack)
    {
        base.DecorateAttack(frame, npcEntityRef, ref giant, attack);
        attack.AddPushSource(frame.Get<SimTransform>(npcEntityRef).Position, giant.pushMomentum, giant.pushTime)
            .AddStun(giant.stunDuration);
    }
}
