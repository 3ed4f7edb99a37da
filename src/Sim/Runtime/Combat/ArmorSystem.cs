namespace Cairnfall.Sim;

/// <summary>Gives an enemy armor while it has the Armor modifier, which some modules give to their champions.</summary>
public sealed class ArmorSystem : SignalOnlySystem, ISignalModifierActivated, ISignalModifierDeactivated, ISignalLivingObjectDied
{
    public void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType)
    {
        if (modifierType != ModifierType.Armor || frame.Has<Armor>(entity) || !frame.TryGet<Npc>(entity, out var npc))
            return;
        var config = frame.Find(npc.Value.npcConfig)!;
        SetupArmorComponent(frame, entity, config.GetArmorValue(npc.Value.npcLevel));
    }

    public void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType)
    {
        if (modifierType == ModifierType.Armor)
            frame.Remove<Armor>(entity);
    }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) =>
        frame.Remove<Armor>(victim);

    public static void SetupArmorComponent(Frame frame, EntityHandle entity, Fixed armorValue)
    {
        var armor = new Armor { owner = entity };
        armor.SetupArmor(frame, armorValue, armorValue);
        frame.Set(entity, armor);
    }
}
