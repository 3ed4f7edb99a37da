using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Shows on the ground where an aimed skill will act. A child of the pointer controller, so it follows the local hero.</summary>
public abstract class BaseSkillPointer : Behaviour
{
    /// <summary>Units above the hero's feet.</summary>
    protected const float WEAPON_Y = 1.25f, GROUND_Y = 0.1f;

    /// <summary>The pointer's alpha while the skill is on cooldown.</summary>
    private const float RestingAlpha = 0.75f;

    private readonly GroundMark mark;
    private Color color, primaryColor, canceledColor;

    protected BaseSkillPointer(MarkShape shape)
        => mark = new GroundMark { Shape = shape, Edge = MarkEdge.Dashed, Material = MarkLooks.Friend };

    public bool IsCancelled { get; private set; }

    protected GroundMark Mark => mark;

    /// <summary>The skill as it was when the player began to aim.</summary>
    protected ISkill Skill { get; private set; } = null!;
    protected EntityHandle EntityRef { get; private set; }

    public void InitPointer(ISkill skill, EntityHandle hero, Color primary, Color canceled)
    {
        Skill = skill;
        EntityRef = hero;
        IsCancelled = false;
        color = primary;
        primaryColor = primary;
        canceledColor = canceled;
        FillProgress(1);
        if (KelSimulation.Frame is not { } frame)
            return;
        var parameters = skill.GetSkillConfig(frame).Parameters;
        var isOnGround = parameters.Exist(ParameterType.DrawOnGround) && parameters.GetParameterByLevel(ParameterType.DrawOnGround, 1) != 0;
        Object.LocalPosition = new Vector3(0, isOnGround ? GROUND_Y : WEAPON_Y, 0);
        Measure(frame, parameters);
    }

    /// <summary>The direction's length is at most 1.</summary>
    public virtual void OnDirectionChanged(Vector2 direction) { }

    /// <summary>Also shows the pointer.</summary>
    public void SetDirection(Vector2 direction, bool isCancelled)
    {
        IsCancelled = isCancelled;
        OnDirectionChanged(direction);
        ShowPointer();
    }

    public void ShowPointer() => Object.Active = true;
    public void HidePointer() => Object.Active = false;

    /// <summary>Sizes the pointer from the skill's parameters.</summary>
    protected abstract void Measure(Frame frame, ParametersCollection parameters);

    protected float Value(ParametersCollection parameters, ParameterType name)
        => parameters.GetParameterByLevel(name, Skill.Level).ToStage();

    /// <summary>The basic or the special parameter, whichever the next attack uses.</summary>
    protected float Value(ParametersCollection parameters, ParameterType basic, ParameterType special)
        => Value(parameters, Skill.PointerType == PointerType.Special ? special : basic);

    protected void LookAlong(Vector2 direction) => Object.LookAlong(new Vector3(direction.X, 0, direction.Y));

    protected override void OnWake() => Object.Add(mark);

    /// <summary>Shows the cooldown; a weapon's is too short to show.</summary>
    protected override void OnUpdate()
    {
        if (Skill.SkillType == SkillType.Weapon || KelSimulation.Frame is not { } frame)
            return;
        var cooldown = Skill.GetCooldownData(frame);
        FillProgress(cooldown.Stacks > 0 ? 1 : cooldown.Progress.ToStage());
        color = IsCancelled ? canceledColor : primaryColor;
    }

    private void FillProgress(float progress)
    {
        var look = mark.OwnMaterial;
        look.Set("_Color", color);
        look.Set("_Alpha", MathF.Abs(progress - 1) < 0.05f ? 1 : RestingAlpha);
        look.Set("_Progress", progress);
    }
}
