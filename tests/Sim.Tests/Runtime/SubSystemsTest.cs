/*
 * Checks how AllSubSystems passes each entity's component to the rule that GetSystem picks for it.
 * Family knows a rule for crates only and skips the dead; Crates leaves a trace in health. The
 * test calls both update passes by hand and then reads health and the error log.
 */
namespace Cairnfall.Sim.Tests;

public class SubSystemsTest
{
    [Fact]
    public void Each_kind_has_its_rule_and_a_kind_without_one_is_named()
    {
        var family = new Family();
        using var frame = SmallMatch.Start(new RuntimeConfig(), family);
        using var log = new LogLines(LogLevel.Error);
        var members = new[] { DestructibleId.BasicCrate, DestructibleId.Pile, DestructibleId.BasicCrate }.Select(id =>
        {
            var member = frame.Create();
            frame.Set(member, new DestructibleObject { id = id });
            return member;
        }).ToArray();
        // The third member has a rule but is dead, so its health must stay 0.
        frame.Set(members[2], new DeadObject());

        family.PrePhysicsUpdate(frame);
        family.Update(frame);
        // 1 from PrePhysicsUpdate and 10 from Update: the sum shows that each pass ran exactly
        // once.
        Assert.Equal(11, frame.Get<DestructibleObject>(members[0]).health);
        Assert.Equal(0, frame.Get<DestructibleObject>(members[2]).health);
        // The pile has no rule and is reported once in each of the two passes, without stopping
        // them.
        Assert.Equal(2, log.All.Count);
        Assert.EndsWith($"[AllSubSystems] Sub system is null. EntityRef:{members[1]} Type:DestructibleObject", log.All[0].Text);
    }

    private sealed class Family : AllSubSystems<DestructibleObject>
    {
        private readonly Crates crates = new();

        protected override bool FilterOnAliveCharactersOnly => true;

        protected override ISubSystem<DestructibleObject>? GetSystem(Frame frame, EntityHandle entity, ref DestructibleObject component) =>
            component.id == DestructibleId.BasicCrate ? crates : null;
    }

    private sealed class Crates : ISubSystem<DestructibleObject>
    {
        public void OnCreated(Frame frame, EntityHandle entity, ref DestructibleObject crate) { }
        public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref DestructibleObject crate) => crate.health += 1;
        public void Update(Frame frame, EntityHandle entity, ref DestructibleObject crate) => crate.health += 10;
    }
}
