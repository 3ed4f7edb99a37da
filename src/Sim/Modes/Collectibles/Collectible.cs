namespace Cairnfall.Sim;

public partial struct Collectible
{
    // In seconds.
    private static readonly Fixed ShortestFall = Fixed.FromRaw(26212), LongestFall = Fixed.FromRaw(32765), FallOfEquipment = Fixed.FromRaw(87381);

    /// In units per second.
    private static readonly Fixed SlowestFlight = 15, FastestFlight = 20;
    private static readonly Fixed SlowdownOfEquipment = Fixed.Ratio(3, 4);

    /// Once it is what and where it shall be. From now on it falls.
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

public partial struct CollectiblePickerComponent : ICharacterLifecycle
{
    /// What it reached for is forgotten.
    public void OnPermanentDeath(Frame frame, EntityHandle entity) => queryIndex = default;
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => queryIndex = default;
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
