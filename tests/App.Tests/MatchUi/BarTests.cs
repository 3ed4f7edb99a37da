/*
 * Checks the two layers of a health bar: the main slider and the transition slider, which shows a
 * change until it has run off. The constructor builds a fresh HUD for each test with 200 of 200
 * health, so the sliders' values are health divided by 200. Tests change the health, let pictures
 * pass with Frames and compare the layers.
 */
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class BarTests : IDisposable
{
    private readonly Show show = new();
    private readonly HealthBarView view;

    public BarTests()
    {
        var hud = HudTemplates.Npc.Copy(Canvas.Create("Canvas").Object);
        hud.Get<HudView>()!.Initialize(new SceneObject("Skeleton").Add<EntitySceneView>());
        view = hud.GetFirstBelow<HealthBarView>()!;
        view.SetMaxHealth(200);
        view.ChangeHealthValue(200, animate: false);
    }

    private AnimatedProgressBar Health => view.HealthBar!;

    public void Dispose() => show.Dispose();

    [Fact]
    public void What_is_lost_stays_visible_for_a_moment_and_then_runs_off()
    {
        view.ChangeHealthValue(100, animate: true);
        Assert.Equal((0.5f, 1f, true), Layers());
        Frames(0.9);
        Assert.Equal((0.5f, 0.5f, false), Layers());

        // Healing runs the other way round: the transition goes ahead to 150 / 200 = 0.75 and the
        // main slider follows.
        view.ChangeHealthValue(150, animate: true);
        Assert.Equal((0.5f, 0.75f, true), Layers());
        Frames(0.9);
        Assert.Equal((0.75f, 0.75f, false), Layers());
    }

    [Fact]
    public void Blow_upon_blow_each_is_told_to_its_end()
    {
        var told = 0;
        Health.RemoveCompleted += () => told++;
        view.ChangeHealthValue(150, animate: true);
        Frames(0.1);
        view.ChangeHealthValue(100, animate: true);
        // The second blow ends the first one's transition at once, so its completion is told and
        // the lost part now starts at 0.75 instead of 1.
        Assert.Equal(1, told);
        Assert.Equal((0.5f, 0.75f, true), Layers());
        Frames(0.9);
        Assert.Equal((2, 0.5f), (told, Health.TransitionSlider.Value));
    }

    [Fact]
    public void A_new_life_is_not_overtaken_by_what_the_last_one_still_showed()
    {
        view.ChangeHealthValue(50, animate: true);
        view.ChangeHealthValue(100, animate: true);
        // Setting without animation must also drop the running transitions, or they would pull the
        // main slider down later.
        view.ChangeHealthValue(200, animate: false);
        Frames(0.9);
        Assert.Equal(1, Health.MainSlider.Value);
    }

    [Fact]
    public void Who_has_next_to_nothing_left_still_has_a_bar_until_he_falls()
    {
        // 0.5 of 200 is 0.0025, too little to see, so the bar stops at MinValue. Only zero health
        // takes it away.
        view.ChangeHealthValue(0.5f, animate: true);
        Assert.Equal(Health.MinValue, Health.MainSlider.Value);
        Frames(0.9);
        Assert.True(Health.Object.Active);
        view.ChangeHealthValue(0, animate: true);
        Frames(0.9);
        Assert.False(Health.Object.Active);
    }

    private (float Main, float Transition, bool IsChanging) Layers()
        => (Health.MainSlider.Value, Health.TransitionSlider.Value, Health.TransitionSlider.Object.Active);

    private void Frames(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05)
            show.Frame(0.05);
    }
}
