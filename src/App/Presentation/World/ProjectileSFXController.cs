using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Plays a projectile's impact sound, for scenery or for a character.</summary>
public sealed class ProjectileSFXController : SFXController<ProjectileComponent>
{
    public AudioClipData[] EnviroImpactClips { get; init; } = [];
    public AudioClipData[] EnemyImpactClips { get; init; } = [];

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileDestroyed>(HandleDestroyed);

    private void HandleDestroyed(EventProjectileDestroyed destroyed)
    {
        if (destroyed.reason == ProjectileDestructionReason.RangeExceeded || GetEventSfxData<EventProjectileDestroyed>() is not { } entry)
            return;
        entry.AudioClipDataList = destroyed.reason == ProjectileDestructionReason.LivingObjectHit ? EnemyImpactClips : EnviroImpactClips;
        PlaySFX(entry);
    }
}
