namespace Cairnfall.Sim.Tests;

/// <summary>A hero wants to leap 6 units ahead. The way is examined for 8.</summary>
public class SafePlaceTest
{
    [Theory]
    [InlineData("", 0, 6)]
    [InlineData("Wall", 3, 6)]
    [InlineData("Wall", 6, 5)]
    [InlineData("BlocksAll", 3, 2)]
    public void Where_a_leap_comes_down(string obstacle, int distance, double landing)
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        if (obstacle != "")
        {
            var crate = ground.Add("things/crate", 0, distance);
            ground.Do(frame =>
            {
                frame.Get<SimCollider>(crate).Layer = GameLayers.Table.IndexOf(obstacle);
                frame.Get<SimCollider>(crate).Shape = SimShape.Box(new(1, 1, 1));
            });
        }
        var from = ground.Component<SimTransform>().Position;
        ground.Do(frame => frame.Set(ground.Hero, new TS_SafePositionValidation(
            frame, from, from + new FixedVec3(0, 0, 6), 8, 1, LayerUtils.GetNotTeleportableMask(frame))));
        ground.Wait(2);
        var place = ground.Component<TS_SafePositionValidation>().ResultPosition!.Value;
        Assert.Equal(landing, (place - from).Z.Raw / 65536.0, 0.05);
        Assert.Equal(0, place.Y.Raw / 65536.0, 0.05);
    }

    [Fact]
    public void Many_places_are_looked_at_together()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        ground.Add("things/crate", 2, 0);
        var from = ground.Component<SimTransform>().Position;
        ground.Do(frame =>
        {
            frame.Set(ground.Hero, new TS_SafePositionValidationLite());
            frame.Get<TS_SafePositionValidationLite>(ground.Hero).Initialize(
                frame, [from + new FixedVec3(0, 0, 2), from + new FixedVec3(2, 0, 0)], 1, LayerUtils.GetNotTeleportableMask(frame));
        });
        ground.Wait(1);
        var places = ground.Component<TS_SafePositionValidationLite>().GetResultPositionList(ground.Frame);
        Assert.Equal((2, true, false), (places.Count, (bool)places[0].isAvailable, (bool)places[1].isAvailable));
        var before = ground.Frame.HeapUse.Collections;
        ground.Do(frame => frame.Remove<TS_SafePositionValidationLite>(ground.Hero));
        Assert.Equal(before - 3, ground.Frame.HeapUse.Collections);
    }
}
