using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The input device in use.</summary>
public enum Hands { KeysAndMouse, Keys, Pad }

/// <summary>A key binding of a skill. Sign is the icon on the skill's button; null shows the key's name.</summary>
public sealed record SkillKey(Hands Hands, SkillType Skill, Key Key, Icon? Sign = null)
{
    /// <summary>The first binding of each skill is the one that its button shows.</summary>
    public static readonly SkillKey[] All =
    [
        new(Hands.KeysAndMouse, SkillType.Weapon, Key.MouseLeft, KeyIcons.MouseLeft),
        new(Hands.KeysAndMouse, SkillType.Spell, Key.MouseRight, KeyIcons.MouseRight),
        new(Hands.KeysAndMouse, SkillType.Spell, Key.Q),
        new(Hands.KeysAndMouse, SkillType.Dash, Key.Space),
        new(Hands.Keys, SkillType.Weapon, Key.J),
        new(Hands.Keys, SkillType.Spell, Key.K),
        new(Hands.Keys, SkillType.Dash, Key.L),
        new(Hands.Pad, SkillType.Weapon, Key.PadWest, KeyIcons.PadWest),
        new(Hands.Pad, SkillType.Weapon, Key.PadTriggerRight),
        new(Hands.Pad, SkillType.Spell, Key.PadNorth, KeyIcons.PadNorth),
        new(Hands.Pad, SkillType.Spell, Key.PadShoulderRight),
        new(Hands.Pad, SkillType.Dash, Key.PadSouth, KeyIcons.PadSouth),
        new(Hands.Pad, SkillType.Dash, Key.PadShoulderLeft),
    ];

    public static SkillKey SignOf(SkillType skill, Hands hands) => Array.Find(All, key => key.Skill == skill && key.Hands == hands)!;
}
