namespace Cairnfall.App.Presentation;

/// The Shaman's effects: for a spell she slaps the ground; shards and allies have their own views.
public sealed class ShamanEffectsController : HeroEffectsController;
