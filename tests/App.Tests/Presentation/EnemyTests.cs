using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class EnemyTests : Arena
{
    [Fact]
    public void A_fallen_champion_rises_again_as_an_ordinary_skeleton()
    {
        var champion = Meet(NpcId.Skeleton, isChampion: true, away: 5);
        Until(() => KelEntityViewUpdater.ViewOf(champion) is not null);
        var view = KelEntityViewUpdater.ViewOf(champion)!;
        var (body, figure) = (view.Object.Get<CharacterHandles>()!, view.Object.GetFirstBelow<SkinnedRenderer>()!);
        Until(() => body.MainHolder!.LocalScale.Y > 1.5f);
        Frame.Get<LivingObject>(champion).SetCurrentHealth(Frame, 1);
        Until(() =>
        {
            GameplayAPI.InputModel!.SetSkillJoystickClick(SkillType.Weapon);
            return Frame.Has<DeadObject>(champion);
        });
        Until(() => figure.IsInPieces);
        Until(() => !view.Object.Active);

        // The enemy is reused between two ticks, so its view gets no event and is reset by hand.
        Assert.Equal(champion, Meet(NpcId.Skeleton, isChampion: false, away: 5));
        view.Object.Active = true;
        view.Object.Get<NPCAnimationDataProvider>()!.ResetView();
        Assert.False(figure.IsInPieces);
        Until(() => body.MainHolder!.LocalScale.Y == 1);
        Assert.Null(view.Object.Get<NPCEffectsController>()!.ChampionVFX);
    }
}
