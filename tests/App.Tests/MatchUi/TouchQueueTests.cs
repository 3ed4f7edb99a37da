using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class TouchQueueTests
{
    private readonly InputModel input = new();

    /// What the player does, a bar for each tick, and what the match hears in the ticks.
    [Theory]
    [InlineData("||", "rest, rest")]
    [InlineData("tap weapon |||", "tap Weapon, rest, rest")]
    [InlineData("tap weapon; tap weapon |||", "tap Weapon, tap Weapon, rest")]
    [InlineData("press weapon ||| lift weapon ||", "press Weapon, press Weapon, press Weapon, press Weapon, rest")]
    [InlineData("press spell; aim spell 0.4; aim spell 0.6; aim spell 1; lift spell 1 |||", "press Spell, lift Spell aimed 1, rest")]
    [InlineData("press spell; aim spell 0.4 | aim spell 1 || cancel spell | drop spell 1 ||",
        "press Spell, press Spell aimed 1, press Spell aimed 1, press Spell aimed 1 cancelled, lift Spell aimed 1 cancelled, rest")]
    [InlineData("walk; press dash | aim dash 1 || stop | lift dash 1 ||",
        "walk press Dash, walk press Dash, walk press Dash aimed 1, press Dash aimed 1, lift Dash aimed 1, rest")]
    public void Nothing_that_counts_is_lost_between_two_ticks(string doings, string heard)
    {
        List<string> ticks = [];
        foreach (var tick in doings.Split('|')[..^1])
        {
            foreach (var doing in tick.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                Do(doing.Split(' '));
            ticks.Add(Hear());
        }
        Assert.Equal(heard, string.Join(", ", ticks));
    }

    private void Do(string[] words)
    {
        var skill = words.Length > 1 ? Enum.Parse<SkillType>(words[1], ignoreCase: true) : default;
        var aim = new Vector2(words.Length > 2 ? float.Parse(words[2]) : 0, 0);
        Action act = words[0] switch
        {
            "walk" => () => input.SetMovementInput(true, Vector2.UnitY),
            "stop" => () => input.SetMovementInput(false, Vector2.UnitY),
            "tap" => () => input.SetSkillJoystickClick(skill),
            "press" => () => input.SetSkillJoystickDown(skill),
            "aim" => () => input.SetSkillJoystickDrag(skill, aim, false),
            "cancel" => () => input.SetSkillJoystickDrag(skill, Vector2.UnitX, true),
            "lift" => () => input.SetSkillJoystickUp(skill, aim, false),
            _ => () => input.SetSkillJoystickUp(skill, aim, true),
        };
        act();
    }

    /// Through the 32 bits that travel.
    private string Hear()
    {
        var data = InputSerializer.Deserialize(InputSerializer.Serialize(input.GetInput().GetSimulationInputData()));
        var skill = data.attackClicked ? $"tap {data.skillType}"
            : data.attackPressed ? $"press {data.skillType}"
            : data.attackDragged ? $"lift {data.skillType}" : "rest";
        var aim = data.attackDragged ? $" aimed {(float)data.attackRange.Raw / Fixed.One.Raw:0.#}" : "";
        return $"{(data.movementPressed ? "walk " : "")}{skill}{aim}{(data.attackCancelled ? " cancelled" : "")}";
    }
}
