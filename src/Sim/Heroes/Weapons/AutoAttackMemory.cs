/*
 * Decides whether automatic aim stays on the remembered target or moves to a newly found
 * candidate. ShouldTakeTargetFromMemory answers without changing anything, while UpdateMemory
 * records the outcome; both ask whether the remembered target is alive and recent, and whether it
 * is near enough compared with the candidate. The struct sits in the WeaponComponent, so each
 * weapon has its own memory.
 */
namespace Cairnfall.Sim;

/// <summary>
/// The last target that was chosen for the player.
/// Keeps attacks on one target while no other is clearly closer.
/// </summary>
public partial struct AutoAttackMemory
{
    public Fixed rangeModifier;

    /// <summary>How long the memory lasts, in attack periods.</summary>
    public Fixed durationModifier;
    public Fixed timestamp;
    public EntityHandle targetInMemory;

    /// <summary>
    /// With a durationModifier of 2 and an attack speed of 4 the memory holds for 2 * 1/4 = 0.5
    /// seconds. The attack speed is a divisor and must not be zero.
    /// </summary>
    public readonly bool IsTargetInMemoryValid(Frame frame, Fixed attackSpeed) =>
        frame.TryGet<LivingObject>(targetInMemory, out var living) && living.Value.IsAlive
        && timestamp + durationModifier * (1 / attackSpeed) >= frame.Global.simulationTime;

    /// <summary>
    /// With a rangeModifier of 0.2 and a range of 10 the margin is 2: a remembered target 7 away
    /// beats a candidate 5.5 away (7 &lt; 7.5) but loses to one 5 away.
    /// </summary>
    public readonly bool IsMemoryTargetMoreAttractive(Frame frame, EntityHandle candidate, in WeaponComponent weapon) =>
        frame.TryGet<SimTransform>(targetInMemory, out var remembered) && frame.TryGet<SimTransform>(candidate, out var other)
        && frame.TryGet<SimTransform>(weapon.owner, out var hero)
        && FixedVec3.Distance(hero.Value.Position, remembered.Value.Position)
            < FixedVec3.Distance(hero.Value.Position, other.Value.Position) + rangeModifier * weapon.GetRange(frame);

    public readonly bool ShouldTakeTargetFromMemory(Frame frame, EntityHandle candidate, in WeaponComponent weapon) =>
        candidate.IsValid && candidate != targetInMemory && IsTargetInMemoryValid(frame, weapon.attackSpeed)
        && IsMemoryTargetMoreAttractive(frame, candidate, weapon);

    /// <summary>A manually aimed target replaces the memory at once; aiming at nothing clears it.</summary>
    public void UpdateMemory(Frame frame, EntityHandle candidate, in WeaponComponent weapon, bool isAutoAttack)
    {
        var isValid = isAutoAttack && IsTargetInMemoryValid(frame, weapon.attackSpeed);
        if (candidate.IsValid)
        {
            if (!isValid || !IsMemoryTargetMoreAttractive(frame, candidate, weapon))
                targetInMemory = candidate;
            // Renewed even when the old target is kept, so the duration counts from the last call
            // with a candidate.
            timestamp = frame.Global.simulationTime;
        }
        else if (!isValid)
            ClearMemory();
    }

    public void ClearMemory() => (targetInMemory, timestamp) = (EntityHandle.None, Fixed.MaxValue);

    /// <summary>Normalised.</summary>
    public readonly FixedVec3 GetDirToMemoryTarget(Frame frame, EntityHandle heroEntity) =>
        frame.TryGet<SimTransform>(heroEntity, out var hero) && frame.TryGet<SimTransform>(targetInMemory, out var target)
            ? (target.Value.Position - hero.Value.Position).Normalized
            : FixedVec3.Zero;
}
