namespace Cairnfall.Sim.Tests;

public class GroundRequestsTest
{
    [Theory]
    [InlineData(true, 0.5)]
    [InlineData(false, -0.17)]
    public void The_closest_enemy_comes_before_a_closer_crate(bool hasEnemy, double shareAhead)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.Add("things/crate", 0, -1);
        ground.AddStrawman(0, hasEnemy ? 3 : 9, 100);
        ground.Do(frame => frame.Set(ground.Hero, new TS_ClosestEnemyInRange(
            ground.Component<SimTransform>().Position, 6, ground.Hero, LayerUtils.GetHeroTargetsMask(frame))));
        ground.Wait(1);
        Assert.Equal(shareAhead, ground.Component<TS_ClosestEnemyInRange>().result.target.Z.Raw / 65536.0, 0.01);
    }

    /// <summary>The lawn ends 30 units from the hero.</summary>
    [Fact]
    public void Points_over_a_hole_are_left_out_and_a_request_that_nobody_reads_goes_away()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var from = ground.Component<SimTransform>().Position;
        var before = ground.Frame.HeapUse.Collections;
        ground.Do(frame =>
        {
            frame.Set(ground.Hero, new TS_CastManyOnGround());
            ground.Component<TS_CastManyOnGround>().Initialize(
                frame, [from + new FixedVec3(1, 5, 0), from + new FixedVec3(40, 0, 0), from + new FixedVec3(0, -3, 2)]);
        });
        ground.Wait(1);
        List<FixedVec3> points = [.. ground.Component<TS_CastManyOnGround>().GetResultPositionList(ground.Frame)];
        Assert.Equal([(1, 0), (0, 2)], points.Select(ground.Rounded));
        Assert.All(points, point => Assert.Equal(0, point.Y.Raw / 65536.0, 0.01));
        ground.Wait(1);
        Assert.Equal((0, before), (ground.Frame.Count<TS_CastManyOnGround>(), ground.Frame.HeapUse.Collections));
    }
}
