using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>The state shared by all computer-controlled characters: enemies, allies and bots.</summary>
public partial struct AI : IComponent, ICharacterLifecycle
{
    /// <summary>None until the AI is initialised.</summary>
    public EntityHandle entity;
    public SimRandom aiRng;
    public int aiIndex;
    public FrameBool isAiEnabled;

    /// <summary>Each graph action that needs a timer has an index into these.</summary>
    public ActionTimers actionTimers;
    public FrameBool forceRefreshPath;
    [WorldPosition] public FixedVec3 spawnPoint;
    public int avoidanceMask;

    /// <summary>Simulation time at which the character last made progress.</summary>
    public Fixed lastMoveTime;

    // No rule reads these: each update system has its own period.
    public int updatePeriod;
    public Fixed characterPower;

    private const int FirstSeed = 15623;

    public readonly bool IsAiInitialized => entity != EntityHandle.None;
    public readonly bool IsAiNotInitialized => !IsAiInitialized;

    /// <summary>The AI's random seed is the same in every match.</summary>
    public void InitializeAI(Frame frame, EntityHandle entityRef)
    {
        SimLog.Log(frame, $"Initializing AI. EntityRef:{entityRef}");
        entity = entityRef;
        aiIndex = frame.Global.aiCharactersCount++;
        isAiEnabled = false;
        aiRng = new SimRandom(FirstSeed + aiIndex);
        if (frame.TryGet<NavAvoidanceAgent>(entityRef, out var avoidance))
            avoidanceMask = avoidance.Value.Mask;
        InitializeBlackboard(frame, entityRef);
        frame.Signals.HFSMInitialized(entityRef);
    }

    public static void InitializeBlackboard(Frame frame, EntityHandle entityRef)
    {
        if (frame.TryGet<AIBlackboardInitializerComponent>(entityRef, out var initializer)
            && frame.TryGet<Blackboard>(entityRef, out var blackboard))
            blackboard.Value.Fill(frame, initializer.Value.aiBlackboardInitializerRef);
    }

    /// <summary>Sets the movement input on the ground plane. Dead characters are not steered.</summary>
    public static void SetMovementDirection(Frame frame, EntityHandle entityRef, FixedVec2 direction)
    {
        if (frame.TryGet<MovingObject>(entityRef, out var mover) && frame.TryGet<LivingObject>(entityRef, out var living))
            mover.Value.standardMovement.inputMovementVector = living.Value.IsAlive ? direction : FixedVec2.Zero;
    }

    public readonly bool ShouldUpdateAI(Frame frame) => IsAiInitialized && isAiEnabled && frame.HasNot<DeadObject>(entity);

    public void OnPermanentDeath(Frame frame, EntityHandle entityRef) => StopActionTimers();
    public void OnTemporaryDeath(Frame frame, EntityHandle entityRef) => StopActionTimers();
    public readonly void OnRespawn(Frame frame, EntityHandle entityRef) { }

    private void StopActionTimers()
    {
        foreach (ref var timer in (Span<Timer>)actionTimers)
            timer.StopTimer();
    }
}

[InlineArray(Length)]
public partial struct ActionTimers
{
    public const int Length = 10;

    private Timer first;
}

/// <summary>Names the layout of a character's blackboard. Part of its template.</summary>
public partial struct AIBlackboardInitializerComponent : IComponent
{
    public AssetId<BlackboardLayout> aiBlackboardInitializerRef;
}
