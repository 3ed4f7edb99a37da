namespace Cairnfall.Sim.Tests.Modes;

public sealed class TutorialTest : IDisposable
{
    private readonly HeadlessMatch match = new(new RuntimeConfig { Seed = 7, GameStage = 0 }, "tut-first-steps");

    public void Dispose() => match.Dispose();

    [Fact]
    public void Only_the_big_one_thinks_and_the_others_leave_a_hero_in_peace()
    {
        var hero = match.Do(RoomMatch.CreateHero);
        var (thinking, standing) = (new List<bool>(), new List<FixedVec3>());
        foreach (var (entity, npc, transform) in match.Frame.FilterAlive<Npc, SimTransform>())
        {
            if (match.Frame.Has<AI>(entity))
                thinking.Add(npc.Value.isChampion);
            else
                standing.Add(transform.Value.Position);
        }
        Assert.Equal([true], thinking);
        Assert.Equal(11, standing.Count);

        var warnings = match.Hear<EventNpcAttackWarning>(_ => "");
        Put(hero, standing[0] + FixedVec3.Forward);
        match.Wait(120);
        Assert.Empty(warnings);
    }

    [Fact]
    public void Each_line_is_reported_once_in_the_order_of_the_lessons()
    {
        var hero = match.Do(RoomMatch.CreateHero);
        var heard = match.Hear<EventHeroOverlappedTutorialTrigger>(entered => $"{(int)entered.tutorialTriggerId}");
        var lines = new List<FixedVec3>();
        foreach (var (_, _, transform) in match.Frame.Each<TutorialTrigger, SimTransform>())
            lines.Add(transform.Value.Position);
        lines = [.. lines.OrderBy(line => line.Z)];
        foreach (var line in lines.Concat(lines))
            Put(hero, line);
        Assert.Equal("103245", string.Concat(heard));
    }

    [Theory]
    [InlineData(26212, 1, 2)]
    [InlineData(26400, 0, 0)]
    public void Heroes_low_on_health_get_one_heart_every_two_seconds(int rawShare, int atOnce, int later)
    {
        EntityHandle[] heroes = [match.Do(RoomMatch.CreateHero), match.Do(RoomMatch.CreateHero)];
        var start = match.Frame.JexResolveList(match.Frame.Global.heroSpawnPoints)[0].point;
        match.Do(frame =>
        {
            foreach (var hero in heroes)
            {
                frame.Get<SimTransform>(hero).Position = start;
                frame.Remove<CollectiblePickerComponent>(hero);
                frame.Get<LivingObject>(hero).SetHealth(frame, Fixed.FromRaw(rawShare) * 700, 700);
            }
        });
        match.Wait(55);
        Assert.Equal(atOnce, Hearts().Count);
        match.Wait(15);
        Assert.Equal(later, Hearts().Count);
        Assert.All(Hearts(), heart => Assert.True(heart.Value == 1000 && FixedVec3.Distance(heart.Place, start) <= 3));
    }

    private List<(Fixed Value, FixedVec3 Place)> Hearts()
    {
        var hearts = new List<(Fixed, FixedVec3)>();
        foreach (var (_, heart, transform) in match.Frame.Each<Collectible, SimTransform>())
            hearts.Add((heart.Value.value, transform.Value.Position));
        return hearts;
    }

    private void Put(EntityHandle hero, FixedVec3 place)
    {
        match.Do(frame => frame.Get<SimTransform>(hero).Position = place);
        match.Wait(3);
    }
}
