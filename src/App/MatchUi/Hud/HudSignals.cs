using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.MatchUi;

/// <summary>A pop-up was shown over the entity; its other pop-ups hide.</summary>
public sealed class HeroPopUpViewShowedSignal : KelSignal<EntityHandle, HeroPopUpView>;
