/*
 * Checks the timing, reach and aim of the ordinary enemy kinds, and that the content loader
 * refuses a faulty set of them. The fights follow a common course: an enemy chases, threatens,
 * swings, strikes and rests, and the tests hook into it by state name or by the ticks at which
 * events were heard. Many step in during the warning, when the blow is announced but has not
 * fallen, by moving the hero or putting a wall in the way. The loader test needs no fight and
 * writes a small content folder instead.
 */
namespace Cairnfall.Sim.Tests.Enemies;

public class KindsTest
{
    /// <summary>In ticks: the warning, the period between attacks, and the tolerance, since enemies think every fourth tick.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton, 20, 68, 55)]
    [InlineData(NpcId.SkeletonMage, 24, 72, 50)]
    [InlineData(NpcId.Sniper, 36, 108, 110)]
    [InlineData(NpcId.Giant, 32, 110, 130)]
    [InlineData(NpcId.Assassin, 16, 82, 85)]
    [InlineData(NpcId.Shield, 24, 86, 60)]
    public void Every_kind_warns_strikes_and_rests_in_its_own_time(NpcId kind, int warning, int cycle, int damage)
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = new Skirmish();
        var warnings = fight.HearTicks<EventNpcAttackWarning>();
        var swings = fight.HearTicks<EventNpcPrepareAttack>();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        fight.Call(kind, 11, 0);
        fight.WaitUntil(() => blows.Count == 3);
        // Zip pairs the first blow with the first warning and so on, and ignores a warning for a
        // fourth blow.
        Assert.Equal([warning, warning, warning], blows.Zip(warnings, (blow, warned) => blow - warned));
        // The swing starts 16 ticks before the blow in all these kinds; a longer warning, such as
        // the sniper's 36, just begins earlier.
        Assert.Equal([16, 16, 16], blows.Zip(swings, (blow, swing) => blow - swing));
        Assert.InRange(blows[1] - blows[0], cycle, cycle + 2);
        // The first gap may be up to two ticks longer than the table says, but the second must
        // repeat it exactly.
        Assert.Equal(blows[1] - blows[0], blows[2] - blows[1]);

        // Its last shot is still in the air.
        fight.Wait(30);
        // Every blow must have hit for full damage: the giant's three make 390.
        Assert.Equal(3 * damage, fight.Wounds);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void An_assassin_that_is_stunned_as_it_vanishes_looks_for_a_new_place_the_next_time()
    {
        using var fight = new Skirmish();
        var lands = fight.HearTicks<EventMovingObjectFinishTeleport>();
        var assassin = fight.Call(NpcId.Assassin, 6, 0);
        fight.WaitUntil(() => fight.StateOf(assassin) == "Vanish");
        // The stun breaks off the teleport after it has begun, which is when a place already
        // chosen could be left behind.
        fight.Stun(assassin, 1);
        fight.WaitUntil(() => fight.StateOf(assassin) == "Stunned");
        fight.Put(fight.Hero, -7, 0);
        fight.WaitUntil(() =>
        {
            // The condition also holds the assassin at x 6, so that it cannot walk up to the hero,
            // now at -7, before it vanishes again.
            fight.Put(assassin, 6, 0);
            return fight.StateOf(assassin) == "Vanish";
        });
        fight.WaitUntil(() => lands.Count > 0);
        // Thirteen units lay between them, so being within 3 shows that it landed by the hero's
        // new place and not by the old.
        Assert.InRange(fight.Distance(assassin), 0, 3);
    }

    /// <summary>During the warning the hero steps to a place before the enemy: tenths of a unit away, and degrees to the side.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton, 19, 0, true)]
    [InlineData(NpcId.Skeleton, 21, 0, false)]
    [InlineData(NpcId.Giant, 29, 0, true)]
    [InlineData(NpcId.Giant, 31, 0, false)]
    [InlineData(NpcId.Giant, 25, 48, true)]
    [InlineData(NpcId.Giant, 25, 52, false)]
    [InlineData(NpcId.Giant, 25, 180, false)]
    [InlineData(NpcId.Sniper, 80, 0, true)]
    [InlineData(NpcId.Sniper, 80, 10, false)]
    [InlineData(NpcId.SkeletonMage, 40, 15, false)]
    public void A_blow_lands_where_it_was_announced(NpcId kind, int tenths, int degrees, bool isHit)
    {
        using var fight = new Skirmish();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        var enemy = fight.Call(kind, 8, 0);
        fight.WaitUntil(() => fight.StateOf(enemy) == "Threaten");
        // Enemies think every fourth tick, so a full round passes before the hero steps away.
        fight.Wait(4);
        fight.Do(frame =>
        {
            var from = frame.Get<SimTransform>(enemy);
            // Measured from where the enemy faces: 25 and 48 put the hero 2.5 units away, 48
            // degrees off its line. The pairs of cases close in on the edge of the blow, between
            // 2.9 and 3.1 units and 48 and 52 degrees for the giant.
            frame.Get<SimTransform>(fight.Hero).Position =
                from.Position + FixedQuat.FromYaw(degrees) * from.Rotation.Forward * Fixed.Ratio(tenths, 10);
        });
        fight.WaitUntil(() => blows.Count == 1);
        // Shots need time to fly, so a miss is only certain some ticks after the blow.
        fight.Wait(30);
        Assert.Equal(isHit, fight.Wounds > 0);
    }

    [Fact]
    public void A_shield_bearer_is_open_only_while_he_strikes()
    {
        using var fight = new Skirmish();
        var bearer = fight.Call(NpcId.Shield, 6, 0);
        var taken = new Dictionary<string, Fixed>();
        // Strikes the bearer once each time round, which also moves the fight on, until he first
        // rests. A later hit in the same state overwrites the earlier one, so the last counts.
        while (!taken.ContainsKey("Rest"))
        {
            var before = fight.Frame.Get<LivingObject>(bearer).CurrentHealth;
            fight.Do(frame => new Attack(fight.Hero, 1, DamageType.Character).AddSingleTarget(bearer)
                .AddAttackSourcePosition(frame.Get<SimTransform>(fight.Hero).Position).Perform(frame));
            taken[fight.StateOf(bearer)] = before - fight.Frame.Get<LivingObject>(bearer).CurrentHealth;
        }
        // In the chase the shield lets a fifth through; from the warning until the rest a hit does
        // its full damage.
        Assert.Equal((Fixed.Ratio(2, 10), 1, 1, 1), (Rounded("Chase"), Rounded("Threaten"), Rounded("Swing"), Rounded("Rest")));

        // Rounds to tenths, as fixed-point products are slightly off: 0.199 becomes 1.99, then
        // 2.49, is cut to 2 and gives 0.2.
        Fixed Rounded(string state) => Fixed.Ratio((int)(taken[state] * 10 + Fixed.Half), 10);
    }

    [Fact]
    public void What_blocks_the_way_is_struck_if_it_can_break()
    {
        using var fight = new Skirmish();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        // Seventeen crates at x 4 bar the way from the enemy at x 8 to the hero.
        for (var z = -8; z <= 8; z++)
        {
            var crate = fight.Do(frame => frame.Create(AssetId.Of("things/crate")));
            fight.Put(crate, 4, z);
        }
        var enemy = fight.Call(NpcId.Skeleton, 8, 0);
        fight.WaitUntil(() => blows.Count == 1);
        // Still 4 to 6 from the hero, it must have struck at the crates and not at him.
        Assert.InRange(fight.Distance(enemy), 4, 6);
    }

    [Fact]
    public void Two_blows_may_fall_on_one_crate_at_once()
    {
        using var fight = new Skirmish();
        var crate = fight.Do(frame => frame.Create(AssetId.Of("things/crate")));
        fight.Put(crate, 4, 0);
        EntityHandle[] pair = [fight.Call(NpcId.Skeleton, 4, 1), fight.Call(NpcId.Skeleton, Fixed.Ratio(45, 10), 1)];
        fight.Do(frame =>
        {
            // Raising the signal directly makes both attack in the same tick, so the second blow
            // can meet a crate the first has already broken.
            foreach (var skeleton in pair)
                frame.Signals.NpcAttack(skeleton, ref frame.Get<Npc>(skeleton));
        });
        fight.Wait(1);
        Assert.False(fight.Frame.Exists(crate));
    }

    /// <summary>While the giant warns, a solid thing is put between the two.</summary>
    [Theory]
    [InlineData("Wall", false)]
    [InlineData("BlocksAll", false)]
    [InlineData("NotWalkable", true)]
    public void Boulders_and_shut_gates_stop_a_blow_and_fences_do_not(string layer, bool isHit)
    {
        using var fight = new Skirmish();
        var giant = fight.Call(NpcId.Giant, 8, 0);
        fight.WaitUntil(() => fight.StateOf(giant) == "Threaten");
        fight.Do(frame =>
        {
            var (wall, stand) = (frame.Create(), frame.Get<SimTransform>(giant));
            // Keeps the giant's rotation and moves 1.5 forward, so the thin box stands across the
            // blow and well within the giant's reach of about 3.
            frame.Set(wall, stand with { Position = stand.Position + stand.Rotation.Forward * Fixed.Ratio(15, 10) });
            frame.Set(wall, new SimCollider
            {
                Shape = SimShape.Box(new(3, 3, Fixed.Ratio(1, 10))), Layer = GameLayers.Table.IndexOf(layer), Enabled = true,
            });
        });
        // Rest begins once the blow is over, so an unhurt hero means that it was stopped, not that
        // it is still to come.
        fight.WaitUntil(() => fight.StateOf(giant) == "Rest");
        fight.Wait(2);
        Assert.Equal(isHit, fight.Wounds > 0);
    }

    [Theory]
    [InlineData("npcId = \"Skeleton\"", "giant and skeleton are both the Skeleton")]
    [InlineData("npcId = \"Skeleton\"", "no enemy with elements has the npcId Giant")]
    [InlineData("npcId = \"Giant\"\nisChampion = true", "no enemy with elements has the npcId Giant")]
    public void Two_records_of_one_kind_and_a_kind_without_a_record_are_refused(string giant, string reason)
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(folder.Path + "/body.toml", "type = \"EntityTemplate\"\n[SimTransform]\n[LivingObject]\n[MovingObject]\n[Npc]");
        File.WriteAllText(folder.Path + "/elements.toml", "type = \"NpcElementalConfig\"");
        File.WriteAllText(folder.Path + "/all.toml", "type = \"AllNpcsCollection\"");
        foreach (var (name, kind) in new[] { ("skeleton", "npcId = \"Skeleton\""), ("giant", giant) })
            File.WriteAllText($"{folder.Path}/{name}.toml", $"type = \"NpcConfig\"\nprototype = \"body\"\nelements = \"elements\"\n{kind}");
        Assert.Contains(reason, Assert.Throws<ContentException>(() => GameContent.Load(folder.Path)).Message);
    }

    [Fact]
    public void A_shot_at_a_leaping_hero_flies_level()
    {
        using var fight = new Skirmish();
        var shots = fight.HearTicks<EventProjectileCreated>();
        fight.Do(frame =>
        {
            var place = frame.Get<SimTransform>(fight.Hero).Position;
            // The jump starts and ends on the same spot, so the hero differs from a standing one
            // in height alone.
            frame.Get<MovingObject>(fight.Hero).TryPerformJump(frame, place, place, 3, 6);
        });
        fight.Wait(30);
        var mage = fight.Call(NpcId.SkeletonMage, 6, 0);
        fight.WaitUntil(() => shots.Count == 1);
        // Makes sure that he was still in the air when the shot was made; otherwise a level
        // direction would prove nothing.
        Assert.Equal(MovementState.Jump, fight.Frame.Get<MovingObject>(fight.Hero).movementState);
        Assert.Equal(0, fight.Frame.Get<Npc>(mage).attackingData.dirToTarget.Y);
    }
}
