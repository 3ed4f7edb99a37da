namespace Cairnfall.Sim;

/// <summary>The rule of an item effect. One instance serves all heroes and holds no state.</summary>
public interface IItemEffectSystem
{
    /// <summary>Called once for each entry of the player's equipment, when the player gets its hero.</summary>
    void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect);
}

/// <summary>Called every tick, for dead heroes too.</summary>
public interface IItemEffectUpdateSystem
{
    void Update(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect);
}
