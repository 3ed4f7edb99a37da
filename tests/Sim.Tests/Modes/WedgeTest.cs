namespace Cairnfall.Sim.Tests.Modes;

/// A dash into the gap between a round obstacle and the shore squeezes the hero's centre into the obstacle.
public class WedgeTest
{
    /// The obstacle stands at (3, 7); the water begins at z = 8.
    private const string Corner = """
        Standard, meadow

        #####,,#####
        #####,,#####
        #####,,#####
        #####GG#####  out 0
        ##........##
        ##...s....##
        ##........##
        ##........##
        #####GG#####  in 0
        ##........##
        ##....#~~~##
        ##.....T~~##
        ##........##
        ##..P.P.P.##
        ############

        s  Skeleton

        room 0
        """;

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
}
