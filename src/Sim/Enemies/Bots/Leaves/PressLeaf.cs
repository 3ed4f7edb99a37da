namespace Cairnfall.Sim;

/// <summary>The base of leaves that hold a skill's button for one tick. The skill reads the press before the next tick's physics.</summary>
public abstract class PressLeaf : TreeLeaf<BTContext>
{
    public sealed override void OnEnter(in TreeUpdate tree, in BTContext mind) => mind.Bot.skillSetFrameNumber = tree.Frame.Number;

    public sealed override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        Press(ref mind.Bot.botInput);
        return mind.Bot.skillSetFrameNumber == tree.Frame.Number ? TreeStatus.Running : TreeStatus.Success;
    }

    protected abstract void Press(ref InputData input);
}

/// <summary>Presses the weapon without an aim.</summary>
public sealed class AutoAttackLeaf : PressLeaf
{
    protected override void Press(ref InputData input) => input = input with { attackPressed = true, skillType = SkillType.Weapon };

    public override void OnExit(in TreeUpdate tree, in BTContext mind)
    {
        if (mind.Bot.botInput.skillType == SkillType.Weapon)
            mind.Bot.botInput.attackPressed = false;
    }
}

/// <summary>Taps the spell, which then chooses its own target.</summary>
public sealed class CastSpellLeaf : PressLeaf
{
    protected override void Press(ref InputData input) => input = input with { attackClicked = true, skillType = SkillType.Spell };

    public override void OnExit(in TreeUpdate tree, in BTContext mind)
    {
        ref var input = ref mind.Bot.botInput;
        if (input.skillType == SkillType.Spell)
            input = input with { attackClicked = false, skillType = SkillType.Weapon };
    }
}
