namespace Cairnfall.Sim;

public partial struct Collectible : IComponent
{
    /// A hero has claimed the collectible, and it flies to that hero.
    public FrameBool isDropped;

    /// Swept up at a victory. Its effect was applied then, and is not applied again on arrival.
    public FrameBool isForcePickup;
    public Fixed value;
    public SimRandom rngSession;

    /// Where the drop started; the entity itself is placed at the landing point.
    [WorldPosition] public FixedVec3 spawnPos;

    /// The hero that claimed the collectible.
    public EntityHandle owner;

    /// Seconds of its fall.
    public Fixed dropAnimTime;

    /// Units per second on its way to the picker.
    public Fixed collectAnimTime;
    public Timer timer;
    public CollectibleId collectibleId;

    /// Its number in the match.
    public Fixed id;

    // No rule uses these: the timer tells the fall from the flight.
    public FrameBool isAnimated, isPicked, inLava;
    public Fixed pickingDuration;

    // In seconds.
    private static readonly Fixed ShortestFall = Fixed.FromRaw(26212), LongestFall = Fixed.FromRaw(32765);
    private static readonly Fixed FallOfEquipment = Fixed.FromRaw(87381);

    /// In units per second.
    private static readonly Fixed SlowestFlight = 15, FastestFlight = 20;
    private static readonly Fixed SlowdownOfEquipment = Fixed.Ratio(3, 4);

    /// Starts the drop. Call it after the kind and the positions are set.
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
