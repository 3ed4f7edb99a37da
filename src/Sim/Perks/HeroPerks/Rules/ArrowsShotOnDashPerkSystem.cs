/*
 * Turns a dash into a delayed volley. OnDashBegin stores the time, and Update waits until Cooldown
 * has passed since then, fires the ring through the hero's bow and clears the time, so one dash
 * gives one volley.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>Shoots a ring of weaker arrows a moment after a dash begins. Timestamp is when the dash began.</summary>
internal sealed class ArrowsShotOnDashPerkSystem : IHeroPerkSystem, IPerkUpdateSystem, IPerkOnDashBegin
{
    /// <summary>
    /// Zero means that no volley is pending.
    /// </summary>
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => perk[Timestamp] = 0;

    /// <summary>
    /// A new dash before the volley restarts the wait.
    /// </summary>
    public void OnDashBegin(Frame frame, HeldPerk perk) => perk[Timestamp] = frame.Global.simulationTime;

    public void Update(Frame frame, HeldPerk perk)
    {
        if (!perk.IsDue(Timestamp, perk[Cooldown]))
            return;
        SpawnAndShotArrows(frame, perk, perk[Count], perk[DamageReduction] / 100);
        perk[Timestamp] = 0;
        frame.Events.PerkEffectEvent(perk.Hero, HeroPerkId.ArrowsShotOnDash);
    }

    /// <summary>The first arrow flies backwards.</summary>
    private static void SpawnAndShotArrows(Frame frame, HeldPerk perk, Fixed arrowsToSpawn, Fixed damageReduction)
    {
        if (!frame.TryGet<SimTransform>(perk.Hero, out var hero)
            || !perk.TryGetOfWeapon<SplitBow>(out var bow) || !perk.TryGetOfWeapon<WeaponComponent>(out var weapon))
            return;
        var from = weapon.Value.GetWeaponPosition(frame, hero.Value, null);
        for (var i = 0; i < arrowsToSpawn; i++)
        {
            // With 4 arrows the step is 90 degrees and the yaws are -180, -90, 0 and 90. With a
            // count of 0 the body never runs, so nothing is divided by zero.
            var direction = FixedQuat.FromYaw(i * (360 / arrowsToSpawn) - 180) * hero.Value.Rotation.Forward;
            if (frame.TryGet<ProjectileComponent>(bow.Value.SpawnArrow(frame, weapon.Value, from, direction, false), out var arrow))
                arrow.Value.damage *= 1 - damageReduction;
        }
    }
}
