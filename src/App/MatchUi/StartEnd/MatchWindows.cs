using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// Helpers for the windows that must not outlive their match.
public static class MatchWindows
{
    extension(WindowModel windowModel)
    {
        public void HidePerkWindows()
        {
            windowModel.Hide<HeroPerkRandomizerWindow>();
            windowModel.Hide<WorldPerkRandomizerWindow>();
        }

        /// Also cancels those that still wait to be shown.
        public void HideEndWindows()
        {
            windowModel.Hide<GameOverWindow>();
            windowModel.Hide<GameCompleteWindow>();
            windowModel.Hide<InfiniteGameCompleteWindow>();
        }
    }
}
