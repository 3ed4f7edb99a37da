/*
 * Pins the 32-bit word in which a player's input travels, in both directions, and the rules by
 * which input counts as an attack. From the lowest byte up, the word holds the movement angle, the
 * attack angle, the attack range and the flags. Angles from -180 to 180 and ranges from 0 to 1 are
 * spread over 0 to 255, and what lies outside is clamped.
 */
namespace Cairnfall.Sim.Tests;

public class InputWordTest
{
    /// <summary>
    /// An angle of 90 becomes (90 + 180) / 360 * 255 = 191, or BF. In the top byte 80 is set in
    /// every row, 40 means Dash, 20 Spell and 10 a cancelled attack.
    /// </summary>
    public static TheoryData<string, InputData, uint> Words => new()
    {
        { "hands off", default, 0x80008080 },
        { "all the way round", new() { movementAngle = -180, attackAngle = 180 }, 0x8000FF00 },
        { "farther than possible", new() { movementAngle = -500, attackAngle = 500, attackRange = 2 }, 0x80FFFF00 },
        { "backward pull", new() { attackRange = -1 }, 0x80008080 },
        { "half drawn", new() { attackRange = Fixed.Half, attackPressed = true, attackDragged = true }, 0x8C7F8080 },
        { "run and roll", new() { movementAngle = 90, movementPressed = true, attackClicked = true, skillType = SkillType.Dash },
            0xC30080BF },
        { "given up", new() { attackCancelled = true, skillType = SkillType.Spell }, 0xB0008080 },
    };

    [Theory, MemberData(nameof(Words))]
    public void What_a_player_does_becomes_one_word(string what, InputData input, uint word) =>
        Assert.Equal((what, $"{word:X8}"), (what, $"{InputSerializer.Serialize(input):X8}"));

    /// <summary>
    /// One byte cannot hit every value: 0x80 as an angle comes back as about 0.7 degrees, not 0. A
    /// word of 0 lacks the top bit and yields the default input, whereas 0x80000000 is read as an
    /// angle of -180.
    /// </summary>
    [Fact]
    public void A_word_becomes_the_nearest_thing_that_it_can_say()
    {
        var input = InputSerializer.Deserialize(0xDF7F80FF);
        Assert.Equal((180, 46260, 32639), ((int)input.movementAngle, (int)input.attackAngle.Raw, (int)input.attackRange.Raw));
        Assert.True(input.movementPressed && input.attackClicked && input.attackPressed && input.attackDragged && input.attackCancelled);
        Assert.Equal(SkillType.Dash, input.skillType);
        Assert.Equal(default, InputSerializer.Deserialize(0));
        Assert.Equal(-180, InputSerializer.Deserialize(0x80000000).movementAngle);
    }

    [Fact]
    public void Left_is_positive_and_a_tap_counts_as_press_and_release()
    {
        var input = new InputData { movementAngle = 90, movementPressed = true, attackClicked = true };
        Assert.Equal(new FixedVec2(-1, 0), input.MovementDirection);
        Assert.Equal(90, Fixed.Round(InputData.DirectionToAngleWithSign(new(-3, 0))));
        Assert.True(input.IsAttackingActive && input.IsAttackReleased);

        // Pressed before and no longer pressed means released, unless the attack was cancelled.
        var letGo = new InputData { previousAttackPressed = true };
        Assert.True(letGo.IsAttackReleased);
        letGo.attackCancelled = true;
        Assert.False(letGo.IsAttackReleased);
    }
}
