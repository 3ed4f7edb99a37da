namespace Cairnfall.Sim.Tests.Enemies;

public class KindsTest
{
    [Theory]
    [InlineData(NpcId.Skeleton, 20, 68, 55)]
    [InlineData(NpcId.SkeletonMage, 24, 84, 50)]
    [InlineData(NpcId.Sniper, 36, 126, 110)]
    [InlineData(NpcId.Giant, 32, 110, 130)]
    [InlineData(NpcId.Assassin, 16, 82, 85)]
    [InlineData(NpcId.Shield, 24, 86, 60)]
    public void Every_kind_warns_strikes_and_rests_in_its_own_time(NpcId kind, int warning, int cycle, int damage)
    {
        using var fight = new Skirmish();
        var warnings = fight.Hear<EventNpcAttackWarning>();
        var swings = fight.Hear<EventNpcPrepareAttack>();
        var blows = fight.Hear<EventNpcPerformedAttack>();
        var ends = fight.Hear<EventNpcFinishedAttack>();
        var wounds = fight.HearWounds();
        var enemy = fight.Call(kind, 0, 10);
        for (var i = 0; i < 700 && ends.Count < 3; i++)
        {
            fight.Wait(1);
            if (i % 4 == 0) Console.WriteLine($"{fight.Frame.Number} {fight.StateOf(enemy)} {fight.Distance(enemy)}");
        }
        Console.WriteLine(string.Join(" ", warnings.Select(w => w.Tick)));
        Console.WriteLine(string.Join(" ", swings.Select(w => w.Tick)));
        Console.WriteLine(string.Join(" ", blows.Select(w => w.Tick)));
        Console.WriteLine(string.Join(" ", ends.Select(w => w.Tick)));
        Console.WriteLine(string.Join(" ", wounds));
        Assert.Fail($"x{warning}{cycle}{damage}");
    }
}
