namespace Cairnfall.Sim;

/// One more point of energy for every weapon, also for those of the fallen.
public sealed class EnergyOrbCollectibleHelper : ICollectible
{
    public bool IsPossibleToPickUp(Frame frame)
    {
        foreach (var hero in frame.FilterAlive<Hero>())
        {
            if (frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon) && !weapon.Value.IsMaxEnergyReached)
                return true;
        }
        return false;
    }

    public void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef)
    {
        foreach (var hero in frame.Each<Hero>())
        {
            if (frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon))
                weapon.Value.IncrementEnergyByOneAndNotify(frame);
        }
    }
}
