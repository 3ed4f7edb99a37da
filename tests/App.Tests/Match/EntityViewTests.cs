using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Match;

/// <summary>The events that an entity's view receives, and when the view is destroyed.</summary>
public sealed class EntityViewTests : IDisposable
{
    private readonly Visit visit = Visit.ThatPlays("--match", "practice");
    private readonly List<string> story = [];

    public EntityViewTests() => visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);

    public void Dispose() => visit.Dispose();

    private static Frame Frame => KelSimulation.Frame!;
    private static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;

    [Fact]
    public void Entities_get_a_view_and_lose_it()
    {
        var crate = Frame.Create(AssetId.Of("things/crate"));
        Frame.Get<SimTransform>(crate).Position = new FixedVec3(4, 0, 2);
        visit.Wait(0.1);
        var view = Show.Scenes.Find<KelEntityViewUpdater>()!.ActiveViews[crate];
        Assert.Equal(new(4, 0, 2), view.Object.Position);
        Frame.Destroy(crate);
        visit.Wait(0.1);
        Assert.True(view.IsDestroyed);
    }

    [Fact]
    public void An_arrow_is_seen_until_its_last_effect_is_over()
    {
        var view = new EntityLook("arrow", root => root.Add(new Diary(story))) { ViewDestructionDelay = 0.5f }.Stand();
        GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Weapon);
        visit.Wait(() => Frame.Count<ProjectileComponent>() > 0);
        Assert.Empty(story);
        foreach (var arrow in Frame.Each<ProjectileComponent>())
            view.EntityRef = arrow.Entity;
        visit.Wait(0.1);
        Assert.Equal(["ready"], story);

        visit.Wait(() => !Frame.Exists(view.EntityRef));
        view.TellEntityDestroyed();
        visit.Wait(0.3);
        Assert.False(view.IsDestroyed);
        visit.Wait(0.4);
        Assert.True(view.IsDestroyed);
        Assert.Equal(["ready", "last effect", "goodbye", "gone"], story);
    }

    [Fact]
    public void Events_reach_only_those_who_listen_to_the_entity()
    {
        SimulationEventDispatcher.AddListener<EventEmojiSelected>(Frame.Create(), _ => story.Add("somebody else"));
        SimulationEventDispatcher.AddListener<EventEmojiSelected>(Hero, First);
        SimulationEventDispatcher.AddListener<EventEmojiSelected>(Hero, Second);
        Smile();
        SimulationEventDispatcher.RemoveListener<EventEmojiSelected>(Hero, First);
        Smile();
        SimulationEventDispatcher.RemoveListener<EventEmojiSelected>(Hero, Second);
        Smile();
        Assert.Equal(["first", "second", "second"], story);

        void First(EventEmojiSelected smile) => story.Add("first");
        void Second(EventEmojiSelected smile) => story.Add("second");

        void Smile()
        {
            KelSimulation.SendCommand(new ShowEmojiCommand());
            visit.Wait(0.1);
        }
    }

    [Fact]
    public void An_enemy_can_show_events_that_no_rule_raises_yet()
    {
        var view = EntityLooks.Find(AssetId.Of("enemies/giant"))!.Stand();
        var effects = view.Object.GetFirstBelow<NPCEffectsController>()!;
        effects.Object.Add(new NpcReactionView());
        effects.Object.Add(new EnemyExplodedView<Npc>());
        view.EntityRef = Hero;
        visit.Wait(0.1);
        effects.AttackWarning(10);
        var warning = view.Object.GetFirstBelow<AttackWarningVFX>()!;
        Assert.True(warning.Object.Active);
        SimulationEventDispatcher.Tell(new EventStagger { objectRef = Hero });
        Assert.False(warning.Object.Active);

        var before = view.Object.GetBelow<VFX>().Count();
        SimulationEventDispatcher.Tell(new EventEnemyExploded { objectRef = Hero });
        Assert.Equal(before + 1, view.Object.GetBelow<VFX>().Count());
    }

    private sealed class Diary(List<string> story) : SimulationView<ProjectileComponent>
    {
        protected override void Initialize(ProjectileComponent arrow) => story.Add("ready");
        protected override void SubscribeSimulationListeners() { }
        protected override void UnsubscribeSimulationListeners() => story.Add("goodbye");
        protected override void HandleControlledDestruction() => story.Add("last effect");

        protected override void OnViewDestroy()
        {
            story.Add("gone");
            base.OnViewDestroy();
        }
    }
}
