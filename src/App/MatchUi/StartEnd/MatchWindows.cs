using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// The windows that belong to a match and must not outlive it.
public static class MatchWindows
{
    extension(WindowModel windowModel)
    {
        /// Also those that still wait to be shown.
        public void HideEndWindows()
        {
            windowModel.Hide<GameOverWindow>();
            windowModel.Hide<GameCompleteWindow>();
            windowModel.Hide<InfiniteGameCompleteWindow>();
        }
    }
}
