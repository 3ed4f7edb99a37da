namespace Cairnfall.Sim.Tests;

public class LongFightTest
{
    /// <summary>
    /// After a warm-up, allocations are counted. The hero attacks while walking to and fro, casts its spell, and now and then dashes to one
    /// side or the other. A pool may still grow when more happens in one tick than ever before.
    /// </summary>
    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    [InlineData(HeroId.Wizard)]
    [InlineData(HeroId.Shaman)]
    public void A_long_fight_makes_neither_garbage_nor_errors(HeroId hero)
    {
        using var ground = new PracticeGround(hero);
        for (var i = 0; i < 10; i++)
            ground.AddStrawman(2 * i - 10, i % 3 + 2, 1_000_000);
        var hits = ground.Hear<EventObjectDealDamage>(_ => "");
        Play(ground, 900);
        hits.Clear();
        Assert.InRange(Play(ground, 500), 0, 3);
        Assert.InRange(hits.Count, 15, 1000);

        // Strawmen have no rule, and the log says so.
        using var log = new LogLines(LogLevel.Error);
        Play(ground, 100);
        Assert.DoesNotContain(log.Errors, line => !line.Contains("Type:Npc") && !line.Contains("Missing system for npc"));
    }

    /// <summary>Returns the number of ticks in which something was allocated.</summary>
    private static int Play(PracticeGround ground, int ticks)
    {
        var wasteful = 0;
        for (var tick = 0; tick < ticks; tick++)
        {
            var dash = new InputData { skillType = SkillType.Dash, attackClicked = true, attackDragged = true, attackRange = 1 };
            ground.Play(tick % 100 == 0
                ? dash with { attackAngle = tick % 200 == 0 ? 90 : -90 }
                : tick % 100 == 50 ? PracticeGround.TapSpell
                : new InputData { attackPressed = tick % 100 > 10, movementPressed = true, movementAngle = tick / 5 % 2 * 180 });
            wasteful += ground.Garbage > 0 ? 1 : 0;
        }
        return wasteful;
    }
}
