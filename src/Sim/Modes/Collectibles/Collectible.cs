namespace Cairnfall.Sim;

public partial struct Collectible : IComponent
{
    /// <summary>A hero has claimed the collectible, and it flies to that hero.</summary>
    public FrameBool isDropped;

    /// <summary>Swept up at a victory. Its effect was applied then, and is not applied again on arrival.</summary>
    public FrameBool isForcePickup;
    public Fixed value;
    public SimRandom rngSession;

    /// <summary>Where the drop started; the entity itself is placed at the landing point.</summary>
    [WorldPosition] public FixedVec3 spawnPos;

    /// <summary>The hero that claimed the collectible.</summary>
    public EntityHandle owner;

    /// <summary>Seconds of its fall.</summary>
    public Fixed dropAnimTime;

    /// <summary>Units per second on its way to the picker.</summary>
    public Fixed collectAnimTime;
    public Timer timer;
    public CollectibleId collectibleId;

    /// <summary>Its number in the match.</summary>
    public Fixed id;

    // No rule uses these: the timer tells the fall from the flight.
    public FrameBool isAnimated, isPicked, inLava;
    public Fixed pickingDuration;

    // In seconds.
    private static readonly Fixed ShortestFall = Fixed.FromRaw(26212), LongestFall = Fixed.FromRaw(32765);
    private static readonly Fixed FallOfEquipment = Fixed.FromRaw(87381);

    /// <summary>In units per second.</summary>
    private static readonly Fixed SlowestFlight = 15, FastestFlight = 20;
    private static readonly Fixed SlowdownOfEquipment = Fixed.Ratio(3, 4);

    /// <summary>Starts the drop. Call it after the kind and the positions are set.</summary>
    public void Init(Frame frame)
    {
        rngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Global.dropComponentCounter++);
        dropAnimTime = rngSession.NextFixed(ShortestFall, LongestFall);
        collectAnimTime = rngSession.NextFixed(SlowestFlight, FastestFlight);
        if (collectibleId == CollectibleId.EquipmentOrb)
        {
            dropAnimTime = FallOfEquipment;
            collectAnimTime *= SlowdownOfEquipment;
        }
        timer.SetAndStartTimer(frame, dropAnimTime);
    }
}
