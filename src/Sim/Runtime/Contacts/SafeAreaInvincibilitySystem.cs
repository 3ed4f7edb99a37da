/*
 * Switches the DamageReductionInSafeArea modifier when a hero is initialized, leaves a gate
 * trigger or is teleported. Each signal works out whether the hero's new place is protected and
 * passes the answer to SetProtected. The system keeps no state of its own, so a signal that
 * returns before SetProtected leaves the protection as it was.
 */
namespace Cairnfall.Sim;

/// <summary>Protects heroes from damage in the start room and on perk bridges.</summary>
public sealed class SafeAreaInvincibilitySystem : SignalOnlySystem,
    ISignalGateTriggerExit, ISignalHeroInitialized, ISignalHeroForcedTeleport
{
    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero)
    {
        if (frame.TryGetDynamicModule(entity, out var module) && TypeOf(frame, module) == ModuleTypeEnum.Start)
            SetProtected(frame, entity, true);
    }

    /// <summary>A hero that turns round inside a gate stays in the area that it came from.</summary>
    public void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate)
    {
        if (frame.HasNot<Hero>(characterRef) || !frame.TryGet<SimTransform>(characterRef, out var hero)
            || !frame.TryGet<SimTransform>(gateRef, out var place))
            return;
        var isForward = KelMath.VerifyCharacterTriggerPassDirection(gate.GetEntranceDirection(frame), hero.Value, place.Value, true);
        // Forward through a StartRoom gate ends the protection, backward restores it. A PerksRoom
        // gate protects on forward through an Entrance, or backward through another defined
        // function: there false == false gives true.
        if (gate.gateType == SimGateType.StartRoom)
            SetProtected(frame, characterRef, !isForward);
        else if (gate.gateType == SimGateType.PerksRoom && gate.gateFunction != SimGateFunction.Undefined)
            SetProtected(frame, characterRef, isForward == (gate.gateFunction == SimGateFunction.Entrance));
    }

    public void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef)
    {
        // The module is looked up by the target position; where none is found, the hero keeps its
        // present protection.
        if (frame.TryGetDynamicModule(position, out var module))
            SetProtected(frame, owner, TypeOf(frame, module) is ModuleTypeEnum.Start or ModuleTypeEnum.Rune);
    }

    private static ModuleTypeEnum TypeOf(Frame frame, in DynamicMapModuleData module) => module.GetModuleConfig(frame).moduleTypeEnum;

    private static void SetProtected(Frame frame, EntityHandle hero, bool isProtected)
    {
        if (!frame.TryGet<AllModifiersComponent>(hero, out var modifiers))
            return;
        if (isProtected)
            modifiers.Value.ActivateModifier(frame, ModifierType.DamageReductionInSafeArea, 0);
        else
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.DamageReductionInSafeArea);
    }
}
