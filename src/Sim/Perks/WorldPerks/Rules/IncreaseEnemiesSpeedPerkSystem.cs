using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>Enemies, and the allies of heroes, walk faster.</summary>
internal sealed class IncreaseEnemiesSpeedPerkSystem : IWorldPerkSystem, IWorldPerkNpcInitialized
{
    public void WorldPerkActivated(Frame frame)
    {
        foreach (var npc in frame.FilterAlive<Npc>())
            OnNpcInitialized(frame, npc.Entity);
    }

    public void OnNpcInitialized(Frame frame, EntityHandle entity)
    {
        var percent = frame.CurrentWorldPerkConfig.parameters.At(0)[IncreasePercent];
        if (frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.ActivateModifier(frame, ModifierType.IncreaseEnemiesSpeed, 0, (IncreasePercent, percent));
    }
}
