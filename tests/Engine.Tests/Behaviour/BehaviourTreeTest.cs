namespace Cairnfall.Engine.Tests;

public class BehaviourTreeTest
{
    private readonly List<string> diary = [];
    private readonly AssetDatabase assets = new();
    private readonly BehaviourClockSystem clock = new();

    public BehaviourTreeTest()
    {
        assets.Add(new GuardTree(), "guard");
        assets.Add(new BlackboardLayout(GuardTree.Danger, GuardTree.Enemies), "memory");
    }

    [Fact]
    public void A_guard_lets_go_of_each_button_before_the_next_and_shoots_again_a_tick_later()
    {
        using var frame = Camp.Start(assets);
        var guard = Hire(frame, new Guard { seesEnemies = 1 });
        Assert.Equal("+draw", Live(frame, guard));
        Assert.Equal("-draw +shoot", Live(frame, guard));
        Assert.Equal("-shoot", Live(frame, guard));
        Assert.Equal("+draw", Live(frame, guard));
    }

    [Theory]
    [InlineData("danger", 1, true, false, "-draw ducks rests", "")]
    [InlineData("no enemies left", 0, false, false, "-draw listens rests", "")]
    [InlineData("danger and nowhere to hide: the bow is drawn again, a tick later", 2, true, false, "-draw ducks", "ducks +draw")]
    [InlineData("danger, but nobody says so", 1, true, true, "-draw +shoot", "-shoot")]
    public void A_guard_who_draws_its_bow_sees(string _, int enemies, bool danger, bool isSilent, string inThisTick, string inTheNext)
    {
        using var frame = Camp.Start(assets);
        var guard = Hire(frame, new Guard { seesEnemies = 1 });
        Live(frame, guard);
        frame.Get<Guard>(guard) = new Guard { seesEnemies = enemies, seesDanger = danger, isSilent = isSilent };
        Assert.Equal(inThisTick, Live(frame, guard));
        Assert.Equal(inTheNext, Live(frame, guard));
    }

    [Fact]
    public void An_idle_guard_listens_twice_a_second_unless_the_match_is_paused()
    {
        using var frame = Camp.Start(assets);
        var guard = Hire(frame, new Guard());
        Assert.Equal("listens rests listens listens", Live(frame, guard, ticks: 40));
        Assert.Equal("Wait", frame.Get<BehaviourTreeAgent>(guard).BranchName(frame));
        frame.DeltaTime = 0;
        Assert.Equal("", Live(frame, guard, ticks: 40));
    }

    [Fact]
    public void A_day_goes_on_the_same_in_every_copy_of_it()
    {
        using var frame = Camp.Start(assets);
        using var copy = Camp.Start(assets);
        var guard = Hire(frame, new Guard());
        for (var hour = 0; hour < 40; hour++)
        {
            frame.Get<Guard>(guard).seesEnemies = hour % 3;
            frame.Get<Guard>(guard).seesDanger = hour % 5 == 0;
            copy.CopyFrom(frame);
            Assert.Equal(Live(copy, guard, ticks: 7), Live(frame, guard, ticks: 7));
            Assert.Equal((copy.Hash(), null), (frame.Hash(), frame.FirstDifference(copy)));
        }
    }

    [Fact]
    public void A_guard_who_falls_goes_on_and_one_who_dies_leaves_nothing_behind()
    {
        using var frame = Camp.Start(assets);
        using var other = Camp.Start(assets);
        var (guard, lucky) = (Hire(frame, new Guard { seesEnemies = 1 }), Hire(other, new Guard()));
        Live(frame, guard);
        frame.Get<Guard>(guard).mishap = Mishap.Falls;
        Assert.Throws<InvalidOperationException>(() => Live(frame, guard));
        frame.Get<Guard>(guard).mishap = Mishap.None;
        Assert.Equal("-draw +shoot", Live(frame, guard));

        frame.Get<Guard>(guard).mishap = Mishap.Dies;
        Live(frame, guard);
        Live(other, lucky, ticks: 4);
        other.Destroy(lucky);
        Assert.Equal((other.Hash(), null), (frame.Hash(), frame.FirstDifference(other)));
    }

    [Fact]
    public void Two_trees_of_one_guard_know_nothing_of_each_other()
    {
        using var frame = Camp.Start(assets);
        var entity = Hire(frame, new Guard { seesEnemies = 1 });
        ref var guard = ref frame.Get<Guard>(entity);
        guard.otherTree.root = new(AssetId.Of("guard"));
        Assert.Equal("+draw", Live(frame, entity));
        diary.Clear();
        guard.otherTree.Update(frame, entity, ref guard.otherBlackboard, new Night(diary));
        // This guard's blackboard has no entries, so it reads no enemies.
        Assert.Equal(["listens", "rests"], diary);
        Assert.Equal("-draw +shoot", Live(frame, entity));
    }

    [Fact]
    public void Thinking_allocates_nothing()
    {
        assets.Add(new SentryGraph(), "sentry");
        using var frame = Camp.Start(assets);
        var guard = Hire(frame, new Guard { seesEnemies = 1 });
        frame.Set(guard, new Sentry { seesIntruder = true });
        frame.Set(guard, new StateMachineAgent { root = new(AssetId.Of("sentry")) });
        var least = long.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var tick = 0; tick < 100; tick++)
            {
                frame.Get<Guard>(guard).seesDanger = tick / 20 % 2 == 0;
                Tick(frame, guard, default);
                frame.Get<StateMachineAgent>(guard).Update(frame, guard, frame.DeltaTime, default(Night));
            }
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }

    private static EntityHandle Hire(Frame frame, Guard guard)
    {
        var entity = frame.Arrive(guard);
        frame.Set(entity, new Blackboard());
        frame.Get<Blackboard>(entity).Fill(frame, new(AssetId.Of("memory")));
        frame.Set(entity, new BehaviourTreeAgent { root = new(AssetId.Of("guard")) });
        return entity;
    }

    private string Live(Frame frame, EntityHandle guard, int ticks = 1)
    {
        diary.Clear();
        for (; ticks > 0; ticks--)
            Tick(frame, guard, new Night(diary));
        return string.Join(' ', diary);
    }

    private void Tick(Frame frame, EntityHandle guard, Night night)
    {
        frame.Advance();
        clock.Update(frame);
        frame.Get<BehaviourTreeAgent>(guard).Update(frame, guard, ref frame.Get<Blackboard>(guard), night);
    }
}
