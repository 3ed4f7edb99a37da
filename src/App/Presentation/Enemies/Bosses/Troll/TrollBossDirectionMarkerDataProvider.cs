using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The lane of the troll's charge, up to where he will stop or crash, and as far again as he hurts.</summary>
public sealed class TrollBossDirectionMarkerDataProvider : LaneMarkerDataProvider<TrollBossNpc>
{
    protected override (float Width, float Length)? LaneOf(Frame frame, in Npc npc, in TrollBossNpc own)
    {
        if (own.attackType != TrollBossAttackType.Charge)
            return null;
        var reach = HurtReach.Of(TrollAttack.Of(EntityRef)[ParameterType.ChargeColliderSize]);
        return (2 * reach, TrollBossNpcSystem.ChargeRun(frame, npc).ToStage() + reach);
    }
}
