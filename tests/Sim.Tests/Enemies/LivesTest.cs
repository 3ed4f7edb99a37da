namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>Enemies are pooled, so whatever an interrupted attack leaves behind would show in the next life.</summary>
public class LivesTest
{
    /// <summary>Graph updates of one recorded life: long enough for two attacks of any kind.</summary>
    private const int Thoughts = 60;

    /// <summary>The states come from the kind's graph; a row names only those that the kind never enters.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton)]
    [InlineData(NpcId.Giant)]
    [InlineData(NpcId.Shield)]
    [InlineData(NpcId.SkeletonMage)]
    [InlineData(NpcId.Sniper)]
    [InlineData(NpcId.Assassin, "Threaten")]
    [InlineData(NpcId.SpearMan)]
    [InlineData(NpcId.Lancer)]
    [InlineData(NpcId.Kamikaze)]
    [InlineData(NpcId.BallisticMan)]
    [InlineData(NpcId.Treant)]
    [InlineData(NpcId.Shaman)]
    [InlineData(NpcId.IMP)]
    [InlineData(NpcId.TrollBoss)]
    [InlineData(NpcId.FrogBoss)]
    public void An_enemy_killed_or_stunned_in_any_state_comes_back_like_new(NpcId kind, params string[] unused)
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = kind is NpcId.TrollBoss or NpcId.FrogBoss ? EmptyHall() : new Skirmish();
        var first = Live(fight, kind);
        var sample = Spawn(fight, kind);
        var states = fight.Frame.Find(fight.Frame.Get<StateMachineAgent>(sample).root)!.StateNames.Except(unused);
        fight.Bury(sample);
        foreach (var (state, isStunned) in states.SelectMany(state => ((string, bool)[])[(state, false), (state, true)]))
        {
            var enemy = Spawn(fight, kind, isAwake: state != "Sleep");
            Provoke(fight, enemy, state);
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

    /// <summary>The match runs in one tick of three and is paused in the others.</summary>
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
        for (var tick = 0; tick < 450; tick++)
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

    /// <summary>Brings about the states that an undisturbed enemy does not reach.</summary>
    private static void Provoke(Skirmish fight, EntityHandle enemy, string state)
    {
        switch (state)
        {
            case "Stunned":
                fight.Stun(enemy, 5);
                break;
            case "Chase" when fight.Frame.Has<TreantNpc>(enemy):
                fight.WaitUntil(() => fight.StateOf(enemy) == "Rest");
                fight.Put(enemy, 11, 0);
                break;
            case "Lit":
                fight.Hit(fight.Hero, enemy, 1);
                break;
            case "Retreat":
                fight.WaitUntil(() => fight.StateOf(enemy) == "Rest");
                fight.Do(frame => frame.Get<SimTransform>(fight.Hero).Position = fight.PlaceOf(enemy) - new FixedVec3(2, 0, 0));
                break;
            case "Dazed":
                fight.WaitUntil(() => fight.StateOf(enemy) == "Run");
                var offTheLane = fight.Frame.Get<SimTransform>(enemy).Rotation * new FixedVec3(1, 0, 0);
                fight.Do(frame => frame.Get<SimTransform>(enemy).Position += offTheLane);
                break;
        }
    }

    /// <summary>Every life starts on an empty field, in the same tick of four and with the same random numbers.</summary>
    private static EntityHandle Spawn(Skirmish fight, NpcId kind, bool isAwake = true)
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
        var enemy = kind is NpcId.TrollBoss or NpcId.FrogBoss
            ? fight.Call(kind, 0, 12, isAwake: isAwake)
            : fight.Call(kind, kind == NpcId.IMP ? 6 : 11, 0, isAwake: isAwake);
        fight.Do(frame =>
        {
            frame.Rng = frame.Get<Npc>(enemy).npcRNG = frame.Get<AI>(enemy).aiRng = new SimRandom(3);
            if (kind == NpcId.FrogBoss && isAwake)
                frame.Signals.NpcAgression(enemy);
        });
        return enemy;
    }

    /// <summary>Records one life: at each graph update the state, the distance to the hero and the damage dealt so far.</summary>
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
