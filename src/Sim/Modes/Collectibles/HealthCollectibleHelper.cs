namespace Cairnfall.Sim;

/// <summary>Health orbs: heal every living hero by a percentage of its base health.</summary>
public sealed class HealthCollectibleHelper : ICollectible
{
    public bool IsPossibleToPickUp(Frame frame)
    {
        foreach (var (_, _, living) in frame.FilterAlive<Hero, LivingObject>())
        {
            if (living.Value.CurrentHealth < living.Value.MaxHealth)
                return true;
        }
        return false;
    }

    public void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef)
    {
        foreach (var (hero, _, living) in frame.FilterAlive<Hero, LivingObject>())
            living.Value.Heal(frame, hero, living.Value.baseMaxHealth * (collectible.value / 100));
    }
}
