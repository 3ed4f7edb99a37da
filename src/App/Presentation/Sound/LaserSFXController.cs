/*
 * Polls the entity's laser on each update and turns its working flag into a looping hum. Hum
 * starts the loop and StopLaserSFX ends it; both set laserOn, which also decides whether
 * EventLaserStop plays LaserSpecial. OnWake must run first, because it creates the source they
 * share.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a beam's hum while it is on; the pitch follows the weapon's remaining charge.</summary>
public sealed class LaserSFXController : SFXController<Laser>
{
    public static readonly SoundKey LaserSpecial = new();

    private SoundSource mainSFXAudioSource = null!;
    private bool laserOn;

    /// <summary>Pitch by spent charge, from 0 (full) to 1 (empty).</summary>
    public Curve PitchCurve { get; init; } = new((0, 1));
    public AudioClipData MainSFXAudioClip { get; init; } = new(null);
    public AudioClipData MainSFXBeginningClip { get; init; } = new(null);

    public void StopLaserSFX()
    {
        mainSFXAudioSource.Stop();
        laserOn = false;
    }

    protected override void OnWake()
    {
        base.OnWake();
        // A separate source from the one base.OnWake creates, so stopping the hum does not cut off
        // LaserSpecial.
        mainSFXAudioSource = new SceneObject("Hum", Object).Add(new SoundSource { InWorld = true, Loop = true });
    }

    protected override void SubscribeSimulationListeners() => Listen<EventLaserStop>(_ =>
    {
        if (laserOn)
            PlaySFX(LaserSpecial);
    });

    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<Laser>(EntityRef, out var laser)
            || !frame.TryGet<WeaponComponent>(EntityRef, out var weapon))
            return;
        if (laser.Value.isWorking)
            Hum(weapon.Value.energy.currentEnergy.ToStage(), weapon.Value.energy.maxEnergy.ToStage());
        else if (laserOn)
            StopLaserSFX();
    }

    private void Hum(float energy, float maxEnergy)
    {
        // Only the change from off to on starts the clips; restarting them on each update would
        // break the loop.
        if (!laserOn)
        {
            laserOn = true;
            mainSFXAudioSource.PlayOnce(MainSFXBeginningClip.Clip, MainSFXBeginningClip.Volume);
            mainSFXAudioSource.Clip = MainSFXAudioClip.Clip;
            mainSFXAudioSource.Volume = MainSFXAudioClip.Volume;
            mainSFXAudioSource.Play();
        }
        // With 30 of 120 energy left the curve is read at 0.75; a maximum of 0 counts as empty and
        // avoids dividing by zero.
        mainSFXAudioSource.Pitch = PitchCurve.At(maxEnergy > 0 ? 1 - energy / maxEnergy : 1);
    }
}
