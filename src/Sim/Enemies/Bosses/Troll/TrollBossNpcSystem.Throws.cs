/*
 * Carries out the two attacks that need no physics query of their own, both called from Update.
 * ThrowAxes runs over many ticks on two timers, one for the whole attack and one for the gap
 * between rings, while ThrowPiles does all its work in a single tick. Each clears isAttacking when
 * it is done.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

// What the troll throws: turning rings of axes, and piles around his target.
public sealed partial class TrollBossNpcSystem
{
    public const int AxesPerRing = 8;

    /// <summary>How fast the pattern of the rings turns, in degrees per second.</summary>
    public const int RingTurnSpeed = 20;

    private static readonly FixedVec3 AxeHeight = new(0, Fixed.Ratio(5, 4), 0);

    /// <summary>The first ring leaves at once. The angle of the pattern carries over to the next attack.</summary>
    private static void ThrowAxes(Frame frame, in Npc npc, ref TrollBossNpc troll, BossAttackConfig axes)
    {
        if (!troll.castingTimer.IsSetup())
            troll.castingTimer.SetAndStartTimer(frame, axes.GetAttackDurationValue(npc.npcLevel));
        if (troll.castingDelayTimer.NotStartedOrCompleted(frame))
        {
            var from = frame.Get<SimTransform>(npc.entityRef).Position + AxeHeight;
            var damage = axes.GetDamageValue(npc.npcLevel);
            // Eight axes leave 45 degrees apart, all turned by projectilesAngle.
            for (var i = 0; i < AxesPerRing; i++)
                BossBlows.Shoot(frame, npc, troll.projectile, Shot, damage, from, i * 360 / AxesPerRing + troll.projectilesAngle);
            troll.castingDelayTimer.SetAndStartTimer(frame, axes.customAttackParams.At(npc.npcLevel)[DelayBetweenAttacks]);
        }
        if (troll.castingTimer.IsCountingCompleted(frame))
        {
            troll.isAttacking = false;
            // A gap still running would hold back the first ring of the next axe attack.
            troll.castingDelayTimer.ForceTimerEnd();
        }
        // Turns in every tick of the attack, not only when a ring leaves: with a delay of 0.5
        // seconds, the next ring is turned by 10 degrees.
        troll.projectilesAngle += frame.DeltaTime * troll.projectileWaveRotationDirection * RingTurnSpeed;
    }

    private static void ThrowPiles(Frame frame, ref Npc npc, ref TrollBossNpc troll, BossAttackConfig piles)
    {
        // Cleared first, so the attack is over even when the target is gone and nothing is thrown.
        troll.isAttacking = false;
        if (!frame.TryGet<SimTransform>(npc.targetMemory.target, out var target))
            return;
        var count = piles.customAttackParams.At(npc.npcLevel)[NumberOfAttacks];
        for (var i = 0; i < count; i++)
        {
            // A failed draw is not repeated, so fewer piles than count may appear.
            if (!npc.TryDrawSpawnPosition(frame, target.Value.Position, piles.GetAttackRangeValue(npc.npcLevel), out var place))
                continue;
            var pile = SpellEffectFactory.CreateSpellEffect(frame, npc.entityRef, troll.trap, target.Value.Position);
            if (!frame.TryGet<SimTransform>(pile, out var transform))
                return;
            // The pile is created at the target and moved before the signal, so listeners find it
            // in its final place.
            transform.Value.Position = place;
            frame.Signals.SpellEffectCreated(pile, npc.entityRef);
        }
    }
}
