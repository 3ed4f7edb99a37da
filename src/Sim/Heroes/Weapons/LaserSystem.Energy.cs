/*
 * Drains the weapon's energy while the beam works and refills it in the other ticks, as
 * UpdateLaser chooses. CheckIfEmptyEnergy runs earlier in the same update, so energy that runs out
 * is noticed one tick later; it then sets emptyRefill, which forbids the beam and lets UpdateLaser
 * fire the blast.
 */
namespace Cairnfall.Sim;

// The weapon's energy as fuel. All rates are amounts per tick.
public sealed partial class LaserSystem
{
    private static void CheckIfEmptyEnergy(ref WeaponComponent weapon, ref Laser laser)
    {
        if (weapon.energy.currentEnergy <= 0)
        {
            laser.emptyRefill = true;
            // The lock holds until the threshold, not just until energy is above zero: with a
            // maximum of 100 and a threshold of 0.6, it opens at 60.
            weapon.isLocked = true;
        }
        else if (laser.emptyRefill && weapon.energy.currentEnergy >= weapon.energy.maxEnergy * laser.readyAfterEmptyThreshold)
        {
            weapon.isLocked = false;
            laser.emptyRefill = false;
            // Rearms the blast for the next time the energy runs out.
            laser.specialUsed = false;
        }
    }

    /// <summary>False also for a hero without a HeroPerksComponent.</summary>
    private static bool HeroDoesntHaveInfiniteManaPerkComponent(Frame frame, in WeaponComponent weapon) =>
        frame.TryGet<HeroPerksComponent>(weapon.owner, out var perks) && !perks.Value.IsPerkActive(frame, HeroPerkId.InfiniteMana);

    /// <summary>Each burst pays a start cost, so that tapping the button saves nothing.</summary>
    private static void EnergyConsumption(Frame frame, ref WeaponComponent weapon, ref Laser laser)
    {
        // With a rate of 1 and a start cost of 5, the first tick costs 6 and later ones 1, until
        // EnergyRefill clears the flag.
        var cost = laser.energyConsumption + (laser.initialEnergyConsumed ? 0 : laser.initialEnergyConsumption);
        laser.initialEnergyConsumed = true;
        weapon.ChangeEnergyAndNotify(frame, weapon.energy.currentEnergy - cost, hasSpecial: false);
    }

    private static void EnergyRefill(Frame frame, ref WeaponComponent weapon, ref Laser laser)
    {
        laser.initialEnergyConsumed = false;
        var rate = laser.emptyRefill ? laser.emptyEnergyRefill : laser.energyRefill;
        // Speeds up both refill rates; 50 percent turns a rate of 2 into 3.
        if (frame.TryGet<AllModifiersComponent>(weapon.owner, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, ModifierType.Wizard_Special_EnergyRegenMultiplier, out var faster))
            rate *= 1 + modifiers.Value.GetModifierValue(frame, faster, ParameterType.IncreasePercent) / 100;
        var energy = weapon.energy.currentEnergy + rate;
        if (energy >= weapon.energy.maxEnergy)
            weapon.isLocked = false;
        weapon.ChangeEnergyAndNotify(frame, energy, hasSpecial: false);
    }
}
