using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

/// <summary>Shows (true) or hides the progress stones, whose slot at the top of the screen other bars share.</summary>
public sealed class LevelProgressBarSignal : KelSignal<bool>;
