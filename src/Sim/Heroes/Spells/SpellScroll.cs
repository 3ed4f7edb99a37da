namespace Cairnfall.Sim;

/// Its cooldown goes on whatever happens to its hero.
public partial struct SpellScroll : ISkill
{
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

    /// Equipment may lengthen the Warrior's leap.
    public readonly Fixed GetRange(Frame frame)
    {
        if (spellId != SpellId.Jump || !frame.TryGet<AllModifiersComponent>(invoker, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.Warrior_JumpSpell_LargerRange, out var longer))
            return spellRange;
        return spellRange * (1 + modifiers.Value.GetModifierValue(frame, longer, ParameterType.IncreasePercent) / 100);
    }

    public readonly bool IsCooldownCompleted(Frame frame) => castCooldown.NotStartedOrCompleted(frame);
}
