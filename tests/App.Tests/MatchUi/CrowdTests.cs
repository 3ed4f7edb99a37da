using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// The HUDs of enemies around the local hero.
public sealed class CrowdTests : Arena
{
    [Fact]
    public void A_bar_fades_over_the_hero_and_is_culled_off_screen()
    {
        var enemy = Meet(NpcId.Skeleton, isChampion: false, away: 5);
        Until(() => HudOf(enemy) is { Enabled: true });
        var hud = HudOf(enemy)!;
        var group = hud.Object.GetFirstBelow<CanvasGroup>()!;
        var animation = KelEntityViewUpdater.ViewOf(enemy)!.Object.GetFirstBelow<NPCAnimationController>()!;
        Assert.Equal(1, group.Alpha);
        Assert.True(HudOf(Hero)!.Object.Parent!.SiblingIndex > hud.Object.Parent!.SiblingIndex);

        UntilAt(-1, () => group.Alpha < 0.5f);
        UntilAt(45, () => !hud.Enabled && !animation.Enabled);
        UntilAt(5, () => hud.Enabled && animation.Enabled && group.Alpha == 1);

        void UntilAt(int ahead, Func<bool> condition) => Until(() =>
        {
            Frame.Get<SimTransform>(enemy).Position = HeroPlace + FixedVec3.Forward * ahead;
            return condition();
        });
    }

    private static HudView? HudOf(EntityHandle entity)
        => Show.Scenes.FindAll<HudView>().FirstOrDefault(hud => hud.EntityRefProxy.ValueUnsafe == entity);
}
