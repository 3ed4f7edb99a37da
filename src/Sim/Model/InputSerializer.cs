namespace Cairnfall.Sim;

/// <summary>
/// Packs what a player does into 32 bits, from the lowest: movement angle, attack angle and range (8 each), five flags,
/// the skill (2), and a last bit that is always set, so that 0 means no input at all.
/// </summary>
public static class InputSerializer
{
    private const uint MovementPressed = 1 << 24;
    private const uint AttackClicked = 1 << 25;
    private const uint AttackPressed = 1 << 26;
    private const uint AttackDragged = 1 << 27;
    private const uint AttackCancelled = 1 << 28;
    private const int SkillShift = 29;
    private const uint IsInput = 1u << 31;

    public static uint Serialize(InputData input) =>
        ToAngle(input.movementAngle) | (uint)ToAngle(input.attackAngle) << 8 | (uint)ToRange(input.attackRange) << 16
        | Flag(input.movementPressed, MovementPressed) | Flag(input.attackClicked, AttackClicked) | Flag(input.attackPressed, AttackPressed)
        | Flag(input.attackDragged, AttackDragged) | Flag(input.attackCancelled, AttackCancelled)
        | (uint)input.skillType << SkillShift | IsInput;

    public static InputData Deserialize(uint word) => word == 0 ? default : new InputData
    {
        movementAngle = FromAngle(word, 0),
        attackAngle = FromAngle(word, 8),
        attackRange = FromRange(word, 16),
        movementPressed = (word & MovementPressed) != 0,
        attackClicked = (word & AttackClicked) != 0,
        attackPressed = (word & AttackPressed) != 0,
        attackDragged = (word & AttackDragged) != 0,
        attackCancelled = (word & AttackCancelled) != 0,
        skillType = (SkillType)(word >> SkillShift & 3),
    };

    /// <summary>-180 to 180 degrees become 0 to 255.</summary>
    public static byte ToAngle(Fixed angle) => (byte)(int)Fixed.Round(Fixed.Clamp(angle + 180, 0, 360) * 255 / 360);

    /// <summary>0 to 1 becomes 0 to 255.</summary>
    public static byte ToRange(Fixed range) => (byte)(int)Fixed.Clamp(range * 255, 0, 255);

    public static Fixed FromAngle(uint word, int firstBit) => Whole(word, firstBit) * 360 / 255 - 180;
    public static Fixed FromRange(uint word, int firstBit) => Whole(word, firstBit) / 255;

    private static Fixed Whole(uint word, int firstBit) => (byte)(word >> firstBit);
    private static uint Flag(bool isSet, uint flag) => isSet ? flag : 0;

    extension(ref Input input)
    {
        public void Serialize(InputData data) => input.byteData = Serialize(data);
    }

    extension(Input input)
    {
        public InputData Deserialize() => Deserialize(input.byteData);
    }
}
