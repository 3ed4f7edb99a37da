namespace Cairnfall.Sim;

/// <summary>The base rule of a weapon or spell. It gets the hero's input only when the input names its skill type.</summary>
public abstract class BaseSkillSystem<T> : ISubSystem<T> where T : unmanaged, IComponent, ISkill
{
    public abstract void OnCreated(Frame frame, EntityHandle entity, ref T skill);

    /// <summary>Aiming slows the hero down, even when the skill is not ready.</summary>
    public virtual void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref T skill)
    {
        var input = GetInput(frame, ref skill);
        if (input.skillType != skill.SkillType)
            return;
        UpdateInput(frame, ref skill, input, CheckIfSkillCanBeUsed(frame, ref skill));
        if (input.attackPressed || input.attackClicked || input.attackDragged)
            ActivateAimSlowdown(frame, ref skill);
    }

    protected virtual void UpdateInput(Frame frame, ref T skill, InputData input, bool canUseSkill) { }

    public virtual void Update(Frame frame, EntityHandle entity, ref T skill) { }

    protected static InputData GetInput(Frame frame, ref T skill) =>
        frame.Has<Hero>(skill.HeroEntity) ? Hero.GetInput(frame, skill.HeroEntity) : default;

    protected static bool CheckIfSkillCanBeUsed(Frame frame, ref T skill) =>
        frame.TryGet<AllModifiersComponent>(skill.HeroEntity, out var modifiers) && modifiers.Value.CanUseSkill(frame, skill.SkillType);

    protected static void ActivateAimSlowdown(Frame frame, ref T skill)
    {
        if (frame.TryGet<AllModifiersComponent>(skill.HeroEntity, out var modifiers))
            modifiers.Value.ActivateAimSlowdown(frame, skill.AimSlowdown);
    }

    protected static FixedVec3 GetForwardDirection(Frame frame, EntityHandle entity) =>
        frame.TryGet<SimTransform>(entity, out var transform) ? transform.Value.Rotation.Forward : FixedVec3.Zero;

    /// <summary>
    /// Adds a targeting request. A zero direction means auto-aim; for any other, the magnet is the width of the search cone in degrees.
    /// An open request is left unchanged.
    /// </summary>
    protected static void UseVisibleEnemyInRangeOrClosestTs(
        Frame frame, ref T skill, FixedVec3 skillPos, FixedVec2 aimDirection, Fixed magnet)
    {
        if (frame.Has<SimTransform>(skill.HeroEntity) && frame.HasNot<TS_VisibleEnemyOrClosestDestructible>(skill.SkillEntity))
            frame.Set(skill.SkillEntity, new TS_VisibleEnemyOrClosestDestructible(
                skillPos, skill.GetRange(frame), skill.HeroEntity, LayerUtils.GetHeroTargetsMask(frame), aimDirection, magnet));
    }
}
