using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using SecondPlayer = Cairnfall.Gallery.SecondPlayer;

namespace Cairnfall.App.Tests.Match;

/// The drawn match has a partner whose turns arrive five ticks late.
public sealed class RollbackViewTests : IDisposable
{
    private const double Picture = 1 / 60.0;

    private readonly Visit visit;
    private readonly SecondPlayer partner;

    /// Runs last in every tick of the drawn machine. What it does in predicted ticks only is a wrong prediction.
    private Action<Frame>? meddle;

    public RollbackViewTests()
    {
        visit = Visit.ThatPlays("--robot", "--match", "waves", "--level", "14", "--seed", "2", "--hero", "Hunter");
        partner = new SecondPlayer { Hero = HeroId.Warrior, Level = 14, HeadStart = 300 };
        var join = MatchRun.AmendSetup!;
        MatchRun.AmendSetup = setup => join(setup) with { Rules = new MeddledRules(frame => meddle?.Invoke(frame)) };
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
    }

    private static Frame Frame => KelSimulation.Frame!;
    private static EntityHandle Own => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Both_heroes_glide_through_a_fight_and_a_shift_of_the_world_and_the_camera_follows_the_guest()
    {
        var heroes = new[] { Own, RealPlayer.FindHero(Frame, partner.Slot) };
        var longestSteps = new float[2];
        visit.Wait(2);
        for (var afterShift = 0; afterShift < 60; afterShift += Show.Scenes.Origin == default ? 0 : 1)
        {
            Assert.False(KelSimulation.IsGameOver || KelSimulation.SimulationTime > 200);
            var before = heroes.Select(PlaceOf).ToArray();
            Show.Current.Frame(Picture);
            foreach (var (i, hero) in heroes.Index().Where(hero => KelSimulation.Game!.LastTransform(hero.Item) is not null))
                longestSteps[i] = MathF.Max(longestSteps[i], Vector3.Distance(before[i], PlaceOf(hero)));
        }

        // A dash covers a third of a unit in a picture. Unsmoothed, the partner's first step of one is almost two.
        Assert.InRange(longestSteps[0], 0.1f, 0.45f);
        Assert.InRange(longestSteps[1], 0.1f, 0.8f);
        Assert.Equal(new PlayerSlot(1), Frame.Get<RealPlayer>(Own).playerRef);
        Assert.InRange(Vector3.Distance(CameraRig.Instance.Object.Position, ViewOf(Own).Position), 0, 6);
        Assert.Empty(visit.Errors);

        static Vector3 PlaceOf(EntityHandle hero) => ViewOf(hero).Position - Show.Scenes.Origin;
    }

    [Fact]
    public void What_was_only_predicted_to_die_stands_again()
    {
        var (enemy, crate, tick) = (Last<Npc>(), Last<DestructibleObject>(), Frame.Number + 1);
        meddle = frame =>
        {
            if (!frame.IsVerified && frame.Number == tick)
                Hit(frame, 1_000_000, enemy, crate, Own);
        };
        visit.Wait(() => Frame.Number >= tick);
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
        var (enemy, tick) = (Last<Npc>(), Frame.Number + 1);
        var heard = new List<string>();
        SimulationEventDispatcher.AddListener<EventObjectDealDamage>(enemy, _ => heard.Add("hit"));
        SimulationEventDispatcher.AddListener<EventModifierActivated>(enemy, modifier => heard.Add($"+{modifier.type}"));
        SimulationEventDispatcher.AddListener<EventModifierDeactivated>(enemy, modifier => heard.Add($"-{modifier.type}"));
        meddle = frame =>
        {
            if (frame.Number == (frame.IsVerified ? tick + 2 : tick))
                Hit(frame, frame.IsVerified ? 2 : 1, enemy);
            if (!frame.IsVerified && frame.Number == tick)
                frame.Get<AllModifiersComponent>(enemy).ActivateModifier(frame, ModifierType.IceFreeze, 10);
        };
        visit.Wait(1);
        Assert.Equal(["hit", "+IceFreeze", "-IceFreeze"], heard);
    }

    /// An extra entity in every predicted tick gives all younger ones another handle in each rollback.
    [Fact]
    public void An_arrow_keeps_its_view_when_rollbacks_change_its_handle()
    {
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

    private static SceneObject ViewOf(EntityHandle entity) => KelEntityViewUpdater.ViewOf(entity)!.Object;

    private static EntityHandle Last<T>() where T : unmanaged, IComponent
    {
        var last = EntityHandle.None;
        foreach (var found in Frame.FilterAlive<T>())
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
