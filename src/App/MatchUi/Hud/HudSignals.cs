using Cairnfall.Engine;

namespace Cairnfall.App;

/// A pop-up shows over somebody: all others over him make room.
public sealed class HeroPopUpViewShowedSignal : KelSignal<EntityHandle, HeroPopUpView>;
