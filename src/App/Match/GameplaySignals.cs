using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

// Signals within a match. They end with its context; features bind their own in their modules.

/// <summary>The simulation polls the player's input for the next tick.</summary>
public sealed class PoolInputSignal : KelSignal<PollInput>;
public sealed class WorldPerkPickedSignal : KelSignal<WorldPerkId>;
public sealed class LockedAreaStartedSignal : KelSignal<EventLockedAreaStarted>;

/// <summary>The fight in the map's last locked area has started.</summary>
public sealed class LastLockedAreaStartedSignal : KelSignal<EventLockedAreaStarted>;
public sealed class WaveSpawnedSignal : KelSignal<EventWaveSpawned>;
public sealed class LocalHeroKilledSignal : KelSignal;
public sealed class PausedGameSignal : KelSignal;
public sealed class UnPausedGameSignal : KelSignal;

/// <summary>The player gives up the running match for the menu. It is paid before ExitGameSignal ends it.</summary>
public sealed class MatchGivenUpSignal : KelSignal;

/// <summary>Carries the perks that the local hero may choose from.</summary>
public sealed class PerkRandomizerTriggeredSignal : KelSignal<List<HeroPerkId>>;
public sealed class PerkActivatedSignal : KelSignal<EventPerkActivated>;
public sealed class NotAllHeroesInPerkRoomSignal : KelSignal<EventNotAllHeroesInPerkRoom>;

// Both carry the orb's id.
public sealed class DrawEquipmentDropSignal : KelSignal<Fixed>;
public sealed class EquipmentOrbPickedUpSignal : KelSignal<Fixed>;

/// <summary>The connection to the other players is lost.</summary>
public sealed class SimulationPluginDisconnectedSignal : KelSignal;

// A character's view was created; the HUD listens to add its bars and icons.
public sealed class HeroViewCreatedSignal : KelSignal<EntitySceneView>;
public sealed class NpcViewCreatedSignal : KelSignal<EntitySceneView>;
public sealed class AllyNpcViewCreatedSignal : KelSignal<EntitySceneView>;
