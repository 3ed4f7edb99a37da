/*
 * Tests how a hero is offered perks, picks one and gains levels, and how protecting perks work
 * together. The first two tests use a RoomMatch and work on its HeroPerksComponent; the third
 * builds a small Fight with two perk systems, and the last runs PerkRandomizer and real hits on a
 * PracticeGround. Values makes perk parameters, AddPerks puts configs into a match's assets, and
 * Tell turns the state of the component into words to compare.
 */
using Cairnfall.Sim.Tests.Modes;
using static Cairnfall.Sim.HeroPerkId;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

public class PicksTest
{
    private static readonly string Landing = File.ReadAllText(Path.Combine(GameFolder.Path, "modules", "start-landing.map"));

    /// <summary>An altar offers more damage and more health, and more damage is blacklisted with evasion.</summary>
    [Theory]
    [InlineData(MoreDamage, "MoreDamage, banned Evasion, done")]
    [InlineData(MoreHp, "MoreHp, done")]
    [InlineData(None, "skipped, done")]
    [InlineData(Evasion, "2 offered")]
    [InlineData((HeroPerkId)999, "2 offered")]
    public void A_hero_gets_what_it_was_offered_and_can_walk_again(HeroPerkId choice, string expected)
    {
        using var match = new RoomMatch(Landing);
        var hero = match.Heroes[0];
        AddPerks(match.Frame.Match.Assets);
        var skipped = match.Hear<EventPerkActivationSkipped>(_ => "skipped");
        match.Do(frame =>
        {
            frame.Set(hero, new RealPlayer { playerRef = new PlayerSlot(0) });
            frame.Get<AllModifiersComponent>(hero).ActivateModifier(frame, ModifierType.SteeringDisabled, 0);
            ref var perks = ref frame.Get<HeroPerksComponent>(hero);
            perks.SetActivePerkRandomizer(frame, hero);
            frame.Resolve(perks.setOfPerksToChooseFrom).Add(MoreDamage);
            frame.Resolve(perks.setOfPerksToChooseFrom).Add(MoreHp);
        });
        // Evasion has a config but is not on offer, and 999 is no perk: both leave the two offers
        // open, so Tell ends without done.
        match.Do(frame => new ActivatePerkCommand { perkId = choice }.Execute(frame, 0));

        // This holds for a refused choice too: the hero can walk although the offer stays.
        Assert.False(match.Frame.Get<AllModifiersComponent>(hero).IsModifierActive(match.Frame, ModifierType.SteeringDisabled));
        Assert.Equal(expected, string.Join(", ", skipped.Concat(Tell(match.Frame, match.Frame.Get<HeroPerksComponent>(hero)))));
    }

    /// <summary>Level by level: the first two are equally strong.</summary>
    [Fact]
    public void A_perk_that_comes_again_grows_until_it_ends()
    {
        using var match = new RoomMatch(Landing);
        var parameters = Values(10, 15, 20);
        var told = match.Do(frame =>
        {
            ref var perks = ref frame.Get<HeroPerksComponent>(match.Heroes[0]);
            var values = new List<int>();
            // Each step gives or takes MoreDamage and notes its value. The minus drops it from 15
            // to 0, not back to 10, and the next plus begins at 10 again, so the 20 is never
            // reached.
            foreach (var step in "+++-+")
            {
                if (step == '+')
                    perks.ActivatePerk(frame, MoreDamage, parameters);
                else
                    perks.DeactivatePerk(frame, MoreDamage);
                values.Add((int)perks.GetPerkValue(frame, MoreDamage, ParameterType.DamagePercent));
            }
            return values;
        });
        Assert.Equal([10, 10, 15, 0, 10], told);
    }

    /// <summary>Half of a blow of 40 is split between the hero and three helpers. A dead helper and another hero's take nothing.</summary>
    [Fact]
    public void Helpers_take_their_share_of_a_blow()
    {
        using var fight = new Fight(new HeroPerksSystem(), new AllHeroPerksSystem());
        var (hero, enemy) = (fight.AddHero(100), fight.AddEnemy(100));
        EntityHandle[] helpers = [.. Enumerable.Range(0, 5).Select(_ => fight.AddEnemy(50))];
        fight.Do(frame =>
        {
            foreach (var helper in helpers)
                frame.Set(helper, new AllyNPC { owner = helper == helpers[4] ? enemy : hero, countToSpawnCap = true });
            frame.Set(hero, new HeroPerksComponent());
            frame.Get<HeroPerksComponent>(hero).ActivatePerk(frame, LivingShield, Values(50));
        });
        // The fourth helper dies before the shield is given, so this blow is not shared.
        fight.Hit(enemy, helpers[3], 50);
        fight.Give(hero, ModifierType.LivingShieldPerk);
        fight.Hit(enemy, hero, 40);
        // Half of 40 is 20, split by four: 5 each. The hero loses 20 + 5 and ends at 75, its three
        // living helpers at 45; the dead one stays at 0 and the enemy's at 50.
        Assert.Equal([75, 45, 45, 45, 0, 50], ((EntityHandle[])[hero, .. helpers]).Select(who => (int)fight.Health(who)));
        Assert.Equal(1, fight.Do(frame =>
            LivingShieldPerkSystem.GetDamageReductionFromLivingShield(frame, hero, new Attack(enemy, 0, DamageType.Character))));
    }

    /// <summary>The player takes whatever protects, as long as altars offer it, and wears the best armor there is against blows.</summary>
    [Theory]
    [InlineData(HeroId.Hunter, LessDamageAfterDash)]
    [InlineData(HeroId.Hunter, StackingShield)]
    [InlineData(HeroId.Shaman, LessDamageAfterDash)]
    [InlineData(HeroId.Shaman, StackingShield)]
    [InlineData(HeroId.Shaman, LivingShield)]
    public void No_choice_of_blessings_makes_a_hero_invulnerable(HeroId hero, HeroPerkId first)
    {
        using var ground = new PracticeGround(
            hero, equipment: [Item(ItemEffectId.MeleeResistance, 22), Item(ItemEffectId.DamageResistance, 7)]);
        ground.Do(frame =>
        {
            // With three perks in the pool, three altars are enough to take each one that is
            // offered.
            frame.RuntimeConfig.heroPerks = [new(LessDamageAfterDash, 1), new(StackingShield, 1), new(LivingShield, 1)];
            ref var perks = ref ground.Component<HeroPerksComponent>();
            for (var altar = 0; altar < 3; altar++)
            {
                PerkRandomizer.RandomizePerksForHero(frame, ground.Hero, perks);
                var offer = frame.Resolve(perks.setOfPerksToChooseFrom);
                // The wanted perk is taken whenever it is offered, otherwise the first on the
                // list; an empty offer is declined with None.
                perks.PickPerk(frame, offer.Contains(first) ? first : offer.Count > 0 ? offer[0] : None);
            }
        });
        for (var i = 0; i < 3; i++)
            ground.AddAlly();
        var enemy = ground.Target(20, 0);
        // Five hits at 6 % each bring the stacking shield, if it was taken, to its cap of 30
        // before the hit that counts.
        for (var i = 0; i < 5; i++)
            ground.Hit(enemy, ground.Hero, 10);
        // Of a hit of 100 something must get through, and something must be held off.
        Assert.InRange(ground.Dashed().Hurt(), 1, 99);
    }

    private static IEnumerable<string> Tell(Frame frame, HeroPerksComponent perks)
    {
        foreach (var perk in Enum.GetValues<HeroPerkId>().Where(perk => perks.IsPerkActive(frame, perk)))
            yield return $"{perk}";
        foreach (var perk in Enum.GetValues<HeroPerkId>().Where(perk => frame.Resolve(perks.blackList).Contains((int)perk)))
            yield return $"banned {perk}";
        if (frame.Resolve(perks.setOfPerksToChooseFrom).Count is > 0 and var offered)
            yield return $"{offered} offered";
        // Done needs both: no active randomizer and a stopped timer.
        if (!perks.activeRandomizerRef.IsValid && !perks.maxTimeToPickPerk.running)
            yield return "done";
    }

    private static void AddPerks(AssetDatabase assets)
    {
        foreach (var perk in new[] { MoreDamage, MoreHp, Evasion })
        {
            var config = new PerkConfig { parameters = Values(10) };
            assets.Add(config, $"perks/{perk}");
            assets.Find<AllHeroPerksCollection>("match/hero-perks")!.perks.Add(new() { PerkId = perk, perkConfigRef = config });
        }
        // Evasion is named first, yet the test picks MoreDamage and expects Evasion to be banned,
        // so the pair must work from its second member too.
        var banned = new BlackListConfig { heroPerksCombinations = [new() { PerksFirstType = Evasion, PerksSecondType = MoreDamage }] };
        assets.Add(banned, "perks/banned");
        assets.Find<GlobalGameConfig>("match/game")!.blackListConfig = banned;
    }

    /// <summary>
    /// Each argument becomes one entry of progressionValue, in order. The key is DamagePercent for
    /// each perk, even for MoreHp.
    /// </summary>
    private static ParametersCollection Values(params Fixed[] levels) => new()
    {
        parameters = [new LeveledParameter { key = ParameterType.DamagePercent, progressive = true, progressionValue = [.. levels] }],
    };
}
