using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Opens the chests of the tiers reached, and those that the last season left.</summary>
internal sealed class OpenPassChests : Chore
{
    [Inject] private readonly BattlePassModel pass = null!;
    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly TutorialConfig tutorial = null!;

    public override bool IsDue => player.Trophies >= tutorial.trophiesToUnlockMenuFeatures && pass.GetUnclaimedRewardsCount > 0;

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowBattlePassWindowButton>();
        while (IsDue)
            yield return Press<ClaimChestButtonView>(chest => chest.ChestState == ChestState.Closed);
    }
}
