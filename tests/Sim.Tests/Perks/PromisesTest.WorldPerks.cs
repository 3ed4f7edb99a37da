/*
 * Pairs world perks with a scene and a promised result, for A_world_perk_keeps_its_promise. The
 * scene is played by a Hunter in the normal world and then in one that has the perk from the
 * start, so it only has to provoke or await the effect. Names such as Damage and Health are
 * parameters of the perk's record here, whereas in the table of item effects they are effects.
 */
using static Cairnfall.Sim.ParameterType;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

public partial class PromisesTest
{
    /// <summary>
    /// A perk without a row fails its test at the lookup. FragileLife adds up the health of the
    /// hero and of a giant, so one row covers both: at 30 health each, the promise is 60.
    /// </summary>
    private static readonly Dictionary<WorldPerkId, Promise> WorldPerks = new()
    {
        [WorldPerkId.CratesWithSkeletons] = new(
            g => Breaking(Breaking(g, "things/crate"), "things/health-crate").All<CrateNpc>().Count, _ => 1),
        [WorldPerkId.ProjectileSpeedDecrease] = new(FlightOfAnArrow, plain => plain.Less(SlowDown)),
        [WorldPerkId.CratesLikeBarrels] = new(
            g => g.HeroMaxHealth - Breaking(g, "things/crate").After(1.5).HeroHealth, _ => DamageOf("things/numbers/powder-crate")),
        [WorldPerkId.EnemiesExplodeLikeBarrels] = new(HurtBesideADyingEnemy, _ => DamageOf("things/numbers/bomb")),
        [WorldPerkId.IncreaseEnemiesSpeed] = new(RunOfASkeleton, plain => plain.More(IncreasePercent), 0.1),
        [WorldPerkId.FragileLife] = new(g => g.HeroHealth + g.Health(Call(g, NpcId.Giant)).Number(), plain => 2 * plain[Health]),
        [WorldPerkId.StrongHeart] = new(g => g.HeartHeals(), plain => plain.More(IncreasePercent)),
        [WorldPerkId.MoreLoot] = new(
            g => g.DropsOfHundred(CollectibleId.Coin), plain => (plain.Result + plain[Chance]) * (1 + plain[Count]), 0.3),
        [WorldPerkId.Meteor] = new(HurtUnderTheFirstMeteor, plain => plain[Damage]),
        [WorldPerkId.ImpNpcSpawning] = new(g => g.After(130).All<ImpNpc>().Count, _ => 1),
        [WorldPerkId.HeroLink] = new(LostBetweenTwoHeroes, plain => plain[Damage] * 5 / plain[DamageInterval], 0.15),
        [WorldPerkId.TimedGameplay] = new(SecondsUntilDefeat, plain => plain[Delay] + plain[Time]),
    };

    /// <summary>
    /// Takes the values of level 1, as Plain's indexer does.
    /// </summary>
    private static double DamageOf(string mechanic) =>
        GameFolder.Assets.Find<EnviroMechanicConfig>(mechanic)!.parameters.At(1)[Damage].Number();

    private static PracticeGround Breaking(PracticeGround ground, string template)
    {
        var crate = ground.Add(template, 0, 2);
        // The blow falls at once and no time passes afterwards, so a scene about the explosion has
        // to add After itself.
        return ground.Then(frame => new Attack(ground.Hero, 100, Blow).AddSingleTarget(crate).Perform(frame));
    }

    /// <summary>
    /// The enemy starts 14 units ahead, turned towards the hero and already aggressive, so it comes
    /// running down the Z axis.
    /// </summary>
    private static EntityHandle Call(PracticeGround ground, NpcId kind) => ground.Do(frame => NpcFactory.CreateNpc(
        frame, kind, false, ground.Component<SimTransform>().Position + new FixedVec3(0, 0, 14), FixedQuat.FromYaw(180),
        new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1));

    private static double FlightOfAnArrow(PracticeGround ground)
    {
        // After 0.1 seconds the arrow is in the air. It must still fly 0.2 seconds later, so the
        // scene sets up no target.
        var arrow = ground.Attack(seconds: 0.1).All<ProjectileComponent>()[0];
        var before = ground.Frame.Get<SimTransform>(arrow).Position;
        return FixedVec3.Distance(before, ground.After(0.2).Frame.Get<SimTransform>(arrow).Position).Number();
    }

    private static double RunOfASkeleton(PracticeGround ground)
    {
        var skeleton = Call(ground, NpcId.Skeleton);
        // The first second lets the skeleton get going. Its Z shrinks on the way to the hero,
        // hence before minus after.
        var before = ground.After(1).PlaceOf(skeleton).Z;
        return before - ground.After(2).PlaceOf(skeleton).Z;
    }

    private static double HurtBesideADyingEnemy(PracticeGround ground)
    {
        var enemy = ground.Target(0, 2);
        return ground.HurtWithin(1.5, frame => DeathMark.UseDeathMark(frame, enemy));
    }

    private static double HurtUnderTheFirstMeteor(PracticeGround ground)
    {
        // Without the perk this gives up after 20 seconds, the loop below finds nothing and the
        // result is 0.
        ground.SecondsWhile(() => ground.All<InstantDamageAOE>().Count == 0);
        return ground.HurtWithin(2, frame =>
        {
            // Puts the hero under the meteor, because it may land some units away from him.
            foreach (var meteor in ground.All<InstantDamageAOE>())
                ground.Component<SimTransform>().Position = frame.Get<SimTransform>(meteor).Position;
        });
    }

    private static double LostBetweenTwoHeroes(PracticeGround ground)
    {
        // Stands halfway between the heroes at 0 and 6, only 0.3 beside the line that joins them.
        var target = ground.Target(Fixed.Ratio(3, 10), 3);
        ground.AddHero(0, 6);
        return ground.After(5).Lost(target);
    }

    /// <summary>A match without a time limit is given up after ten minutes.</summary>
    private static double SecondsUntilDefeat(PracticeGround ground)
    {
        // Moves the clock by whole seconds, since playing ten minutes would take 18,000 ticks.
        while (!ground.Frame.Global.finishGameData.finishGameInitialized && ground.Frame.Global.simulationTime < 600)
            ground.Then(frame => frame.Global.simulationTime += 1);
        // An end by victory would also stop the loop, but is not the promised defeat.
        Assert.False(ground.Frame.Global.finishGameData.isWin);
        return ground.Frame.Global.simulationTime.Number();
    }
}
