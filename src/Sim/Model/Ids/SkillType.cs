namespace Cairnfall.Sim;

/// <summary>Which skill the right joystick drives. Two bits of the input word.</summary>
public enum SkillType { Weapon = 0, Spell = 1, Dash = 2 }
