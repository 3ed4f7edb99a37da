using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using SecondPlayer = Cairnfall.Gallery.SecondPlayer;

namespace Cairnfall.App.Tests.Match;

/// <summary>The drawn match has a partner whose turns arrive five ticks late.</summary>
public sealed class RollbackViewTests : IDisposable
{
    private const double Picture = 1 / 60.0;

    private Visit visit = null!;
    private SecondPlayer partner = null!;

    /// <summary>Runs last in every tick of both machines. What it does in predicted ticks only is a wrong prediction.</summary>
    private Action<Frame>? meddle;

    private static Frame Frame => KelSimulation.Frame!;
    private static EntityHandle Own => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Both_heroes_glide_through_a_fight_and_a_shift_of_the_world_and_the_camera_follows_the_guest()
    {
        JoinLate();
        var heroes = new[] { Own, RealPlayer.FindHero(Frame, partner.Slot) };
        var longestSteps = new float[2];
        visit.Wait(2);
        GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Dash);
        for (var afterShift = 0; afterShift < 60; afterShift += Show.Scenes.Origin == default ? 0 : 1)
        {
            Assert.False(KelSimulation.IsGameOver || KelSimulation.SimulationTime > 200);
            var before = heroes.Select(PlaceOf).ToArray();
            Show.Current.Frame(Picture);
            foreach (var (i, hero) in heroes.Index().Where(hero => KelSimulation.Game!.LastTransform(hero.Item) is not null))
                longestSteps[i] = MathF.Max(longestSteps[i], Vector3.Distance(before[i], PlaceOf(hero)));
        }

        // A dash covers a third of a unit in a picture, and half a unit with a perk for speed. Without smoothing, the first step of the
        // partner's dash would be almost two units.
        Assert.InRange(longestSteps[0], 0.1f, 0.5f);
        Assert.InRange(longestSteps[1], 0.1f, 0.8f);
        Assert.Equal(new PlayerSlot(1), Frame.Get<RealPlayer>(Own).playerRef);
        Assert.InRange(Vector3.Distance(CameraRig.Instance.Object.Position, ViewOf(Own).Position), 0, 6);
        Assert.Empty(visit.Errors);

        static Vector3 PlaceOf(EntityHandle hero) => ViewOf(hero).Position - Show.Scenes.Origin;
    }

    [Fact]
    public void What_was_only_predicted_to_die_stands_again()
    {
        JoinLate();
        var (enemy, crate) = (Last<Npc>(), Last<DestructibleObject>());
        Mispredict(frame => Hit(frame, 1_000_000, enemy, crate, Own));
        Assert.True(ViewOf(enemy).GetFirstBelow<NPCAnimationController>()!.Dead);
        Assert.Null(KelEntityViewUpdater.ViewOf(crate));

        visit.Wait(1);
        Assert.False(ViewOf(enemy).GetFirstBelow<NPCAnimationController>()!.Dead);
        Assert.True(ViewOf(crate).Get<DestructibleObjectView>()!.ObjectToDestroy.ActiveInHierarchy);
        Assert.NotEqual("Death", ViewOf(Own).GetFirstBelow<Animator>()!.Playing());
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void A_hit_that_comes_later_and_harder_than_predicted_shows_once_and_a_false_freeze_ends()
    {
        JoinLate();
        var (enemy, tick) = (Last<Npc>(), Frame.Number + 1);
        var heard = new List<string>();
        SimulationEventDispatcher.AddListener<EventObjectDealDamage>(enemy, _ => heard.Add("hit"));
        SimulationEventDispatcher.AddListener<EventModifierActivated>(enemy, modifier => heard.Add($"+{modifier.type}"));
        SimulationEventDispatcher.AddListener<EventModifierDeactivated>(enemy, modifier => heard.Add($"-{modifier.type}"));
        meddle = frame =>
        {
            if (frame.Number == (frame.IsVerified ? tick + 2 : tick))
                Hit(frame, frame.IsVerified ? 2 : 1, enemy, Own);
            if (!frame.IsVerified && frame.Number == tick)
                frame.Get<AllModifiersComponent>(enemy).ActivateModifier(frame, ModifierType.IceFreeze, 10);
        };
        // Between the two hits the hero is well again, which the bar does not show.
        var health = Show.Scenes.FindAll<HealthBarView>().Single(bar => bar.EntityRefProxy.ValueUnsafe == Own).OverallLabel!;
        var whole = int.Parse(health.Text);
        var shown = new List<int>();
        visit.Wait(() =>
        {
            shown.Add(whole - int.Parse(health.Text));
            return Frame.Number > tick + 30;
        });
        Assert.Equal([0, 1, 2], shown.Where((lost, i) => i == 0 || lost != shown[i - 1]));
        Assert.Equal(["hit", "+IceFreeze", "-IceFreeze"], heard);
    }

    /// <summary>An extra entity in every predicted tick gives all younger ones another handle in each rollback.</summary>
    [Fact]
    public void An_arrow_keeps_its_view_when_rollbacks_change_its_handle()
    {
        JoinLate();
        meddle = frame => _ = frame.IsVerified ? default : frame.Create();
        var handles = new Dictionary<EntitySceneView, HashSet<EntityHandle>>();
        visit.Wait(() =>
        {
            foreach (var (entity, _) in Frame.Each<ProjectileComponent>())
            {
                var view = KelEntityViewUpdater.ViewOf(entity)!;
                Assert.InRange(Vector3.Distance(view.Object.Position, Frame.Get<SimTransform>(entity).Position.ToStage()), 0, 3);
                handles[view] = [.. handles.GetValueOrDefault(view, []), entity];
            }
            return handles.Values.Count(own => own.Count > 2) >= 3;
        });
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void A_guest_does_not_see_the_crate_that_was_broken_before_he_came()
    {
        MapEntity broken = default;
        meddle = frame =>
        {
            if (frame.Number != 100)
                return;
            var crate = Last<DestructibleObject>(frame);
            broken = frame.Get<MapEntity>(crate);
            Hit(frame, 1_000_000, crate);
        };
        JoinLate();
        Assert.False(Show.Scenes.Find<SimulationMapData>()!.Find(broken)!.Object.ActiveInHierarchy);
        Assert.True(ViewOf(Last<DestructibleObject>()).ActiveInHierarchy);
    }

    [Fact]
    public void A_false_step_on_spikes_and_a_false_spawn_leave_no_marks()
    {
        JoinLate("cairns", seed: 3);
        WaitFor<Spikes>();
        var spikes = Last<Spikes>();
        var view = ViewOf(spikes).Get<SpikesView>()!;
        var height = view.SpikesTransform.LocalPosition.Y;
        Mispredict(frame =>
        {
            frame.Events.SpikesTriggered(spikes);
            frame.Events.PreSpawn(FixedVec3.Zero, 2, NpcId.Skeleton, false);
        });
        var ring = Assert.Single(Show.Scenes.FindAll<NPCSpawnVFX>());
        Assert.NotNull(ring.Object.GetFirstBelow<SkinnedRenderer>());

        visit.Wait(0.8);
        Assert.Equal(0, view.Mark.Mark.Fill);
        Assert.Equal(height, view.SpikesTransform.LocalPosition.Y);
        Assert.Empty(Show.Scenes.FindAll<NPCSpawnVFX>());
        Assert.Null(ring.Object.GetFirstBelow<SkinnedRenderer>());
    }

    [Fact]
    public void A_false_charge_shield_and_enemy_level_return_to_the_true_values()
    {
        JoinLate();
        var (enemy, tick) = (Last<Npc>(), Frame.Number + 10);
        meddle = frame =>
        {
            if (frame.Number == tick)
                frame.Get<HeroPerksComponent>(Own).ActivatePerk(
                    frame, HeroPerkId.StackingShield, frame.GetHeroPerkConfig(HeroPerkId.StackingShield)!.parameters);
        };
        visit.Wait(1);
        var (energies, shields) = (new List<Fixed>(), new List<Fixed>());
        SimulationEventDispatcher.AddListener<EventWeaponEnergyUpdated>(Own, energy => energies.Add(energy.currentEnergy));
        SimulationEventDispatcher.AddListener<EventUpdateStackingShield>(Own, shield => shields.Add(shield.damageReduction));
        var label = Show.Scenes.FindAll<NpcLevelLabelView>(inactive: true)
            .Single(one => one.EntityRefProxy.ValueUnsafe == enemy).TextField;
        var level = label.Text;
        Mispredict(frame =>
        {
            frame.Get<WeaponComponent>(frame.Get<Hero>(Own).weaponRef).IncrementEnergyByOneAndNotify(frame);
            frame.Events.UpdateStackingShield(Own, true, 10);
            frame.Get<Npc>(enemy).npcLevel = 77;
        });
        Assert.Equal("77", label.Text);

        visit.Wait(0.6);
        Assert.Equal([1, 0], energies);
        Assert.Equal([10, 0], shields);
        Assert.Equal(level, label.Text);
    }

    [Fact]
    public void A_warning_that_a_false_stun_has_ended_comes_back_before_the_blow()
    {
        JoinLate("first-fight", seed: 5);
        var enemy = EntityHandle.None;
        var longWarning = Fixed.Ratio(3, 4);
        SimRunner.Events.Subscribe<EventNpcAttackWarning>(this, warning => enemy = warning.time >= longWarning ? warning.objectRef : enemy);
        visit.Wait(() => enemy.IsValid);
        var heard = new List<string>();
        SimulationEventDispatcher.AddListener<EventNpcAttackInterrupted>(enemy, _ => heard.Add("ended"));
        SimulationEventDispatcher.AddListener<EventNpcAttackWarning>(enemy, _ => heard.Add("warning"));
        SimulationEventDispatcher.AddListener<EventNpcPerformedAttack>(enemy, _ => heard.Add("blow"));
        Mispredict(frame => frame.Events.NpcAttackInterrupted(enemy));
        visit.Wait(() => heard.Contains("blow"));
        Assert.Equal(["ended", "warning", "blow"], heard);
    }

    [Fact]
    public void A_cairn_that_was_only_predicted_to_be_captured_keeps_its_circle()
    {
        JoinLate("cairns", seed: 3);
        WaitFor<CapturePoint>();
        var point = Last<CapturePoint>();
        Mispredict(frame => frame.Events.Capturing(1, frame.Get<CapturePoint>(point).lockedAreaId, 1));
        visit.Wait(1);
        Assert.True(ViewOf(point).Get<CapturePointView>()!.Circle.Object.Active);
    }

    /// <summary>The drawn machine comes as the guest, when the partner has hosted for ten seconds.</summary>
    private void JoinLate(string match = "waves", int seed = 2)
    {
        visit = Visit.ThatPlays("--robot", "--match", match, "--level", "14", "--seed", $"{seed}", "--hero", "Hunter");
        partner = new SecondPlayer { Hero = HeroId.Warrior, Level = 14, HeadStart = 300 };
        var join = MatchRun.AmendSetup!;
        MatchRun.AmendSetup = setup => join(setup with { Rules = new MeddledRules(frame => meddle?.Invoke(frame)) });
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
    }

    private void WaitFor<T>() where T : unmanaged, IComponent
    {
        for (var left = 200; left > 0 && KelEntityViewUpdater.ViewOf(Last<T>()) is null; left--)
            visit.Wait(1);
        visit.Wait(0.2);
    }

    /// <summary>Acts in the next tick for as long as it is predicted, and returns when it has been drawn.</summary>
    private void Mispredict(Action<Frame> act)
    {
        var tick = Frame.Number + 1;
        meddle = frame =>
        {
            if (!frame.IsVerified && frame.Number == tick)
                act(frame);
        };
        visit.Wait(() => Frame.Number >= tick);
    }

    private static SceneObject ViewOf(EntityHandle entity) => KelEntityViewUpdater.ViewOf(entity)!.Object;

    private static EntityHandle Last<T>(Frame? frame = null) where T : unmanaged, IComponent
    {
        var last = EntityHandle.None;
        foreach (var found in (frame ?? Frame).FilterAlive<T>())
            last = found.Entity;
        return last;
    }

    private static void Hit(Frame frame, Fixed damage, params EntityHandle[] victims)
    {
        foreach (var victim in victims)
            new Attack(EntityHandle.None, damage, DamageType.Inevitable).AddSingleTarget(victim).Perform(frame);
    }

    private sealed class MeddledRules(Action<Frame> meddle) : MatchRules
    {
        public override SimSystem[] CreateSystems(MatchConfig config) => [.. base.CreateSystems(config), new Meddler(meddle)];
    }

    private sealed class Meddler(Action<Frame> meddle) : TickSystem
    {
        public override void Update(Frame frame) => meddle(frame);
    }
}
