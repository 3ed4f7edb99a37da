namespace Cairnfall.Sim.Tests.Modes;

public class DummiesTest
{
    private static readonly string Landing = File.ReadAllText(Path.Combine(GameFolder.Path, "modules", "start-landing.map"));

    [Theory]
    [InlineData(DummyObjectId.Dummy, 0)]
    [InlineData(DummyObjectId.LuxuryChest, 3)]
    public void Every_blow_counts_and_the_first_three_are_paid(DummyObjectId kind, int chestsOpened)
    {
        using var match = new RoomMatch(Landing);
        var dummy = match.Do(frame => frame.Create(AssetId.Of("things/dummy")));
        match.Do(frame => frame.Get<DummyObject>(dummy).dummyObjectId = kind);
        var paid = match.Hear<EventDummyRewardedHit>(_ => "paid");
        var numbers = match.Hear<EventObjectDealDamage>(hit => hit.damageAmount.ToString());

        for (var blow = 1; blow <= 5; blow++)
        {
            match.Do(frame => new Attack(match.Heroes[0], 10 * blow, DamageType.Character | DamageType.Inevitable)
                .AddSingleTarget(dummy).Perform(frame));
        }

        Assert.Equal(3, paid.Count);
        Assert.Equal(kind == DummyObjectId.Dummy ? ["10", "20", "30", "40", "50"] : [], numbers);
        Assert.Equal(chestsOpened, match.Frame.Global.gameplayData.chestOpened);
    }
}
