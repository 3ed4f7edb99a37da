using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A circle that goes where the player aims.</summary>
public sealed class AreaSkillPointer() : BaseSkillPointer(MarkShape.Circle)
{
    private float range;

    public override void OnDirectionChanged(Vector2 direction)
        => Object.LocalPosition = new Vector3(direction.X * range, Object.LocalPosition.Y, direction.Y * range);

    protected override void Measure(Frame frame, ParametersCollection parameters)
    {
        Mark.Radius = Skill.GetRadius(frame).ToStage();
        range = Skill.GetRange(frame).ToStage();
    }
}

/// <summary>A circle around the hero.</summary>
public sealed class AuraSkillPointer() : BaseSkillPointer(MarkShape.Circle)
{
    protected override void Measure(Frame frame, ParametersCollection parameters) => Mark.Radius = parameters.Exist(ParameterType.Radius)
        ? Value(parameters, ParameterType.Radius)
        : 2 * Hero.GetHeroColliderRadius(frame, EntityRef).ToStage();
}

public sealed class ConeSkillPointer() : BaseSkillPointer(MarkShape.Cone)
{
    public override void OnDirectionChanged(Vector2 direction) => LookAlong(direction);

    protected override void Measure(Frame frame, ParametersCollection parameters) => (Mark.Radius, Mark.Angle) = (
        Value(parameters, ParameterType.Basic_range, ParameterType.Special_range),
        Value(parameters, ParameterType.Basic_angle, ParameterType.Special_angle));
}

/// <summary>A lane from the hero to the end of the skill's reach.</summary>
public sealed class DirectionSkillPointer() : BaseSkillPointer(MarkShape.Lane)
{
    private const float DefaultWidth = 0.5f;

    public override void OnDirectionChanged(Vector2 direction) => LookAlong(direction);

    protected override void Measure(Frame frame, ParametersCollection parameters)
    {
        var width = parameters.Exist(ParameterType.PointerWidth) ? Value(parameters, ParameterType.PointerWidth) : 0;
        Mark.Width = MathF.Max(width, DefaultWidth);
        Mark.Length = Skill.SkillType == SkillType.Spell
            ? Skill.GetRange(frame).ToStage()
            : Value(parameters, ParameterType.Basic_range, ParameterType.Special_range);
    }
}
