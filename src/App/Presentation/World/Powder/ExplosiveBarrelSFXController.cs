using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays the rising hiss of a fuse, and the blast.</summary>
public class ExplosiveBarrelSFXController : SFXController<ExplosiveObject>
{
    public ExplosiveBarrelSFXController()
    {
        InstanceName = "Powder";
        SfxDatas =
        [
            new(SoundKey.Of<EventExplosiveObjectTriggered>(), ThingSounds.Fuse) { IsContinuous = true },
            new(SoundKey.ControlledDestruction, Blasts.Barrel) { PitchVariation = 0.1f, LockOptions = new(0.06f) },
        ];
    }

    protected EventSFXData? FuseSound => GetEventSfxData<EventExplosiveObjectTriggered>();

    protected override void SubscribeSimulationListeners()
        => Listen<EventExplosiveObjectTriggered>(lit => PlayFuse(FuseSound, lit.cooldown.ToStage()));

    protected override void HandleControlledDestruction()
    {
        if (!IsInitialized)
            return;
        base.HandleControlledDestruction();
        StopSFX(FuseSound, 0);
    }
}

/// <summary>A bomb hisses from the start.</summary>
public sealed class ExplosiveBombSFXController : ExplosiveBarrelSFXController
{
    protected override void PlayInitSFX() => PlayFuse(FuseSound, 1);
}
