namespace Cairnfall.Sim;

/// <summary>
/// The component shared by all hero spells. The spell's own component is on the same entity. The cooldown keeps running whatever
/// happens to the hero.
/// </summary>
public partial struct SpellScroll : IComponent, ISkill
{
    public Timer castCooldown;
    public Fixed level;
    public AssetId<SpellConfig> spellConfig;
    public AimSlowdown aimSlowdown;

    /// <summary>The hero.</summary>
    public EntityHandle invoker;
    public EntityHandle scrollEntityRef;
    public PointerType pointerType;

    /// <summary>The direction of the cast in progress.</summary>
    public NullVector3 attackDirection;

    /// <summary>Seconds that the next cooldown takes.</summary>
    public Fixed currentCooldown;
    public Fixed spellRange;
    public Fixed spellRadius;
    public SpellId spellId;

    public readonly EntityHandle SkillEntity => scrollEntityRef;
    public readonly EntityHandle HeroEntity => invoker;
    public readonly Fixed Level => level;
    public readonly AssetId ConfigAssetGuid => spellConfig;
    public readonly SkillType SkillType => SkillType.Spell;
    public readonly PointerType PointerType => pointerType;
    public readonly AimSlowdown AimSlowdown => aimSlowdown;

    public readonly ISkillConfig GetSkillConfig(Frame frame) => frame.Find(spellConfig)!;
    public readonly CooldownData GetCooldownData(Frame frame) => CooldownData.Of(frame, castCooldown);
    public readonly Fixed GetRadius(Frame frame) => spellRadius;

    /// <summary>Equipment may lengthen the Warrior's leap.</summary>
    public readonly Fixed GetRange(Frame frame)
    {
        if (spellId != SpellId.Jump || !frame.TryGet<AllModifiersComponent>(invoker, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.Warrior_JumpSpell_LargerRange, out var longer))
            return spellRange;
        return spellRange * (1 + modifiers.Value.GetModifierValue(frame, longer, ParameterType.IncreasePercent) / 100);
    }

    public readonly bool IsCooldownCompleted(Frame frame) => castCooldown.NotStartedOrCompleted(frame);
}
