using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.MatchUi;

/// A pop-up shows over somebody: all others over him make room.
public sealed class HeroPopUpViewShowedSignal : KelSignal<EntityHandle, HeroPopUpView>;
