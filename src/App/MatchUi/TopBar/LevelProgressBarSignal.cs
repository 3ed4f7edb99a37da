using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// Shows (true) or hides the progress stones, whose slot at the top of the screen other bars share.
public sealed class LevelProgressBarSignal : KelSignal<bool>;
