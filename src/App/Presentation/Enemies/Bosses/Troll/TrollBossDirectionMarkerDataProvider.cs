using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The lane of the troll's charge, up to where he will stop and as far again as he hurts.
public sealed class TrollBossDirectionMarkerDataProvider : LaneMarkerDataProvider<TrollBossNpc>
{
    protected override (float Width, float Length)? LaneOf(Frame frame, in Npc npc, in TrollBossNpc own)
    {
        if (own.attackType != TrollBossAttackType.Charge)
            return null;
        var reach = HurtReach.Of(TrollAttack.Of(EntityRef)[ParameterType.ChargeColliderSize]);
        var run = FixedVec3.Distance(frame.Get<SimTransform>(EntityRef).Position,
            BlackboardUtils.Get(frame, EntityRef, BlackboardUtils.ChargePosition));
        return (2 * reach, run.ToStage() + reach);
    }
}
