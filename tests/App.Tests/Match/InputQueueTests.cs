using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// <summary>How fast joystick input reaches the simulation.</summary>
public sealed class InputQueueTests
{
    /// <summary>
    /// Input: down, tap, drag (with its number), up; a dot is a tick's poll. Expected, one word per poll: p pressed, t tapped, d
    /// dragged (with its range in tenths), u released after a drag, - nothing.
    /// </summary>
    [Theory]
    [InlineData("...", "- - -")]
    [InlineData("t...", "t - -")]
    [InlineData("tt....", "t t - -")]
    [InlineData("p123u...", "p u3 -")]
    [InlineData("p..1...", "p p p d1 d1")]
    [InlineData("p1.2.u..", "p d2 u2 -")]
    [InlineData("pu...", "p - -")]
    public void Presses_taps_and_releases_all_arrive_and_of_drags_the_newest(string fingers, string expected)
    {
        var input = new InputModel();
        var (answers, range) = (new List<string>(), 0f);
        foreach (var finger in fingers)
        {
            switch (finger)
            {
                case '.': answers.Add(Say(input.GetInput().GetSimulationInputData())); break;
                case 'p': input.SetSkillJoystickDown(SkillType.Spell); break;
                case 't': input.SetSkillJoystickClick(SkillType.Spell); break;
                case 'u': input.SetSkillJoystickUp(SkillType.Spell, new Vector2(range, 0), false); break;
                default:
                    range = (finger - '0') / 10f;
                    input.SetSkillJoystickDrag(SkillType.Spell, new Vector2(range, 0), false);
                    break;
            }
        }
        Assert.Equal(expected, string.Join(' ', answers));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, -90)]
    [InlineData(-1, 0, 90)]
    public void Left_is_positive(float x, float y, int degrees)
    {
        var input = new InputModel();
        input.SetMovementInput(true, new Vector2(x, y));
        var data = input.GetInput().GetSimulationInputData();
        Assert.True(data.movementPressed);
        Assert.Equal(degrees, data.movementAngle.ToStage(), 0.01);
    }

    private static string Say(InputData data)
    {
        if (data.attackClicked)
            return "t";
        if (data.attackPressed)
            return data.attackDragged ? $"d{Tenths(data)}" : "p";
        return data.attackDragged ? $"u{Tenths(data)}" : "-";
    }

    private static int Tenths(InputData data) => (int)MathF.Round(data.attackRange.ToStage() * 10);
}
