/*
 * Strikes a health crate in a room until it breaks, and checks that it breaks once and leaves one
 * heart.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class BreakablesTest
{
    private static readonly string Landing = File.ReadAllText(Path.Combine(GameFolder.Path, "modules", "start-landing.map"));

    /// <summary>The fourth blow falls in the same tick as the third, on a crate that is already broken.</summary>
    [Fact]
    public void A_crate_breaks_at_the_third_blow_and_leaves_its_heart()
    {
        using var match = new RoomMatch(Landing);
        var broken = match.Hear<EventControlledDestruction>(said => $"{said.objectRef}");
        var crate = match.Do(frame => frame.Create(AssetId.Of("things/health-crate")));
        // Each blow takes 4, so 10 falls to 6 and 2, and the third blow is the one that breaks the
        // crate.
        match.Do(frame => frame.Get<DestructibleObject>(crate).health = 10);
        match.Put(crate, 0, 7);
        Strike(1);
        Strike(1);
        Assert.Empty(broken);
        // Both blows fall within one call, so the second of them meets the crate before the match
        // has moved on.
        Strike(2);
        Assert.Equal([$"{crate}"], broken);
        Assert.False(match.Frame.Exists(crate));
        var left = new List<CollectibleId>();
        foreach (var thing in match.Frame.Each<Collectible>())
            left.Add(thing.Value.collectibleId);
        // A crate that broke again at the fourth blow would leave a second orb here.
        Assert.Equal([CollectibleId.HealthOrb], left);

        void Strike(int times) => match.Do(frame =>
        {
            for (var blow = 0; blow < times; blow++)
                new Attack(match.Heroes[0], 4, DamageType.Character | DamageType.Melee).AddSingleTarget(crate).Perform(frame);
        });
    }
}
