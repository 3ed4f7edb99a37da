namespace Cairnfall.Sim;

public enum GameModeId
{
    None = 0,
    BossFightMode = 1,
    WavesOfEnemiesMode = 2,
    KillXEnemiesMode = 3,
    CaptureTheObjectiveMode = 4,
    InfiniteRoguelikeMode = 5,
}

public partial struct KillXEnemiesGameModeSingleton : ISingletonComponent
{
    public NpcId npcId;

    /// To be killed.
    public int amount;

    /// Killed so far.
    public int counter;
}

public partial struct CaptureTheObjectiveGameModeSingleton : ISingletonComponent
{
    /// Progress in the present area, 0 to 1.
    public Fixed captureCounter;

    // Progress per second with one point taken, with more, and with none.
    public Fixed captureRate;
    public Fixed captureDoubleRate;
    public Fixed captureReleaseRate;
    public FrameListPtr<EntityHandle> activeCapturePoints;
    public Timer captureRateTimer;

    /// -1 until one was completed.
    public int lastCompletedLockedAreaId;
}

public partial struct CapturePoint : IComponent
{
    public EntityHandle myEntityRef;
    public int moduleIndex;

    /// Of its module at first, of the whole match once it is set up.
    public int lockedAreaId;
    public Fixed radius;
    public PhysicQueryIndex index;

    /// Heroes inside, as of the latest answer.
    public int occupantCount;
    public FrameBool isCompleted;
}

/// Keeps the first match going.
public partial struct Tutorial : ISingletonComponent
{
    public FrameBool done;

    /// Runs from one helping heart to the next.
    public Timer spawnTimer;
}

public enum TutorialTriggerId
{
    DashTrigger = 0,
    GoForwardTrigger = 1,
    ClickWeaponTrigger = 2,
    DragWeaponTrigger = 3,
    UseSpellTrigger = 4,
    KillThemAllTrigger = 5,
}

public partial struct TutorialTrigger : IComponent
{
    /// Of its module at first, of the whole match once it is set up.
    public TutorialTriggerId triggerId;
    public FrameBool enabled;
}
