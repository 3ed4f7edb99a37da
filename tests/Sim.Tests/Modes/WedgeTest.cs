namespace Cairnfall.Sim.Tests.Modes;

/// <summary>A hero who is squeezed between two things.</summary>
public class WedgeTest
{
    /// <summary>The obstacle stands at (3, 7); the water begins at z = 8.</summary>
    private static readonly string Corner = RoomMatch.WithYard("""
        ##........##
        ##....#~~~##
        ##.....T~~##
        ##........##
        ##..P.P.P.##
        """);

    /// <summary>The gap between the obstacle and the shore squeezes the hero's centre into the obstacle.</summary>
    [Fact]
    public void A_dash_into_a_wedge_never_lifts_the_hero_onto_the_water()
    {
        using var match = new RoomMatch(Corner);
        var hero = match.Heroes[0];
        for (var degrees = 40; degrees <= 90; degrees += 5)
        {
            for (var offset = 0; offset < 6; offset++)
            {
                var start = match.At(1, 7) + new FixedVec3(Fixed.Ratio(offset, 8), 0, Fixed.Ratio(2, 10));
                var way = FixedQuat.FromYaw(degrees).Forward;
                match.Do(frame => frame.Get<SimTransform>(hero).Position = start);
                Assert.True(match.Do(frame => frame.Get<MovingObject>(hero).TryPerformDash(way, 5, 20)));
                match.Wait(12);
                Assert.True(match.Frame.Get<SimTransform>(hero).Position.Y < Fixed.Half, $"lifted at {degrees} degrees from {start}");
            }
        }
    }

    /// <summary>
    /// A frog's landing or the troll's charge leaves a hero deep in another body. Here the hero stands at the shut exit, or at the
    /// wall beside it, and walks.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_body_never_presses_a_hero_through_a_gate_or_a_wall(int x)
    {
        using var match = new RoomMatch(RoomMatch.SmallRoom);
        var hero = match.Heroes[0];
        match.GoIn(hero);
        var start = match.At(x, 19) - FixedVec3.Forward * (x == 0 ? Fixed.Ratio(9, 10) : Fixed.Ratio(14, 10));
        var giant = match.Do(frame => NpcFactory.CreateNpc(frame, NpcId.Giant, false, start, FixedQuat.Identity, default, 1));
        foreach (var degrees in Enumerable.Range(0, 12).Select(hour => hour * 30))
        {
            match.Do(frame => frame.Get<SimTransform>(hero).Position = start);
            for (var tick = 0; tick < 25; tick++)
            {
                // The giant keeps up, as a charging troll does.
                match.Do(frame =>
                {
                    frame.Get<SimTransform>(giant).Position = frame.Get<SimTransform>(hero).Position - FixedVec3.Forward / 5;
                    frame.Get<MovingObject>(hero).standardMovement.currentDirAfterLerp = FixedQuat.FromYaw(degrees).Forward.XZ;
                });
                var place = match.Frame.Get<SimTransform>(hero).Position;
                Assert.True(place.Z < start.Z + Fixed.Half && place.Y < Fixed.Half, $"at {place} from {start}, walking at {degrees}");
            }
        }
    }
}
