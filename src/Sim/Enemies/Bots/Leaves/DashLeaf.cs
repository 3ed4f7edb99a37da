namespace Cairnfall.Sim;

/// <summary>Dashes once, in the safest direction that comes nearest to turning back, and runs until the dash is over.</summary>
public sealed class DashLeaf : TreeLeaf<BTContext>
{
    /// <summary>A direction is given as a drag that has just been released; without one the dash is tapped.</summary>
    public override void OnEnter(in TreeUpdate tree, in BTContext mind)
    {
        ref var bot = ref mind.Bot;
        bot.skillSetFrameNumber = tree.Frame.Number;
        bot.botInput.skillType = SkillType.Dash;
        if (!tree.Frame.TryGet<MovingObject>(tree.Entity, out var mover))
        {
            bot.botInput.attackClicked = true;
            return;
        }
        var angle = bot.safeAreaHeatMap.FindTheSafestAngle(InputData.DirectionToAngleWithSign(mover.Value.currentFrameMovement.XZ));
        bot.botInput = bot.botInput with { previousAttackPressed = true, attackDragged = true, attackAngle = angle, attackRange = 1 };
    }

    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        if (!tree.Frame.TryGet<MovingObject>(tree.Entity, out var mover)
            || !tree.Frame.TryGet<DashAbility>(mind.Hero.dashAbilityRef, out var dash))
            return TreeStatus.Failure;
        if (mind.Bot.skillSetFrameNumber == tree.Frame.Number)
            return TreeStatus.Running;

        // The dash has read the release by now. Left in the input, it would spend the next charge as soon as this dash ends.
        Release(ref mind.Bot.botInput);
        var isDashing = mover.Value.movementState == MovementState.Dash || dash.Value.dashDirection.isAvailable;
        return isDashing ? TreeStatus.Running : TreeStatus.Success;
    }

    public override void OnExit(in TreeUpdate tree, in BTContext mind) => Release(ref mind.Bot.botInput);

    private static void Release(ref InputData input)
    {
        if (input.skillType != SkillType.Dash)
            return;
        input = input with
        {
            attackClicked = false, attackDragged = false, attackPressed = false, previousAttackPressed = false,
            attackAngle = 0, attackRange = 0, skillType = SkillType.Weapon,
        };
    }
}
