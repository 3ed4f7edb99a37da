namespace Cairnfall.Sim;

/// The rule of an item effect. One instance serves all heroes and holds no state.
public interface IItemEffectSystem
{
    /// Called once for each entry of the player's equipment, when the player gets its hero.
    void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect);
}

/// Called every tick, for dead heroes too.
public interface IItemEffectUpdateSystem
{
    void Update(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect);
}
