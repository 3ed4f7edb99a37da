using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Bench;
using Cairnfall.Engine;
using Cairnfall.Shelf;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// <summary>Every attack can be dodged: the flawless robot, which answers after 0.3 seconds, against each enemy and both bosses.</summary>
public sealed class RobotDuelTests
{
    private static readonly HeroId[] Heroes = [HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman];

    /// <summary>Only a sword that is in mid-swing, or a wall, makes the robot miss a dodge now and then.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton)]
    [InlineData(NpcId.SkeletonMage)]
    [InlineData(NpcId.SpearMan)]
    [InlineData(NpcId.Sniper)]
    [InlineData(NpcId.Giant)]
    [InlineData(NpcId.BallisticMan)]
    [InlineData(NpcId.Kamikaze)]
    [InlineData(NpcId.Lancer)]
    [InlineData(NpcId.Assassin)]
    [InlineData(NpcId.Shield)]
    [InlineData(NpcId.Shaman)]
    [InlineData(NpcId.Treant)]
    public void It_dodges_the_attacks_of_every_kind_and_its_champion(NpcId kind)
    {
        using var log = new LogLines(LogLevel.Error);
        var duels = (from hero in Heroes from isChampion in (bool[])[false, true] select Duel.Play(kind, isChampion, hero)).ToList();
        var (attacks, hits) = (duels.Sum(duel => duel.Attacks), duels.Sum(duel => duel.Hits));

        Assert.True(attacks >= 30 && hits <= attacks / 15, $"{hits} of {attacks} attacks hit");
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData(NpcId.TrollBoss, 0, 2)]
    [InlineData(NpcId.TrollBoss, 3, 4)]
    [InlineData(NpcId.FrogBossContainer, 0, 3)]
    [InlineData(NpcId.FrogBossContainer, 2, 3)]
    public void A_boss_at_equal_levels_takes_65_to_95_seconds_and_shows_every_attack(NpcId boss, int victories, int attacks)
    {
        using var log = new LogLines(LogLevel.Error);
        var byHero = Heroes.Select(hero =>
            Enumerable.Range(1, 2).Select(seed => BossFight.Play(boss, victories, hero, seed, isFlawless: true)).ToList()).ToList();
        var fights = byHero.SelectMany(own => own).ToList();

        Assert.All(fights, fight => Assert.True(fight.IsWon));
        Assert.InRange(fights.Average(fight => fight.Time), 65, 95);
        Assert.All(byHero, own => Assert.Equal(attacks, own.SelectMany(fight => fight.Attacks).Distinct().Count()));
        Assert.InRange(fights.Average(fight => fight.Wounds), 0, 200);
        Assert.Empty(log.Errors);
    }

    /// <summary>The hero meets one enemy that cannot die in the practice room; a kamikaze is replaced after each blast.</summary>
    private sealed class Duel(NpcId kind, bool isChampion) : MatchRules
    {
        private const int Seconds = 40;

        public static (int Attacks, int Hits) Play(NpcId kind, bool isChampion, HeroId hero)
        {
            var config = new RuntimeConfig
            {
                Seed = 7, GameStage = 1, proceduralMap = new([new(SimulationAssets.Find<MapModuleConfig>("modules/practice")!)]),
            };
            using var match = new RobotMatch(config, hero, new Duel(kind, isChampion), isFlawless: true);
            var (attacks, hits) = (0, 0);
            match.Game.Events.Subscribe<EventNpcAttackWarning>(match, warning =>
                attacks += match.Game.VerifiedFrame.Has<AllyNPC>(warning.objectRef) ? 0 : 1);
            match.Game.Events.Subscribe<EventObjectDealDamage>(match, hit =>
                hits += match.Game.VerifiedFrame.Has<Hero>(hit.objectRef) && !hit.details.damageType.IsElemental() ? 1 : 0);
            match.Play(Seconds);
            return (attacks, hits);
        }

        public override SimSystem[] CreateSystems(MatchConfig config) => [.. base.CreateSystems(config), new Referee(kind, isChampion)];
    }

    /// <summary>Moves the hero into the locked room, keeps one opponent there and removes every other enemy, also minions.</summary>
    private sealed class Referee(NpcId kind, bool isChampion) : TickSystem
    {
        private const int Start = 90, Immortal = 20_000;

        public override void Update(Frame frame)
        {
            if (frame.Number < Start)
                return;
            var middle = new FixedVec3(0, 0, 37) + frame.JexResolveList(frame.Global.DynamicMapData.modules)[0].offset;
            if (frame.Number == Start)
                Prepare(frame, middle);
            var hasOpponent = false;
            foreach (var (enemy, _) in frame.FilterAlive<Npc>().Without<AllyNPC>())
            {
                if (frame.Get<LivingObject>(enemy).MaxHealth == Immortal)
                    hasOpponent = true;
                else
                    new Attack(EntityHandle.None, Immortal, DamageType.Inevitable.NoDropOnDeath()).AddSingleTarget(enemy).Perform(frame);
            }
            if (hasOpponent)
                return;
            var side = frame.Global.heroPositionsCache[0].X < middle.X ? 6 : -6;
            var opponent = NpcFactory.CreateNpc(
                frame, kind, isChampion, middle + new FixedVec3(side, 0, 0), FixedQuat.Identity, new() { isAggressive = true }, 1);
            frame.Get<LivingObject>(opponent).Initialize(frame, Immortal);
        }

        private static void Prepare(Frame frame, FixedVec3 middle)
        {
            foreach (var gate in frame.Each<Sim.Gate>())
                gate.Value.Lock(frame);
            foreach (var hero in frame.Each<Hero>())
            {
                frame.Get<SimTransform>(hero.Entity).Position = middle;
                frame.Get<LivingObject>(hero.Entity).Initialize(frame, Immortal);
            }
        }
    }
}
