namespace Cairnfall.Sim.Tests.Enemies;

public class LivesTest
{
    [Theory]
    [InlineData(NpcId.Skeleton, "Ready", "Chase", "Threaten", "Swing", "Rest", "Stunned")]
    [InlineData(NpcId.Giant, "Swing", "Rest")]
    [InlineData(NpcId.Shield, "Chase", "Threaten", "Stunned")]
    [InlineData(NpcId.SkeletonMage, "Chase", "Swing")]
    [InlineData(NpcId.Sniper, "Aim", "Threaten", "Rest")]
    [InlineData(NpcId.Assassin, "Vanish", "Swing")]
    public void Who_falls_comes_back_like_new(NpcId kind, params string[] states)
    {
        using var fight = new Skirmish();
        var first = Live(fight, kind);
        foreach (var state in states)
        {
            var enemy = fight.Call(kind, 11, 0);
            fight.WaitUntil(() => fight.StateOf(enemy) == state || (state == "Stunned" && Stun(fight, enemy)));
            Bury(fight, enemy);
            Assert.Equal((state, first), (state, Live(fight, kind)));
        }
    }

    /// The match runs in one tick of three and is paused in the others.
    [Fact]
    public void A_fight_can_be_paused_in_every_tick()
    {
        using var fight = new Skirmish();
        var blows = new Dictionary<EntityHandle, int>();
        fight.Game.Events.Subscribe<EventNpcPerformedAttack>(
            this, blow => blows[blow.objectRef] = blows.GetValueOrDefault(blow.objectRef) + 1);
        NpcId[] kinds = [NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Sniper, NpcId.Giant, NpcId.Assassin, NpcId.Shield];
        foreach (var (place, kind) in kinds.Index())
            fight.Call(kind, 2 * place - 5, 6);
        for (var tick = 0; tick < 400; tick++)
        {
            fight.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = true });
            fight.Wait(2);
            fight.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = false });
            fight.Wait(1);
        }
        Assert.Equal(kinds.Length, blows.Count(enemy => enemy.Value >= 2));
    }

    private static bool Stun(Skirmish fight, EntityHandle enemy)
    {
        fight.Do(frame => frame.Get<AllModifiersComponent>(enemy).ActivateModifier(frame, ModifierType.Stun, 1));
        return fight.StateOf(enemy) == "Stunned";
    }

    /// The enemy's life up to its second attack: its state at each AI update, and its distance from the hero.
    private static string Live(Skirmish fight, NpcId kind)
    {
        // The AI updates every fourth tick.
        while (fight.Frame.Number % 4 != 2)
            fight.Wait(1);
        fight.Put(fight.Hero, 0, 0);
        var enemy = fight.Call(kind, 11, 0);
        var course = new List<string>();
        while (course.Count(state => state.StartsWith("Rest")) < 4)
        {
            fight.Wait(4);
            course.Add($"{fight.StateOf(enemy)} {(int)(fight.Distance(enemy) * 10)}");
        }
        Bury(fight, enemy);
        return string.Join(", ", course);
    }

    /// Kills the enemy and waits until it is available in its pool.
    private static void Bury(Skirmish fight, EntityHandle enemy)
    {
        fight.Hit(EntityHandle.None, enemy, 1_000_000);
        Assert.False(fight.Frame.Has<DangerMarker>(enemy));
        fight.WaitUntil(() => fight.Frame.Get<PoolObjectComponent>(enemy).state == PoolObjectState.Available);
    }
}
