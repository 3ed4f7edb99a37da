using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

// What happens within a match. Each ends with it; those of later features are bound by their modules.

/// The match asks what the player does in the next tick.
public sealed class PoolInputSignal : KelSignal<PollInput>;
public sealed class WorldPerkPickedSignal : KelSignal<WorldPerkId>;
public sealed class LockedAreaStartedSignal : KelSignal<EventLockedAreaStarted>;

/// Behind it the map ends.
public sealed class LastLockedAreaStartedSignal : KelSignal<EventLockedAreaStarted>;
public sealed class WaveSpawnedSignal : KelSignal<EventWaveSpawned>;
public sealed class LocalHeroKilledSignal : KelSignal;
public sealed class PausedGameSignal : KelSignal;
public sealed class UnPausedGameSignal : KelSignal;

/// What our hero may choose from.
public sealed class PerkRandomizerTriggeredSignal : KelSignal<List<HeroPerkId>>;
public sealed class PerkActivatedSignal : KelSignal<EventPerkActivated>;
public sealed class NotAllHeroesInPerkRoomSignal : KelSignal<EventNotAllHeroesInPerkRoom>;

// Both carry the orb's number in the match.
public sealed class DrawEquipmentDropSignal : KelSignal<Fixed>;
public sealed class EquipmentOrbPickedUpSignal : KelSignal<Fixed>;

/// The way to the others is lost.
public sealed class SimulationPluginDisconnectedSignal : KelSignal;

// Somebody new can be seen: he gets his bars and signs.
public sealed class HeroViewCreatedSignal : KelSignal<EntitySceneView>;
public sealed class NpcViewCreatedSignal : KelSignal<EntitySceneView>;
public sealed class AllyNpcViewCreatedSignal : KelSignal<EntitySceneView>;
