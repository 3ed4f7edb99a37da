namespace Cairnfall.App.Presentation;

/// <summary>The Shaman's effects: for a spell she slaps the ground; shards and allies have their own views.</summary>
public sealed class ShamanEffectsController : HeroEffectsController;
