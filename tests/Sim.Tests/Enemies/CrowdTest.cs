namespace Cairnfall.Sim.Tests.Enemies;

public class CrowdTest
{
    [Fact]
    public void Twenty_five_enemies_reach_the_hero_and_make_no_garbage()
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = new Skirmish();
        var strikers = new HashSet<EntityHandle>();
        fight.Game.Events.Subscribe<EventNpcPerformedAttack>(this, blow => strikers.Add(blow.objectRef));
        NpcId[] kinds = [NpcId.Skeleton, NpcId.Skeleton, NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Shield];
        var crowd = new List<EntityHandle>();
        for (var i = 0; i < 25; i++)
            crowd.Add(fight.Call(kinds[i % 5], 2 * (i % 13) - 12, i < 13 ? 5 : -6));
        fight.Wait(300);
        var garbage = new List<long>();
        for (var tick = 0; tick < 1000; tick++)
        {
            fight.Wait(1);
            garbage.Add(fight.Garbage);
        }
        Assert.All(crowd, enemy => Assert.InRange(fight.Distance(enemy), 0, 8));
        Assert.Fail($"{strikers.Count} {garbage.Max()} {string.Join(" ", garbage.Index().Where(g => g.Item > 0))} {string.Join(",", crowd.Select(e => (int)(fight.Distance(e)*10)))}");
        Assert.Empty(log.Errors);
    }
}
