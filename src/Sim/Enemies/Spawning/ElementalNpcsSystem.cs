namespace Cairnfall.Sim;

/// Which element the enemies of each module carry.
public struct ElementalNpcSingleton : ISingletonComponent
{
    /// Values of ModifierType, by the module's place in the match.
    public FrameDictionaryPtr<int, int> moduleModifiersData;
    public SimRandom rng;
}

/// Gives champions and bosses the element of their module.
public sealed class ElementalNpcsSystem : TickSystem, ISignalNpcInitialized
{
    public override void Update(Frame frame) { }

    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc) { }
}

/// What the element of a champion or boss adds to its attacks, in percent.
public sealed class NpcElementalConfig : ConfigAsset
{
    public Fixed fireElementalDamagePercent;
    public Fixed iceElementalSlowPercent;
    public Fixed corruptionElementalPercent;
    public Fixed electricElementalDamageChancePercent;

    public Fixed GetElementalPercent(ModifierType modifierType) => modifierType switch
    {
        ModifierType.FireElementalDamage => fireElementalDamagePercent,
        ModifierType.ElectricElementalDamage => electricElementalDamageChancePercent,
        ModifierType.IceElementalDamage => iceElementalSlowPercent,
        ModifierType.CorruptionElementalDamage => corruptionElementalPercent,
        _ => 0,
    };
}
