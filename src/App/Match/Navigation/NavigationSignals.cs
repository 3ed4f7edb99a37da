using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

public enum NavigationTargetType { None = 0, Enemy = 1, Door = 2, Hero = 3 }

/// <summary>What an arrow points at. Only heroes have a HeroId.</summary>
public readonly record struct NavigationTargetData(NavigationTargetType Type, HeroId HeroId = HeroId.None);

public sealed class AddObjectToNavigationSignal : KelSignal<EntitySceneView, NavigationTargetData>;

public sealed class RemoveObjectFromNavigationSignal : KelSignal<EntityHandle>;

/// <summary>A target has come on camera (true) or left it.</summary>
public sealed class NavigationObjectVisibilityChangedSignal : KelSignal<EntityHandle, NavigationTargetType, bool>;

// The arrow of this enemy may show, or no longer.
public sealed class ActivateNavigationViewSignal : KelSignal<EntityHandle>;
public sealed class DeactivateNavigationViewSignal : KelSignal<EntityHandle>;

/// <summary>A room is cleared: the wait for the enemy arrow starts anew.</summary>
public sealed class ResetNpcNavigationSignal : KelSignal;

/// <summary>Shows a text over the entity's arrow.</summary>
public sealed class ShowNavigationTextHintSignal : KelSignal<EntityHandle, string>;
