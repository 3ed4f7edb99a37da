/*
 * Tests how things dropped on the ground reach the heroes, and what victory does with those still
 * lying there. Each test places its heroes in the landing module, drops things with the game's own
 * helper, and reads the outcome from events or from the heroes' health. Events count only from the
 * moment of subscription, so the tests subscribe before anything can be collected.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class CollectiblesTest
{
    private static readonly string Landing = File.ReadAllText(Path.Combine(GameFolder.Path, "modules", "start-landing.map"));

    [Fact]
    public void Coins_in_reach_fly_to_the_hero_once_they_have_fallen()
    {
        using var match = new RoomMatch(Landing);
        match.Put(match.Heroes[0], 0, 7);
        match.Follow<EventCollected>(_ => "taken");
        match.Follow<EventCoinsCollected>(said => $"{said.value} in the purse");
        // The hero stands at x = 0, so the coin at 2 is in reach and the one at 5 is not.
        Drop(match, CollectibleId.Coin, 2, 7);
        Drop(match, CollectibleId.Coin, 5, 7);
        Assert.Equal("0.7 taken, 0.8 1 in the purse", match.Listen(5));
        match.Put(match.Heroes[0], 4, 7);
        // The second coin has long since landed and is taken at once, without the time that the
        // first needed to fall. The event reports the total in the purse, hence 2.
        Assert.Equal("0.1 taken, 0.3 2 in the purse", match.Listen(5));
    }

    [Fact]
    public void A_heart_waits_until_somebody_is_hurt_and_heals_everybody()
    {
        using var match = new RoomMatch(Landing, heroes: 2);
        Drop(match, CollectibleId.HealthOrb, 0, 7);
        match.Put(match.Heroes[0], 0, 7);
        match.Wait(60);
        Assert.Equal([700, 700], Health(match));

        match.Do(frame => frame.Get<LivingObject>(match.Heroes[1]).SetCurrentHealth(frame, 500));
        match.Wait(60);
        // The first hero stands on the heart and the second is the hurt one. He gains 84, while
        // the first stays at his maximum of 700.
        Assert.Equal([700, 584], Health(match));
    }

    [Fact]
    public void A_rule_can_set_the_worth_of_the_heart_that_it_drops()
    {
        using var match = new RoomMatch(Landing);
        match.Put(match.Heroes[0], 0, 7);
        match.Do(frame =>
        {
            frame.Get<LivingObject>(match.Heroes[0]).SetCurrentHealth(frame, 100);
            // The worth is set in the same call that creates the heart, before anybody can take
            // it. The 1000 then heals from 100 only up to the maximum of 700.
            DropCollectibleHelper.CreateCollectible(frame, CollectibleId.HealthOrb, match.At(0, 7), match.At(0, 7)).value = 1000;
        });
        match.Wait(60);
        Assert.Equal([700], Health(match));
    }

    [Fact]
    public void Victory_sweeps_up_what_lies_around_and_counts_it_once()
    {
        using var match = new RoomMatch(Landing, heroes: 2);
        var purse = match.Hear<EventCoinsCollected>(said => $"{said.value}");
        for (var x = -3; x <= 3; x += 2)
            Drop(match, CollectibleId.Coin, x, 15);
        match.Do(frame => frame.Signals.GameVictory());
        // All four coins count as soon as victory is signalled, without a hero going near them.
        Assert.Equal(["1", "2", "3", "4"], purse);

        match.Wait(60);
        // Sixty ticks later the total must be unchanged, or coins were counted again on arrival.
        Assert.Equal(4, purse.Count);
        foreach (var coin in match.Frame.Each<Collectible>())
            Assert.Fail($"{coin.Entity} still lies there");
    }

    /// <summary>An orb falls and flies for longer than the rest of the match lasts.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void What_falls_with_the_last_enemy_or_after_it_belongs_to_the_reward(int ticksAfterVictory)
    {
        using var match = new RoomMatch(Landing);
        var said = match.Hear<EventEquipmentOrbCollected>(_ => "orb");
        // Both events write to one list, so the assertion also proves that the orb is counted
        // before the match is over.
        match.Game.Events.Subscribe<EventGameOver>(said, _ => said.Add("over"));
        if (ticksAfterVictory > 0)
            match.Do(frame => frame.Signals.GameVictory());
        match.Wait(ticksAfterVictory);
        match.Do(frame =>
        {
            DropCollectibleHelper.CreateCollectible(frame, CollectibleId.EquipmentOrb, match.At(0, 30), match.At(0, 30));
            // With 0 ticks the orb falls first and victory follows in the same call. With 60 the
            // orb falls into a match already won.
            if (ticksAfterVictory == 0)
                frame.Signals.GameVictory();
        });
        match.Wait(90);
        Assert.Equal(["orb", "over"], said);
    }

    private static int[] Health(RoomMatch match) =>
        [.. match.Heroes.Select(hero => (int)Fixed.Round(match.Frame.Get<LivingObject>(hero).CurrentHealth))];

    /// <summary>
    /// Start and landing place are the same, so the thing comes down where it was dropped.
    /// </summary>
    private static void Drop(RoomMatch match, CollectibleId what, Fixed x, Fixed z) =>
        match.Do(frame => DropCollectibleHelper.CreateCollectible(frame, what, match.At(x, z), match.At(x, z)));
}
