/*
 * Records runs of pictures of enemies, heroes, status effects and fights, many of them numbered in
 * the order of the action. Each public method directs one match through the Shoot it is given: it
 * places the characters, starts an action and calls Burst while the action runs. Hero and Melee
 * also steer the hero through the match's input model, mostly by way of Use. The order of steps
 * counts, since a character that has fallen can't show its other actions.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Gallery;

/// <summary>Bursts of everything that a character does, to judge its motion on strips.</summary>
internal static class Reels
{
    private static readonly NpcId[] kinds =
    [
        NpcId.Skeleton, NpcId.SkeletonMage, NpcId.SpearMan, NpcId.Sniper, NpcId.Giant, NpcId.BallisticMan, NpcId.Kamikaze, NpcId.Lancer,
        NpcId.Assassin, NpcId.Shield, NpcId.Shaman, NpcId.KurhanSpawnerNpc, NpcId.Treant, NpcId.IMP,
    ];

    private static readonly NpcId[] crowd = [NpcId.Giant, NpcId.Skeleton, NpcId.Shield];

    /// <summary>Each kind comes, warns, strikes and falls.</summary>
    public static void Enemies(Shoot shoot)
    {
        var home = shoot.HeroPlace + FixedVec3.Forward * 6;
        foreach (var kind in kinds)
        {
            // Repeated for each kind: the hero is held in place again and starts anew with 50,000,
            // so the damage from one kind doesn't add up with that of the next.
            shoot.Hold((shoot.Hero, home));
            shoot.Frame.Get<LivingObject>(shoot.Hero).Initialize(shoot.Frame, 50_000);
            var enemy = shoot.Meet(kind, -4, 5, isAwake: true);
            shoot.Wait(0.7);
            shoot.Burst(kind + "-1comes", 0.7, enemy);
            // A kind that gives no warning within 12 seconds gets no strike pictures, and the reel
            // goes on with its fall.
            if (shoot.Comes<EventNpcAttackWarning>(enemy, seconds: 12))
                shoot.Burst(kind + "-2strikes", 2.2, enemy, every: 6);
            // The enemy may be gone by now, so it is hit only if it still exists.
            if (shoot.Frame.Exists(enemy))
                shoot.Hit(enemy, 10_000);
            shoot.Burst(kind + "-3falls", 1.2, enemy, every: 5);
            shoot.Wait(1);
        }
    }

    /// <summary>Everything that a hero does, beside a dummy. Keys would be read from the window, so the input comes without them.</summary>
    public static void Hero(Shoot shoot)
    {
        var input = GameplayAPI.InputModel!;
        shoot.HeroPlace += FixedVec3.Forward * 6;
        var dummy = shoot.Put("things/dummy", 3, 1);
        shoot.Wait(1);
        // The run goes left, as does the dash that Use aims. The run to the right afterwards
        // brings the hero back towards the dummy.
        input.SetMovementInput(true, -Vector2.UnitX);
        shoot.Burst("0run", 0.5, shoot.Hero, every: 2);
        Use(shoot, "1dash", SkillType.Dash, held: 0, every: 1, shown: 0.5);
        input.SetMovementInput(true, Vector2.UnitX);
        shoot.Wait(0.8);
        input.SetMovementInput(false, default);
        shoot.Wait(1);
        Use(shoot, "2attack", SkillType.Weapon, held: 0.8, every: 2, shown: 1.2);
        shoot.Wait(1);
        shoot.Act(() =>
        {
            // The ref makes the change land in the match's own component and not in a copy. The
            // energy is filled so that the next short use of the weapon gives the special attack.
            ref var weapon = ref shoot.Frame.Get<WeaponComponent>(shoot.Frame.Get<Hero>(shoot.Hero).weaponRef);
            weapon.ChangeEnergyAndNotify(shoot.Frame, weapon.energy.maxEnergy, hasSpecial: true);
        });
        shoot.Wait(0.5);
        Use(shoot, "3special", SkillType.Weapon, held: 0, every: 2, shown: 1);
        shoot.Wait(2);
        Use(shoot, "4skill", SkillType.Spell, held: 0, every: 4, shown: 1.8);
        shoot.Wait(1);
        // The dummy is named as the attacker, so the hero can be hit without an enemy in the
        // scene.
        shoot.Act(() => new Attack(dummy, 100, DamageType.Inevitable | DamageType.Melee).AddSingleTarget(shoot.Hero).Perform(shoot.Frame));
        shoot.Burst("5hit", 0.4, shoot.Hero, every: 2);
        shoot.Act(() => DeathMark.UseDeathMark(shoot.Frame, shoot.Hero));
        shoot.Burst("6falls", 1.5, shoot.Hero, every: 5);
    }

    /// <summary>Every status effect on an enemy and on the hero, one after the other.</summary>
    public static void States(Shoot shoot)
    {
        var home = shoot.HeroPlace + FixedVec3.Forward * 6;
        foreach (var state in ModifierEffects.All().Keys)
        {
            var enemy = shoot.Meet(NpcId.Skeleton, 2, 0);
            shoot.Hold((shoot.Hero, home), (enemy, home + new FixedVec3(2, 0, 0)));
            shoot.Wait(0.5);
            shoot.Act(() =>
            {
                foreach (var victim in new[] { enemy, shoot.Hero })
                    shoot.Frame.Get<AllModifiersComponent>(victim).ActivateModifier(shoot.Frame, state, 1);
            });
            shoot.Burst(state.ToString(), 1.6, shoot.Hero, every: 16);
            // Removed before the next round, so that each effect starts on a fresh enemy and old
            // ones don't crowd the picture.
            shoot.Act(() => shoot.Frame.Destroy(enemy));
        }
    }

    /// <summary>What blessings show on the hero, who stands before an enemy.</summary>
    public static void Blessings(Shoot shoot)
    {
        shoot.HeroPlace += FixedVec3.Forward * 6;
        var enemy = shoot.Meet(NpcId.Skeleton, 4, 2);
        shoot.Wait(1);
        // The effects are called on the hero's view, so no blessing has to be active in the match.
        // The view must exist by now, or the lookup fails on null.
        var effects = KelEntityViewUpdater.ViewOf(shoot.Hero)!.Object.GetFirstBelow<CharacterEffectsController>()!;
        effects.MaxHealthChanged();
        shoot.Burst("heart", 1, shoot.Hero, every: 12);
        effects.LifeSteal(shoot.PlaceOf(enemy).ToStage());
        shoot.Burst("blood", 0.5, shoot.Hero, every: 5);
        foreach (var stones in new[] { 0.05f, 0.15f, 0.3f })
        {
            effects.StackingShield(stones);
            shoot.Wait(2);
            // The share is turned into a whole percentage, which names the bursts weathered-5,
            // weathered-15 and weathered-30.
            shoot.Burst($"weathered-{stones * 100:F0}", 0.5, shoot.Hero, every: 15);
        }
    }

    /// <summary>The imp is tickled twice, then loses its last coins.</summary>
    public static void Imp(Shoot shoot)
    {
        var home = shoot.HeroPlace + FixedVec3.Forward * 6;
        var imp = shoot.Meet(NpcId.IMP, 2, 8, isAwake: true);
        shoot.Burst("0comes", 0.4, imp);
        shoot.Hold((shoot.Hero, home), (imp, home + new FixedVec3(2, 0, 1)));
        shoot.Wait(1);
        foreach (var damage in new[] { 50, 50, 10_000 })
        {
            shoot.Hit(imp, damage);
            // The damage picks both name and length: 50 gives a hit of 0.5 s, 10,000 the fall of
            // 1.8 s.
            shoot.Burst(damage > 50 ? "2falls" : "1hit", damage > 50 ? 1.8 : 0.5, imp);
        }
    }

    /// <summary>The barrow appears, lets a sleeper out, is hit and closes for good.</summary>
    public static void Barrow(Shoot shoot)
    {
        var home = shoot.HeroPlace + FixedVec3.Forward * 6;
        shoot.Hold((shoot.Hero, home));
        shoot.HeroPlace = home;
        var barrow = shoot.Meet(NpcId.KurhanSpawnerNpc, 3, 2, isAwake: true);
        shoot.Burst("0comes", 2.4, barrow, every: 6);
        shoot.Hit(barrow, 20);
        shoot.Burst("1hit", 0.4, barrow);
        shoot.Hit(barrow, 10_000);
        shoot.Burst("2falls", 2.4, barrow, every: 6);
    }

    /// <summary>The companion falls, and the hero beside him helps him up.</summary>
    public static void Rise(Shoot shoot)
    {
        shoot.Until(() => shoot.Frame.Count<Bot>() > 0);
        shoot.Wait(4);
        var bot = shoot.Nearest<Bot>();
        shoot.Act(() => DeathMark.UseDeathMark(shoot.Frame, bot));
        shoot.Burst("0falls", 1.2, bot, every: 6);
        shoot.HeroPlace = shoot.PlaceOf(bot) + new FixedVec3(Fixed.Ratio(3, 2), 0, 0);
        // The burst of the fall comes first and gives the component time to appear. Asked right
        // after the death, the count could still be 0 and the wait would end at once.
        shoot.Until(() => shoot.Frame.Count<RespawnComponent>() == 0);
        shoot.Burst("1rises", 1.2, bot, every: 3);
    }

    /// <summary>From the end of the match to the result window.</summary>
    public static void Victory(Shoot shoot)
    {
        shoot.Until(() => shoot.Frame.Count<Bot>() > 0);
        shoot.Wait(3);
        shoot.Act(() => MatchSystem.FinishGame(shoot.Frame, isWin: true));
        // The burst starts once the match itself reports its end, not at the call that asks for
        // it.
        shoot.Until(() => shoot.Frame.Global.gameOver);
        shoot.Burst("victory", 5, shoot.Hero, every: 10);
    }

    /// <summary>The densest fight: both heroes, a golem and a dozen enemies on one spot.</summary>
    public static void Melee(Shoot shoot)
    {
        shoot.Until(() => shoot.Frame.Count<Bot>() > 0);
        shoot.HeroPlace += FixedVec3.Forward * 6;
        shoot.Frame.Get<SimTransform>(shoot.Nearest<Bot>()).Position = shoot.HeroPlace + new FixedVec3(1, 0, 1);
        shoot.Frame.Get<LivingObject>(shoot.Nearest<Bot>()).Initialize(shoot.Frame, 5000);
        Use(shoot, "golem", SkillType.Spell, held: 0, every: 30, shown: 1);
        for (var i = 0; i < 12; i++)
        {
            // The enemies form a grid of four by three: i % 4 gives -3, -1, 1, 3 across and i / 4
            // gives -2, 0, 2 in depth. For i = 5 that is a Shield at -1, 0.
            var enemy = shoot.Meet(crowd[i % 3], i % 4 * 2 - 3, i / 4 * 2 - 2, isAwake: true);
            shoot.Frame.Get<LivingObject>(enemy).Initialize(shoot.Frame, 2000);
        }
        // The joystick is not let go again in this method, so the weapon stays in use through the
        // whole burst.
        GameplayAPI.InputModel!.SetSkillJoystickDown(SkillType.Weapon);
        shoot.Wait(1);
        shoot.Burst("melee", 6, shoot.Hero, every: 30);
    }

    /// <summary>
    /// Works the joystick as a player would: down, aim, hold, let go. The time in shown counts from
    /// the press and must be longer than held: with 0.8 held and 1.2 shown, 0.8 s go under the name
    /// itself and 0.4 s under the name with "-on". With held at 0 no time passes between press and
    /// release, and only the second burst is taken. Except for the dash, the aim is 3 to 1, the
    /// same numbers with which Hero puts its dummy.
    /// </summary>
    private static void Use(Shoot shoot, string name, SkillType skill, double held, int every, double shown)
    {
        var (input, aim) = (GameplayAPI.InputModel!, skill == SkillType.Dash ? -Vector2.UnitX : Vector2.Normalize(new(3, 1)));
        input.SetSkillJoystickDown(skill);
        input.SetSkillJoystickDrag(skill, aim, false);
        if (held > 0)
            shoot.Burst(name, held, shoot.Hero, every);
        input.SetSkillJoystickUp(skill, aim, false);
        shoot.Burst(name + "-on", shown - held, shoot.Hero, every);
    }
}
