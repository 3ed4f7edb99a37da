/*
 * Hands a hero over to bot control and counts how often it is hurt, once by a charging troll and
 * once by vents of fire. Each test repeats the scene with other seeds or start times, adds up the
 * bad outcomes and bounds the sum, since a single run may go either way. The bounds leave room for
 * bad luck, so a change in the bots' behaviour shows as a shift in the counts.
 */
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>Luck decides whether a bot dodges, so these tests count over many attacks.</summary>
public class BotDodgesTest
{
    /// <summary>Four vents lie on the straight way from the bot to the player.</summary>
    private static readonly string Vents = RoomMatch.WithYard("""
        ##........##
        ##........##
        ##........##
        ##~..FF..~##
        ##~..FF..~##
        ##........##
        ##........##
        ##..P.P.P.##
        """, "fire  step 0.5");

    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    public void A_bot_steps_out_of_most_of_the_trolls_charges(HeroId hero)
    {
        var (charges, hits) = (0, 0);
        // Six seeds with six charges each make 36 charges, of which 9 may hit.
        for (var seed = 1; seed <= 6; seed++)
        {
            using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 0, seed, hero);
            var troll = fight.All<TrollBossNpc>().Single();
            // The troll has to outlast all six charges while the bot fights back.
            fight.Do(frame => frame.Get<LivingObject>(troll).Initialize(frame, 1_000_000));
            fight.Do(frame => BotFactory.TrySetHeroOverBotControl(frame, fight.Hero));
            fight.Wake(troll);
            for (var i = 0; i < 6; i++, charges++)
            {
                fight.WaitUntil(() => fight.StateOf(troll) == "Run");
                // Read only once the charge has begun, so that wounds from earlier attacks do not
                // count. Several wounds in one charge still make one hit.
                var wounds = fight.Wounds;
                fight.WaitUntil(() => fight.StateOf(troll) != "Run");
                hits += fight.Wounds > wounds ? 1 : 0;
            }
        }
        // A bot that knows nothing of the charge is hit by nearly half of them.
        Assert.InRange(hits, 0, charges / 4);
    }

    [Fact]
    public void A_bot_gets_past_vents_and_seldom_burns()
    {
        var (burnt, slowest) = (0, 0);
        // Twelve runs, each starting 15 ticks later than the one before, so that the bot meets the
        // vents at different moments of their cycle.
        for (var delay = 0; delay < 180; delay += 15)
        {
            using var match = new RoomMatch(Vents, heroes: 2);
            var bot = match.Heroes[1];
            // Immunity left over from the start would hide the burns.
            match.Do(frame => frame.Get<AllModifiersComponent>(bot).DeactivateModifierManually(frame, ModifierType.Immune));
            match.Put(match.Heroes[0], 0, 17);
            match.Put(bot, 0, 4);
            match.Wait(delay);
            match.Do(frame => BotFactory.TrySetHeroOverBotControl(frame, bot));
            var (ticks, burns) = (0, false);
            // The walk ends once the bot has passed row 14. The cap of 600 ticks stops a stuck
            // bot's run and lies well above the 270 allowed below, so such a run fails the test.
            for (; ticks < 600 && match.Frame.Get<SimTransform>(bot).Position.Z < match.At(0, 14).Z; ticks++)
            {
                match.Wait(1);
                // A burn can end before the walk does, so it is looked for after each tick and
                // remembered.
                burns |= match.Frame.Get<AllModifiersComponent>(bot).IsModifierActive(match.Frame, ModifierType.FireElemental);
            }
            burnt += burns ? 1 : 0;
            slowest = Math.Max(slowest, ticks);
        }
        Assert.InRange(burnt, 0, 1);
        Assert.InRange(slowest, 1, 9 * 30);
    }
}
