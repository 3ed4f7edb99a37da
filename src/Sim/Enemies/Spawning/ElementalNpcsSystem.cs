/*
 * Decides per module what its champions and bosses carry, and applies it as they spawn. OnInit
 * fills a dictionary keyed by module index and keeps it in ElementalNpcSingleton. When NpcFactory
 * raises NpcInitialized, the module at the enemy's position selects the entry, and Apply turns it
 * into modifiers. UpdateLastModuleModifierTypeToMatchElement overwrites one entry, which reaches
 * only enemies initialised afterwards.
 */
namespace Cairnfall.Sim;

/// <summary>Which element the champions and bosses of each module carry.</summary>
public partial struct ElementalNpcSingleton : ISingletonComponent
{
    /// <summary>Values of ModifierType, by the module's place in the match.</summary>
    public FrameDictionaryPtr<int, int> moduleModifiersData;
    public SimRandom rng;

    /// <summary>Gives the last fighting module, normally the boss's, this element; any other damage type gives it none.</summary>
    public readonly void UpdateLastModuleModifierTypeToMatchElement(Frame frame, DamageType typeToModifier)
    {
        var modifier = typeToModifier switch
        {
            DamageType.FireElemental => ModifierType.FireElementalDamage,
            DamageType.ElectricElemental => ModifierType.ElectricElementalDamage,
            DamageType.IceElemental => ModifierType.IceElementalDamage,
            DamageType.CorruptionElemental => ModifierType.CorruptionElementalDamage,
            _ => ModifierType.None,
        };
        var modules = frame.JexResolveDictionary(moduleModifiersData);
        var last = -1;
        // The key that enumeration yields last wins: with entries 1, 2 and 3 in that order, last
        // ends as 3. An empty dictionary leaves -1, and nothing is written.
        foreach (var module in modules)
            last = module.Key;
        if (last >= 0)
            modules.Set(last, (int)modifier);
    }
}

/// <summary>Draws an element or armor for each module at the start, and gives it to the champions and bosses that spawn there.</summary>
public sealed class ElementalNpcsSystem : TickSystem, ISignalNpcInitialized
{
    private static readonly ModifierType[] Gifts =
    [
        ModifierType.FireElementalDamage, ModifierType.IceElementalDamage, ModifierType.CorruptionElementalDamage,
        ModifierType.ElectricElementalDamage, ModifierType.Armor,
    ];

    public override void OnInit(Frame frame)
    {
        var modules = frame.AllocateDictionary<int, int>(8);
        // Seeded from the match's seed, so the same seed and module list give the same gifts.
        var rng = new SimRandom(frame.RuntimeConfig.Seed);
        foreach (var (index, module) in frame.RuntimeConfig.proceduralMap.modules.Index())
        {
            var type = module.GetModuleConfig(frame).moduleTypeEnum;
            // Skipped modules get no entry, so the lookup in NpcInitialized fails and their
            // champions gain nothing.
            if (type is ModuleTypeEnum.Start or ModuleTypeEnum.Rune)
                continue;
            // A boss module makes no draw, but its None is still stored, which keeps the key there
            // for a later overwrite.
            var modifier = type == ModuleTypeEnum.Boss ? ModifierType.None : Gifts[rng.NextInt(0, Gifts.Length)];
            modules.Set(index, (int)modifier);
            if (modifier != ModifierType.None)
                SimLog.Log($"Module {index} with modifier {modifier}");
        }
        frame.SetSingleton(new ElementalNpcSingleton { moduleModifiersData = modules.Ptr, rng = rng });
    }

    public override void Update(Frame frame) { }

    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!(npc.isChampion || frame.Has<BossComponent>(entity)) || !frame.TryGet<SimTransform>(entity, out var transform)
            || !frame.TryGet<AllModifiersComponent>(entity, out var modifiers)
            || !frame.TryGetSingleton<ElementalNpcSingleton>(out var elements))
            return;
        if (!frame.TryGetGlobalMapModuleIndex(transform.Value.Position, out var moduleIndex))
        {
            SimLog.LogError("Can't find module!");
            return;
        }
        // Without a config or a module entry the enemy is left as it is; a stored None still goes
        // to Apply.
        if (frame.GetNpcElementalConfig(frame.Find(npc.npcConfig)!.npcId, npc.isChampion) is { } config
            && frame.JexResolveDictionary(elements.Value.moduleModifiersData).TryGet(moduleIndex, out var modifier))
            Apply(frame, ref npc, modifiers.Value, (ModifierType)modifier, config);
    }

    /// <summary>An enemy never suffers from its own element.</summary>
    private static void Apply(Frame frame, ref Npc npc, in AllModifiersComponent modifiers, ModifierType gift, NpcElementalConfig config)
    {
        if (gift == ModifierType.Armor)
            modifiers.ActivateModifier(frame, gift, 0);
        // Assigned before the return, so that an enemy without an element does not keep one from
        // an earlier life in the pool.
        npc.elementalType = AllModifiersComponent.GetElementalByElementalDamageType(gift);
        if (npc.elementalType == ModifierType.None)
            return;
        // Electric passes its percent as a chance, the others as damage: 20 for fire arrives as
        // (DamagePercent, 20).
        var strength = gift == ModifierType.ElectricElementalDamage ? ParameterType.Chance : ParameterType.DamagePercent;
        modifiers.ActivateModifier(frame, gift, 0, (strength, config.GetElementalPercent(gift)));
        modifiers.ActivateResistance(frame, npc.elementalType, ParameterType.Armor);
    }
}
