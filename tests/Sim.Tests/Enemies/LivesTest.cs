namespace Cairnfall.Sim.Tests.Enemies;

/// Enemies are pooled, so whatever an interrupted attack leaves behind would show in the next life.
public class LivesTest
{
    /// Graph updates of one recorded life: long enough for two attacks of any kind.
    private const int Thoughts = 60;

    [Theory]
    [InlineData(NpcId.Skeleton, "Ready", "Chase", "Threaten", "Swing", "Rest")]
    [InlineData(NpcId.Giant, "Swing", "Rest")]
    [InlineData(NpcId.Shield, "Chase", "Threaten")]
    [InlineData(NpcId.SkeletonMage, "Chase", "Swing")]
    [InlineData(NpcId.Sniper, "Aim", "Threaten", "Rest")]
    [InlineData(NpcId.Assassin, "Vanish", "Swing")]
    [InlineData(NpcId.SpearMan, "Ready", "Chase", "Threaten", "Swing", "Rest", "Sidestep")]
    [InlineData(NpcId.Lancer, "Ready", "Chase", "Threaten", "Swing", "Rest", "Stunned")]
    [InlineData(NpcId.Kamikaze, "Ready", "Chase", "Threaten", "Swing", "Rest")]
    [InlineData(NpcId.BallisticMan, "Ready", "Chase", "Threaten", "Swing", "Rest")]
    [InlineData(NpcId.Treant, "Ready", "Vanish", "Threaten", "Swing", "Rest")]
    [InlineData(NpcId.Shaman, "Ready", "Chase", "Threaten", "Swing", "Rest", "Raised")]
    [InlineData(NpcId.IMP, "Stroll", "Flee")]
    [InlineData(NpcId.TrollBoss, "Wake", "Stay", "Walk", "Choose", "Approach", "Turn", "Threaten", "Swing", "Strike", "Run")]
    [InlineData(NpcId.FrogBoss, "Wake", "Sit", "Pick", "Crouch", "Fly")]
    public void An_enemy_killed_or_stunned_in_any_state_comes_back_like_new(NpcId kind, params string[] states)
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = kind is NpcId.TrollBoss or NpcId.FrogBoss ? EmptyHall() : new Skirmish();
        var first = Live(fight, kind);
        foreach (var (state, isStunned) in states.SelectMany(state => ((string, bool)[])[(state, false), (state, true)]))
        {
            var enemy = Spawn(fight, kind);
            fight.WaitUntil(() => fight.StateOf(enemy) == state, $"{state} is never reached");
            if (isStunned)
            {
                fight.Stun(enemy, 1);
                fight.Wait(8);
            }
            fight.Bury(enemy);
            Assert.Equal($"{state} {isStunned}: {first}", $"{state} {isStunned}: {Live(fight, kind)}");
        }
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData(NpcId.SpearMan)]
    [InlineData(NpcId.Lancer)]
    [InlineData(NpcId.Kamikaze)]
    [InlineData(NpcId.BallisticMan)]
    [InlineData(NpcId.Treant)]
    [InlineData(NpcId.Shaman)]
    public void A_stun_cancels_a_warning_and_the_enemy_attacks_again_later(NpcId kind)
    {
        using var fight = new Skirmish();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        var enemy = fight.Call(kind, 6, 0);
        fight.WaitUntil(() => fight.StateOf(enemy) == "Swing");
        fight.Stun(enemy, 1);
        fight.Wait(28);

        Assert.Equal((0, 0, false), (blows.Count, fight.Wounds, fight.Frame.Has<DangerMarker>(enemy)));
        fight.WaitUntil(() => fight.Wounds > 0);
    }

    /// The match runs in one tick of three and is paused in the others.
    [Fact]
    public void A_fight_can_be_paused_in_every_tick()
    {
        using var fight = new Skirmish();
        var blows = new Dictionary<EntityHandle, int>();
        fight.Game.Events.Subscribe<EventNpcPerformedAttack>(
            this, blow => blows[blow.objectRef] = blows.GetValueOrDefault(blow.objectRef) + 1);
        NpcId[] kinds =
        [
            NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Sniper, NpcId.Giant, NpcId.Assassin, NpcId.Shield, NpcId.SpearMan,
            NpcId.BallisticMan, NpcId.Treant,
        ];
        foreach (var (place, kind) in kinds.Index())
            fight.Call(kind, 2 * place - 8, 3);
        for (var tick = 0; tick < 400; tick++)
        {
            fight.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = true });
            fight.Wait(2);
            fight.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = false });
            fight.Wait(1);
        }
        Assert.Equal(kinds.Length, blows.Count(enemy => enemy.Value >= 2));
    }

    private static Skirmish EmptyHall()
    {
        var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 9);
        var sleeper = fight.All<TrollBossNpc>().Single();
        fight.Do(frame => Npc.RemoveNpcOptions(frame, sleeper));
        fight.Bury(sleeper);
        return fight;
    }

    /// Every life starts on an empty field, in the same tick of four and with the same random numbers.
    private static EntityHandle Spawn(Skirmish fight, NpcId kind)
    {
        fight.Do(frame =>
        {
            foreach (var minion in fight.All<MinionNpc>())
                new Attack(EntityHandle.None, 1_000_000, DamageType.Inevitable).AddSingleTarget(minion).Perform(frame);
            foreach (var leftover in fight.All<ProjectileComponent>().Concat(fight.All<SpellEffect>()))
                frame.Destroy(leftover);
        });
        while (fight.Frame.Number % HfsmUpdateSystem.UpdatePeriod != 2)
            fight.Wait(1);
        fight.Put(fight.Hero, 0, 0);
        var enemy = kind is NpcId.TrollBoss or NpcId.FrogBoss ? fight.Call(kind, 0, 12) : fight.Call(kind, kind == NpcId.IMP ? 6 : 11, 0);
        fight.Do(frame =>
        {
            frame.Rng = frame.Get<Npc>(enemy).npcRNG = frame.Get<AI>(enemy).aiRng = new SimRandom(3);
            if (kind == NpcId.FrogBoss)
                frame.Signals.NpcAgression(enemy);
        });
        return enemy;
    }

    /// Records one life: at each graph update the state, the distance to the hero and the damage dealt so far.
    private static string Live(Skirmish fight, NpcId kind)
    {
        var enemy = Spawn(fight, kind);
        var before = fight.Wounds;
        var course = new List<string>();
        while (course.Count < Thoughts && fight.HealthOf(enemy) > 0)
        {
            fight.Wait(HfsmUpdateSystem.UpdatePeriod);
            course.Add($"{fight.StateOf(enemy)} {(int)(fight.Distance(enemy) * 10)} {fight.Wounds - before}");
        }
        fight.Bury(enemy);
        return string.Join(", ", course);
    }
}
