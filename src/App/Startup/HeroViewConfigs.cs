using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.MatchUi.PointerTemplates;

namespace Cairnfall.App.Startup;

/// <summary>The view configurations of the four heroes, their weapons and their spells: one row each.</summary>
public static class HeroViewConfigs
{
    public static AllHeroesViewCollection Heroes() => new()
    {
        AllViewConfigs =
        [
            new(HeroId.Hunter, HeroStills.OfHunter, new Hue(Color.Hex(0xD4F08A), Color.Hex(0x5FB85A))),
            new(HeroId.Warrior, HeroStills.OfWarrior, new Hue(Color.Hex(0xFFB48A), Color.Hex(0xE0554C))),
            new(HeroId.Wizard, HeroStills.OfWizard, new Hue(Color.Hex(0xB4DEFF), Color.Hex(0x6A8CF0))),
            new(HeroId.Shaman, HeroStills.OfShaman, new Hue(Color.Hex(0xA8F4E0), Color.Hex(0x2FA8A0))),
        ],
    };

    public static AllWeaponsViewCollection Weapons() => new()
    {
        AllViewConfigs =
        [
            Weapon(WeaponType.SplitBow, "split-bow", Icons.Bow, Lane, Cone),
            Weapon(WeaponType.HeavySword, "heavy-sword", Icons.Sword, Cone, Cone),
            Weapon(WeaponType.Laser, "laser", SkillIcons.PrismRod, Lane, Lane),
            Weapon(WeaponType.ShamanWand, "shaman-wand", SkillIcons.BoneWand, Lane, Lane),
        ],
    };

    public static AllSpellsViewCollection Spells() => new()
    {
        AllViewConfigs =
        [
            Spell(SpellId.RainOfArrows, "rain-of-arrows", SkillIcons.ArrowRain, PointerTemplates.Area),
            Spell(SpellId.Jump, "jump", SkillIcons.BoulderLeap, PointerTemplates.Area),
            Spell(SpellId.IceField, "ice-field", SkillIcons.FrostRing, PointerTemplates.Area),
            Spell(SpellId.GolemSpell, "golem", SkillIcons.StoneFriend, PointerTemplates.Area),
            Spell(SpellId.FireBall, "fire-ball", SkillIcons.EmberBall, Lane),
            Spell(SpellId.IceBomb, "ice-bomb", SkillIcons.WinterSeed, PointerTemplates.Area),
        ],
    };

    private static WeaponViewConfig Weapon(WeaponType type, string file, Icon icon, Template basic, Template special)
        => new(type, icon) { WeaponConfig = new(AssetId.Of($"weapons/{file}")), BasicPointer = basic, SpecialPointer = special };

    private static SpellViewConfig Spell(SpellId id, string file, Icon icon, Template pointer)
        => new(id, icon) { SpellConfig = new(AssetId.Of($"spells/{file}")), Pointer = pointer };
}
