using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Follows the local hero and shows the pointer of the skill that the player aims.</summary>
public sealed class SkillPointerController : BasicSingleton<SkillPointerController>
{
    private static readonly Color primary = Color.Hex(0x3FBCFF, 0.19f), canceled = Color.Hex(0xFF4A4A, 0.19f);

    private readonly SkillPointerPool pointerPool = new();
    private SceneObject? transformToFollow;
    private EntityHandle entityRef;
    private ISkillInputSource? skillInputSource;
    private BaseSkillPointer? currentPointer;
    private SkillType currentSkillType;

    /// <summary>Called once, when the local hero's view exists.</summary>
    public void RegisterPlayerEntity(EntitySceneView? view)
    {
        if (view is null)
        {
            AppLog.LogError("Can't pin pointers to player. EntityRef is null.", LogTag.Game);
            return;
        }
        entityRef = view.EntityRef;
        transformToFollow = view.Object;
        Subscribe(GameplayAPI.InputModel);
    }

    public void Subscribe(ISkillInputSource? source)
    {
        Unsubscribe();
        skillInputSource = source;
        if (source is null)
            return;
        source.OnSkillJoystickDown += Refresh;
        source.OnSkillJoystickDrag += Aim;
        source.OnSkillJoystickUp += Hide;
    }

    protected override void OnLateUpdate()
    {
        if (transformToFollow is { IsDestroyed: false } hero)
            Object.Position = hero.Position;
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        base.OnDestroyed();
    }

    private void Unsubscribe()
    {
        if (skillInputSource is not { } source)
            return;
        source.OnSkillJoystickDown -= Refresh;
        source.OnSkillJoystickDrag -= Aim;
        source.OnSkillJoystickUp -= Hide;
        skillInputSource = null;
    }

    /// <summary>Prepares the skill's pointer; it stays hidden until the first drag.</summary>
    private void Refresh(SkillType skillType)
    {
        if (currentPointer is not null && currentSkillType == skillType)
            return;
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<Hero>(entityRef, out var hero)
            || hero.Value.GetSkill(frame, skillType) is not { } skill)
            return;
        currentPointer?.HidePointer();
        currentSkillType = skillType;
        currentPointer = pointerPool.GetPointerInstance(skill, Object);
        currentPointer?.InitPointer(skill, entityRef, primary, canceled);
    }

    private void Aim(SkillType skillType, Vector2 direction, bool isCancelled)
    {
        Refresh(skillType);
        currentPointer?.SetDirection(direction, isCancelled);
    }

    private void Hide(SkillType skillType, bool isCancelled)
    {
        currentPointer?.HidePointer();
        currentPointer = null;
    }
}
