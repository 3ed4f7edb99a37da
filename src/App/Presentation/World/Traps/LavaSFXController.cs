using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a vent's roar, which swells while it warms up. Of vents that warm up side by side, only one is heard.</summary>
public sealed class LavaSFXController : SFXController<Lava>
{
    private const float FadeOutDuration = 0.4f;

    public LavaSFXController()
    {
        InstanceName = "Vent";
        SfxDatas =
            [new(SoundKey.Of<EventLavaPreWarm>(), ThingSounds.Roar) { IsContinuous = true, LockOptions = new(0.3f) { LocalLock = true } }];
    }

    private EventSFXData? Roar => GetEventSfxData<EventLavaPreWarm>();

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventLavaPreWarm>(warming => PlaySFX(Roar, warming.preWarmDuration.ToStage(), Eases.InExpo));
        Listen<EventLavaOff>(_ => StopSFX(Roar, FadeOutDuration));
    }
}
