using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Caches one pointer for each template.</summary>
public sealed class SkillPointerPool
{
    private readonly Dictionary<Template, BaseSkillPointer> pointersPool = [];

    /// <summary>A new pointer is hidden. Null for a skill without a pointer.</summary>
    public BaseSkillPointer? GetPointerInstance(ISkill skill, SceneObject parent)
    {
        if (GetPointerTemplate(skill) is not { } template)
        {
            AppLog.LogError("Can't get or create pointer. Template is null.", LogTag.Game);
            return null;
        }
        if (pointersPool.TryGetValue(template, out var known))
            return known;
        var pointer = template.Copy(parent).Get<BaseSkillPointer>()!;
        pointer.HidePointer();
        return pointersPool[template] = pointer;
    }

    public static Template? GetPointerTemplate(ISkill skill)
    {
        if (KelSimulation.Frame is not { } frame)
            return null;
        return skill.SkillType switch
        {
            SkillType.Weapon when skill.GetSkillConfig(frame) is WeaponConfig weapon
                => GameplayAPI.GetWeaponViewConfig(weapon.WeaponType)?.GetPointer(skill.PointerType),
            SkillType.Spell when skill.GetSkillConfig(frame) is SpellConfig spell => GameplayAPI.GetSpellViewConfig(spell.spellId)?.Pointer,
            SkillType.Dash => GameplayAPI.GetDashViewConfig()?.Pointer,
            _ => null,
        };
    }
}
