namespace Cairnfall.Sim;

/// <summary>The rule of the frogs' container: it chooses the family's element, creates the first frog and wakes it.</summary>
public sealed class FrogBossNpcContainerSystem : ISubSystem<Npc>, IBoss
{
    public void OnCreated(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!frame.TryGet<FrogBossNpcContainer>(entity, out var found))
            return;
        var config = frame.Find(npc.npcConfig)!;
        ref var family = ref found.Value;
        family = new FrogBossNpcContainer { type = ChooseElement(frame, config) };
        family.bossRef = FrogBossNpcContainer.CreateBoss(frame, entity, family.type, config, frame.Get<SimTransform>(entity));
        if (FrogBossNpcContainer.GetNextSize(frame, config) is { } first)
            CalculateMinionHealth(frame, ref family, npc, first);
        frame.Get<LivingObject>(entity).Initialize(frame, family.tempHealth);

        // No gate or trigger will wake a container that spawns aggressive.
        if (npc.aggroData.isAggressive)
            OnAgressionEnabled(frame, entity);
        else
            Npc.MakeImmune(frame, family.bossRef);
    }

    public void OnAgressionEnabled(Frame frame, EntityHandle bossRef)
    {
        frame.Events.BossAwake(bossRef);
        if (!frame.TryGet<FrogBossNpcContainer>(bossRef, out var family))
            return;
        Npc.RemoveNpcOptions(frame, family.Value.bossRef);
        BossWakeUp.Trigger(frame, family.Value.bossRef, FrogGraph.FrogAwake);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc) { }
    public void Update(Frame frame, EntityHandle entity, ref Npc npc) { }
    public void OnBossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef) { }

    /// <summary>The element is also written to the module, from which each frog takes its modifier when it spawns.</summary>
    private static DamageType ChooseElement(Frame frame, NpcConfig config)
    {
        var stage = frame.RuntimeConfig.GetBossUnfoldStage(NpcId.FrogBossContainer);
        var type = frame.Find<BossUnfoldTypeConfig>(config.relatedAssets.GetAsset("unfoldTypeConfig"))?.GetPossibleType(frame, stage)
            ?? DamageType.None;
        SimLog.Log($"Golem frog boss type at {stage} stage: {type}");
        if (frame.TryGetSingleton<ElementalNpcSingleton>(out var elements))
            elements.Value.UpdateLastModuleModifierTypeToMatchElement(frame, type);
        return type;
    }

    /// <summary>Adds the health of all frogs of this size and of the smaller ones.</summary>
    private static void CalculateMinionHealth(Frame frame, ref FrogBossNpcContainer family, in Npc containerNpc, NpcConfig minionConfig)
    {
        var health = frame.Global.currentWorldPerk == WorldPerkId.FragileLife
            ? FragileLifePerkSystem.GetHealth(frame)
            : minionConfig.GetHealthValue(containerNpc.npcLevel);
        family.tempHealth += health * KelMath.Pow(FrogBossNpcContainer.SplitCount, family.minionDepth);
        if (FrogBossNpcContainer.GetNextSize(frame, minionConfig) is not { } smaller)
            return;
        family.minionDepth++;
        CalculateMinionHealth(frame, ref family, containerNpc, smaller);
    }
}
