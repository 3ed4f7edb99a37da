using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// <summary>Helpers for the windows that must not outlive their match.</summary>
public static class MatchWindows
{
    extension(WindowModel windowModel)
    {
        public void HidePerkWindows()
        {
            windowModel.Hide<HeroPerkRandomizerWindow>();
            windowModel.Hide<WorldPerkRandomizerWindow>();
        }

        /// <summary>Also cancels those that still wait to be shown.</summary>
        public void HideEndWindows()
        {
            windowModel.Hide<GameOverWindow>();
            windowModel.Hide<GameCompleteWindow>();
            windowModel.Hide<InfiniteGameCompleteWindow>();
            // Hiding only cancels a window that waits, and would leave it in memory.
            foreach (var window in Stage.Show.Scenes.FindAll<BaseGameEndWindow>(inactive: true))
            {
                if (!window.Object.Active)
                    window.Object.Destroy();
            }
        }
    }
}
