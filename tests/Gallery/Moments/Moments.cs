/*
 * Stages short events in a running match and takes pictures of them at chosen times. Find turns a
 * name into the start options of a match and the method that directs it; the method has to run in
 * a match with those options, since it counts on their hero, perk or companion. A stage typically
 * sets the scene, waits with Until for the view or component it needs, and then takes pictures
 * with Snap. What happens goes through the Shoot that is passed along and the shared Show; the
 * class itself keeps only its table.
 */
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Things that last a second or two and are hard to catch in a film, each with the start options of its match.</summary>
internal static class Moments
{
    private const string Meadow = "--match practice";

    /// <summary>
    /// Options and stage belong together: the stages that wait for a Bot have --bot in their match,
    /// and bomb, meteor and crates each name a world perk. One stage may serve several names, as
    /// Reels.Hero does for four heroes.
    /// </summary>
    private static readonly Dictionary<string, (string Match, Action<Shoot> Stage)> all = new()
    {
        ["bomb"] = (Meadow + " --world-perk EnemiesExplodeLikeBarrels", Bomb),
        ["meteor"] = (Meadow + " --world-perk Meteor", Meteor),
        ["crates"] = (Meadow + " --world-perk CratesLikeBarrels", Crates),
        ["barrel"] = (Meadow, Barrel),
        ["spikes"] = (Meadow, Spikes),
        ["lightning"] = (Meadow, Lightning),
        ["treasure"] = (Meadow, Treasure),
        ["revive"] = (Meadow + " --bot", Revive),
        ["defeat"] = ("--match boss --tier 2 --hero Wizard", Defeat),
        ["leap"] = (Meadow + " --bot --hero Warrior", FallInLeap),
        ["veils"] = (Meadow + " --hero Shaman", Veils),
        ["troll"] = ("--match tutorial-3 --robot", Troll),
        ["enemies"] = (Meadow, Reels.Enemies),
        ["states"] = (Meadow, Reels.States),
        ["melee"] = (Meadow + " --bot --hero Shaman --level 5", Reels.Melee),
        ["hunter"] = (Meadow, Reels.Hero),
        ["warrior"] = (Meadow + " --hero Warrior", Reels.Hero),
        ["wizard"] = (Meadow + " --hero Wizard", Reels.Hero),
        ["shaman"] = (Meadow + " --hero Shaman", Reels.Hero),
        ["blessings"] = (Meadow, Reels.Blessings),
        ["imp"] = (Meadow, Reels.Imp),
        ["barrow"] = (Meadow, Reels.Barrow),
        ["rise"] = (Meadow + " --bot --hero Warrior", Reels.Rise),
        ["victory"] = (Meadow + " --bot --hero Warrior", Reels.Victory),
    };

    /// <summary>
    /// The name must equal a key, capitals included; otherwise the exception lists the known names.
    /// </summary>
    public static (string Match, Action<Shoot> Stage) Find(string name) => all.TryGetValue(name, out var moment)
        ? moment
        : throw new FormatException($"There is no moment {name}; there are {string.Join(", ", all.Keys)}.");

    /// <summary>The offer to get up, until it runs out, and the result.</summary>
    private static void Defeat(Shoot shoot)
    {
        shoot.Act(() => DeathMark.UseDeathMark(shoot.Frame, shoot.Hero));
        // The stage doesn't answer the offer, so the next window to wait for is that of the lost
        // match.
        shoot.Until(() => Show.Scenes.Find<ReviveWindow>() is not null);
        shoot.Snap(0.5, 1.5);
        shoot.Until(() => Show.Scenes.Find<GameOverWindow>() is not null);
        shoot.Snap(0.15, 0.6, 3);
    }

    private static void Bomb(Shoot shoot)
    {
        var skeleton = shoot.Meet(NpcId.Skeleton, 2, 5);
        shoot.Wait(0.5);
        shoot.Hit(skeleton, 10_000);
        // The bomb comes only after the skeleton is struck down, so its view is awaited before the
        // nearest explosive is looked up.
        shoot.Until(() => Show.Scenes.Find<ExplosiveBombView>() is not null);
        Countdown(shoot, shoot.Nearest<ExplosiveObject>());
    }

    private static void Barrel(Shoot shoot)
    {
        var barrel = shoot.Put("things/barrel", 2, 5);
        shoot.Put("things/powder-crate", -3, 3);
        shoot.Wait(0.5);
        shoot.Hit(barrel, 10);
        Countdown(shoot, barrel);
    }

    private static void Crates(Shoot shoot)
    {
        var crate = shoot.Nearest<ExplosiveObject>();
        // The crate is one that the match already has, so the hero is brought to it: 4 back and 1
        // aside.
        shoot.HeroPlace = shoot.PlaceOf(crate) + new FixedVec3(1, 0, -4);
        shoot.Wait(1);
        shoot.Hit(crate, 10);
        Countdown(shoot, crate);
    }

    /// <summary>
    /// Expects an explosive that has just been set off. The first two pictures are taken during the
    /// countdown; the loss of the ExplosiveObject component marks its end, and the next four are
    /// timed from there.
    /// </summary>
    private static void Countdown(Shoot shoot, EntityHandle explosive)
    {
        shoot.Snap(0.2, 0.65);
        shoot.Until(() => shoot.Frame.HasNot<ExplosiveObject>(explosive));
        shoot.Snap(0.07, 0.22, 0.5, 1.6);
    }

    private static void Meteor(Shoot shoot)
    {
        shoot.HeroPlace += FixedVec3.Forward * 8;
        // A meteor may be falling already, at an unknown height. Waiting for none and then for one
        // catches a fresh fall from its start.
        shoot.Until(() => Show.Scenes.Find<FallingMeteorView>() is null);
        shoot.Until(() => Show.Scenes.Find<FallingMeteorView>() is not null);
        shoot.HeroPlace = shoot.PlaceOf(shoot.Nearest<InstantDamageAOE>()) + new FixedVec3(3, 0, -1);
        // The view can be there before its rocket is active, so the pictures wait for the rocket
        // too.
        shoot.Until(() => Show.Scenes.Find<FallingMeteorView>() is { Rocket.Active: true });
        shoot.Snap(0.3, 0.42, 0.52, 0.7, 0.95, 1.8);
    }

    private static void Spikes(Shoot shoot)
    {
        shoot.HeroPlace += FixedVec3.Forward * 4;
        shoot.Put("things/spikes", 0, 2);
        shoot.Put("things/spikes", 2, 2);
        shoot.Wait(1);
        shoot.Snap(0);
        // This step of 2 is as long as the distance at which the traps were put, so it leads onto
        // the first one. The later step of 2 aside takes the hero off again while the trap is
        // pictured.
        shoot.HeroPlace += FixedVec3.Forward * 2;
        shoot.Snap(0.3);
        shoot.HeroPlace -= new FixedVec3(2, 0, 0);
        shoot.Snap(0.25, 0.4, 0.55, 1.1);
    }

    private static void Lightning(Shoot shoot)
    {
        var first = shoot.Meet(NpcId.Giant, -2, 3);
        shoot.Meet(NpcId.Skeleton, 1, 5);
        shoot.Meet(NpcId.Skeleton, 4, 4);
        shoot.Meet(NpcId.Skeleton, 3, 1);
        shoot.Wait(2);
        // The attack aims at the giant alone. The electric element added to it makes the arcs, so
        // an arc's view is awaited before the first picture.
        shoot.Act(() => new Attack(shoot.Hero, 1, DamageType.Weapon).AddSingleTarget(first)
            .AddElectricElemental(shoot.Frame, 10).Perform(shoot.Frame));
        shoot.Until(() => Show.Scenes.Find<ElectricElementalArcView>() is not null);
        shoot.Snap(0.12, 0.22, 0.35, 0.5, 0.65, 0.85);
    }

    private static void Treasure(Shoot shoot)
    {
        var chest = shoot.Put("things/chest", 2, 5);
        shoot.Wait(1);
        shoot.Snap(0);
        shoot.Hit(chest, 10);
        shoot.Snap(0.15, 0.45);
        shoot.Hit(chest, 10);
        shoot.Hit(chest, 10);
        // DropItem takes the singleton by reference, so it needs a variable; a default local is
        // enough here.
        var drops = default(DropEquipmentOrbSingleton);
        shoot.Act(() => DropEquipmentOrbSystem.DropItem(shoot.Frame, chest, ref drops));
        shoot.Snap(0.3, 1.5);
        Show.Scenes.Find<EquipmentOrbCollectibleView>()!.Paint(Color.Hex(0xD8A0FF), Color.Hex(0x9A48E8));
        shoot.Snap(1);
    }

    private static void Revive(Shoot shoot)
    {
        shoot.Until(() => shoot.Frame.Count<Bot>() > 0);
        shoot.Wait(4);
        shoot.Act(() => DeathMark.UseDeathMark(shoot.Frame, shoot.Nearest<Bot>()));
        // The place is read from the RespawnComponent that appears with the companion's death. The
        // hero first stands 4 away, then moves 2.5 closer, to 1.5, and the revival counts as done
        // when no such component is left.
        shoot.HeroPlace = shoot.PlaceOf(shoot.Nearest<RespawnComponent>()) + new FixedVec3(4, 0, 0);
        shoot.Snap(1, 3);
        shoot.HeroPlace -= new FixedVec3(Fixed.Ratio(5, 2), 0, 0);
        shoot.Snap(0.5, 1.4);
        shoot.Until(() => shoot.Frame.Count<RespawnComponent>() == 0);
        shoot.Snap(0.25, 1.2);
    }

    private static void FallInLeap(Shoot shoot)
    {
        shoot.Until(() => shoot.Frame.Count<Bot>() > 0);
        shoot.Frame.Get<MovingObject>(shoot.Hero)
            .TryPerformJump(shoot.Frame, shoot.HeroPlace, shoot.HeroPlace + new FixedVec3(-4, 0, 4), 3, Fixed.Half);
        // Only one short picture is taken in the air before the hero dies, so that the fall starts
        // while the jump still lasts.
        shoot.Snap(0.15);
        shoot.Act(() => DeathMark.UseDeathMark(shoot.Frame, shoot.Hero));
        shoot.Snap(0.05, 0.12, 0.2, 0.35, 1.2);
    }

    /// <summary>The translucent shells of status effects, on an ally and on enemies.</summary>
    private static void Veils(Shoot shoot)
    {
        Show.Devices.Press(Key.Q);
        // The key stays down for a moment, so that frames pass in which the game can see it
        // pressed.
        shoot.Wait(0.1);
        Show.Devices.Release(Key.Q);
        shoot.Until(() => shoot.Frame.Count<AllyNPC>() > 0);
        shoot.Wait(2);
        var (ally, immune, frozen) = (shoot.Nearest<AllyNPC>(), shoot.Meet(NpcId.Giant, -3, 3), shoot.Meet(NpcId.Skeleton, 3, 3));
        shoot.Wait(0.2);
        shoot.Act(() =>
        {
            shoot.Frame.Get<AllModifiersComponent>(ally).ActivateModifier(shoot.Frame, ModifierType.Immune, 9);
            shoot.Frame.Get<AllModifiersComponent>(immune).ActivateModifier(shoot.Frame, ModifierType.Immune, 9);
            shoot.Frame.Get<AllModifiersComponent>(frozen).ActivateModifier(shoot.Frame, ModifierType.IceFreeze, 9);
        });
        shoot.Snap(0.3, 1.5);
    }

    /// <summary>The robot plays up to the troll. Then the hero stands on grass, behind the troll, and behind a sheltering pillar.</summary>
    private static void Troll(Shoot shoot)
    {
        // The order matters: Nearest and Get run only once the boss's view is found, so no troll
        // is looked up before that.
        shoot.Until(() => Show.Scenes.Find<TrollBossMarkerDataProvider>() is not null
            && shoot.Frame.Get<Npc>(shoot.Nearest<TrollBossNpc>()).aggroData.isAggressive);
        var troll = shoot.Nearest<TrollBossNpc>();
        // Taken once, before the first Hold: the places below are counted from this point,
        // wherever the troll has gone since.
        var (middle, view) = (shoot.PlaceOf(troll), Show.Scenes.Find<TrollBossMarkerDataProvider>()!.Object);
        // 30,000 is fifteen times the closing hit of 2,000, so that hit shows on a troll that
        // stays up.
        shoot.Frame.Get<LivingObject>(troll).Initialize(shoot.Frame, 30_000);
        shoot.Hold((shoot.Hero, middle + new FixedVec3(10, 0, 4)));
        shoot.Snap(3);
        shoot.Hold((shoot.Hero, middle + FixedVec3.Forward * 2), (troll, middle));
        shoot.Snap(1);
        shoot.Hold((shoot.Hero, middle + new FixedVec3(-7, 0, 4)), (troll, middle + new FixedVec3(-5, 0, 3)));
        // A missing marker fails the pattern, so this also waits for it to appear. The range from
        // 0.5 to 0.7 leaves room for frames that don't land on an exact value.
        shoot.Until(() => view.GetFirstBelow<ConeMarker>() is { Object.Active: true, Fill: > 0.5f and < 0.7f });
        shoot.Snap(0);
        shoot.Until(() => view.GetFirstBelow<CircleMarker>() is { Object.Active: true, Fill: > 0.5f and < 0.7f });
        shoot.Snap(0);
        shoot.Hold((shoot.Hero, middle + new FixedVec3(-14, 0, 1)), (troll, middle + new FixedVec3(-4, 0, 1)));
        shoot.Until(() => view.GetFirstBelow<NpcDirectionMarker>() is { Object.Active: true, Fill: > 0.5f and < 0.7f });
        shoot.Snap(0);
        shoot.Hit(troll, 2000);
        shoot.Snap(0.1);
    }
}
