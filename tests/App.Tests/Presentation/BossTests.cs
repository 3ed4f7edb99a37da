using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class BossTests : Arena
{
    private static BossHealthBarView Bar => Show.Scenes.Find<BossHealthBarView>()!;

    [Fact]
    public void The_troll_sleeps_without_a_bar_wakes_with_a_full_one_and_sleeps_on_after_his_fall()
    {
        var troll = Meet(NpcId.TrollBoss, isChampion: false, away: 8, isAwake: false);
        Until(() => BodyOf(troll)?.Playing() == "Asleep");
        Assert.False(Bar.Frame.Active);

        Wake(troll);
        Until(() => BodyOf(troll)!.Playing() == "WakeUp");
        Assert.True(Bar.NameLabel.Object.ActiveInHierarchy);
        Assert.Equal(("Old Mossjaw", Bar.HealthBar.MaxValue), (Bar.NameLabel.Text, Bar.HealthBar.CurrentValue));
        Until(() => Bar.Frame.LocalScale == Vector3.One);
        Assert.True(Bar.Portrait.Rect.ScreenArea.Overlap(Bar.HealthBar.Object.Get<Rect>()!.ScreenArea).IsEmpty);

        Kill(troll);
        Until(() => !Bar.Frame.Active);
        Until(() => !KelEntityViewUpdater.ViewOf(troll)!.Object.Active);
        Until(() => Show.Scenes.Active.Roots
            .Any(root => root.Name == Troll.Figure.Name && root.Get<Animator>()!.Playing() == "Rest"));
    }

    [Fact]
    public void A_frog_family_shares_one_bar_and_one_skin_and_only_the_mother_wears_the_crown()
    {
        Frame.RuntimeConfig.bossUnfoldDatas = [new(NpcId.FrogBossContainer, 1)];
        var family = Meet(NpcId.FrogBossContainer, isChampion: false, away: 8, isAwake: false);
        var mother = Frame.Get<FrogBossNpcContainer>(family).bossRef;
        Wake(family);
        Until(() => Bar.Frame.Active && Skins().Any());
        Assert.Equal("Lava Mother Croak", Bar.NameLabel.Text);
        Assert.Equal([(Frog.Queen(FrogSkin.Lava).Model, 1)], Skins());

        Kill(mother);
        Until(() => Skins().Count() == 2);
        Assert.All(Skins(), frog => Assert.Equal((Frog.Child(FrogSkin.Lava).Model, 0.7f), (frog.Model, MathF.Round(frog.Size, 2))));
        Assert.Equal(MathF.Ceiling(Frame.Get<LivingObject>(family).CurrentHealth.ToStage()), float.Parse(Bar.OverallLabel.Text));

        // The grandchildren come out of the pool, one of them in the mother's body.
        Until(() => !KelEntityViewUpdater.ViewOf(mother)!.Object.Active);
        Kill(Frogs()[0]);
        Until(() => Skins().Count() == 3);
        Assert.Contains(mother, Frogs());
        Assert.Equal([0.5f, 0.5f, 0.7f], Skins().Select(frog => MathF.Round(frog.Size, 2)).Order());
        Assert.All(Skins(), frog => Assert.Equal(Frog.Child(FrogSkin.Lava).Model, frog.Model));
    }

    private static Animator? BodyOf(EntityHandle boss) => KelEntityViewUpdater.ViewOf(boss)?.Object.GetFirstBelow<Animator>();

    private static List<EntityHandle> Frogs()
    {
        var frogs = new List<EntityHandle>();
        foreach (var frog in Frame.FilterAlive<FrogBossNpc>())
            frogs.Add(frog.Entity);
        return frogs;
    }

    /// <summary>The model and the size of each living frog that can be seen.</summary>
    private static IEnumerable<(Model Model, float Size)> Skins() => Frogs().Select(KelEntityViewUpdater.ViewOf)
        .Select(view => (view, mesh: view?.Object.GetFirstBelow<SkinnedRenderer>()))
        .Where(frog => frog.mesh is { Enabled: true, Object.ActiveInHierarchy: true })
        .Select(frog => (frog.mesh!.Model, frog.view!.Object.LocalScale.X));
}
