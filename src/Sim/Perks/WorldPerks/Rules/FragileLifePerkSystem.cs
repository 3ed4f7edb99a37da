namespace Cairnfall.Sim;

/// <summary>Gives every character the same low health, and enemies at most as much armor.</summary>
internal sealed class FragileLifePerkSystem : IWorldPerkSystem, IWorldPerkHeroInitialized, IWorldPerkNpcInitialized, IWorldPerkHeroRespawned
{
    public void WorldPerkActivated(Frame frame)
    {
        SimLog.Log("Perks: FragileLifePerk activated");
        foreach (var npc in frame.FilterAlive<Npc>())
            MakeFragile(frame, npc.Entity);
    }

    public void OnHeroInitialized(Frame frame, EntityHandle entity) => MakeFragile(frame, entity);

    public void OnHeroRespawned(Frame frame, EntityHandle entity) => MakeFragile(frame, entity);

    public void OnNpcInitialized(Frame frame, EntityHandle entity) => MakeFragile(frame, entity);

    /// <summary>The health of every character in a match with this perk.</summary>
    public static Fixed GetHealth(Frame frame) => frame.CurrentWorldPerkConfig.parameters.At(0)[ParameterType.Health];

    /// <summary>The container of the frog family is left alone: its health is the sum of its frogs.</summary>
    private static void MakeFragile(Frame frame, EntityHandle entity)
    {
        if (frame.Has<FrogBossNpcContainer>(entity) || !frame.TryGet<LivingObject>(entity, out var living))
            return;
        var health = GetHealth(frame);
        living.Value.SetHealth(frame, health, health);
        if (frame.HasNot<Npc>(entity) || !frame.TryGet<Armor>(entity, out var armor))
            return;
        armor.Value.SetCurrentArmorValue(frame, health);
        armor.Value.maxArmor = health;
    }
}
