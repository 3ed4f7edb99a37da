using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>A hero's view in a running match.</summary>
public sealed class FightTests : IDisposable
{
    private readonly Visit visit = Visit.ThatPlays("--match", "practice", "--hero", "hunter");

    public FightTests() => visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null && HeroView is not null);

    private static Frame Frame => KelSimulation.Frame!;
    private static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;
    private static EntitySceneView? HeroView => KelEntityViewUpdater.ViewOf(Hero);

    public void Dispose() => visit.Dispose();

    [Fact]
    public void An_arrow_flies_from_the_bow_and_a_number_rises_where_it_hits()
    {
        var victim = StandSomebody(4);
        GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Weapon);
        visit.Wait(() => Show.Scenes.Find<UniversalProjectileView>() is not null);
        Assert.Equal("Cast", HeroView!.Object.GetFirstBelow<Animator>()!.Playing(2));
        visit.Wait(() => Show.Scenes.Find<HitpointsView>() is not null);
        var lost = Frame.Get<LivingObject>(victim).MaxHealth - Frame.Get<LivingObject>(victim).CurrentHealth;
        Assert.Equal($"{lost}", Show.Scenes.Find<TextInWorld>()!.Text.TrimEnd('!'));
        visit.Wait(1.2);
        Assert.Null(Show.Scenes.Find<HitpointsView>());
        Assert.Null(Show.Scenes.Find<UniversalProjectileView>());
    }

    [Fact]
    public void Who_is_shot_anew_begins_anew_once()
    {
        GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Weapon);
        visit.Wait(() => Frame.Count<ProjectileComponent>() > 0);
        var (ball, shot) = (new Ball(), EntityHandle.None);
        foreach (var arrow in Frame.Each<ProjectileComponent>())
            shot = arrow.Entity;
        new EntityLook("ball", root => root.Add(ball)).Stand().EntityRef = shot;
        visit.Wait(0.1);
        Assert.Equal(0, ball.Resets);
        Frame.Get<ProjectileComponent>(shot).invoker = shot;
        visit.Wait(0.1);
        Assert.Equal(1, ball.Resets);
    }

    /// <summary>The match itself allocates a little for the player's input.</summary>
    [Fact]
    public void Running_costs_no_memory()
    {
        GameplayAPI.InputModel!.SetMovementInput(true, new(0, 1));
        visit.Wait(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        visit.Wait(2);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 40, 0, 1000);
    }

    private static EntityHandle StandSomebody(Fixed ahead)
    {
        var victim = Frame.Create(AssetId.Of("things/dummy"));
        var hero = Frame.Get<SimTransform>(Hero);
        Frame.Get<SimTransform>(victim).Position = hero.Position + hero.Rotation.Forward * ahead;
        Frame.Set(victim, new LivingObject { owner = victim });
        Frame.Get<LivingObject>(victim).Initialize(Frame, 500);
        return victim;
    }

    private sealed class Ball : ProjectileView<UniversalProjectile>
    {
        public int Resets { get; private set; }

        protected override void Initialize(UniversalProjectile component) { }
        protected override void ResetProjectile(UniversalProjectile projectile) => Resets++;
    }
}
