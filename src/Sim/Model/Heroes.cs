namespace Cairnfall.Sim;

public enum HeroId { None = 0, Hunter = 1, Warrior = 2, Wizard = 3, Shaman = 4 }

/// A player's character. Its weapon, spell scroll and dash are entities of their own that name it back.
public partial struct Hero : IComponent
{
    public FixedUtf8String32 playerId;

    /// Critical hits, executions and rescues of this hero draw from it.
    public SimRandom heroRNG;
    public AssetId<HeroConfig> heroConfig;
    public int heroLevel;

    /// Counts heroes of the match in the order of their creation, humans and bots together, from 0.
    public int heroIndex;
    public EntityHandle weaponRef;
    public EntityHandle spellScrollRef;
    public EntityHandle dashAbilityRef;
    public Timer respawnTimer;

    /// Only templates write it: the revive rules look at the global flag of this name.
    public FrameBool heroWasRevived;
}

/// A creature that fights for a hero.
public partial struct AllyNPC : IComponent
{
    public EntityHandle owner;

    /// Seconds in which its health drains away; 0 means that it never does.
    public Fixed aliveDuration;

    /// Farther away from its hero it teleports back.
    public Fixed maxRangeFromOwner;
    public Timer teleportTimer;
    public FrameBool isTeleporting;

    /// Drains even when the hero holds the perk that keeps helpers alive.
    public FrameBool loseHpDuringLifetime;
    public FrameBool countToSpawnCap;
}

public enum HeroTeleportState { Idle = 0, Counting = 1, WaitingForTSResult = 2, Teleporting = 3 }

/// Brings heroes who stay behind into the room that the others have entered.
public partial struct ForcedHeroTeleportSingleton : ISingletonComponent
{
    /// Runs before the teleport.
    public Timer timer;

    /// Runs during the teleport.
    public Timer teleportTimer;
    [WorldPosition] public FixedVec3 teleportPosition;
    public EntityHandle gateRef;
    public FrameListPtr<EntityHandle> teleportingHeroes;
    public HeroTeleportState heroTeleportState;
}
