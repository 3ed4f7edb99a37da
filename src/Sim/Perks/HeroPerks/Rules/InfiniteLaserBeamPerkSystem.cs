namespace Cairnfall.Sim;

/// <summary>Lengthens the laser's beam and its blast.</summary>
internal sealed class InfiniteLaserBeamPerkSystem : IHeroPerkSystem
{
    /// <summary>Auto-aim reads the range of the special attack while the energy is full, so that range grows too.</summary>
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        SimLog.Log("Perks: Infinite Laser Beam activated");
        if (perk.TryGetOfWeapon<Laser>(out var laser) && perk.TryGetOfWeapon<WeaponComponent>(out var weapon))
            laser.Value.specialRange = weapon.Value.basicAttack.range = weapon.Value.specialAttack.range = perk[ParameterType.Range];
    }
}
