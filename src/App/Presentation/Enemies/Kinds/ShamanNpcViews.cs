using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public sealed class ShamanAnimationDataProvider : NPCAnimationDataProvider
{
    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventShamanSkeletonSpawning>(_ =>
        {
            AppLog.Log("ShamanSkeletonSpawning: Event called from simulation");
            (EffectsController as ShamanNpcEffectsController)?.ShamanSpawnAnimation();
        });
    }
}

/// <summary>Rings of sound leave the gravesinger's bells while he warns, and the earth stirs when he calls.</summary>
public sealed class ShamanNpcEffectsController : NPCEffectsController
{
    private ParticleSystem chimes = null!;

    public void ShamanSpawnAnimation()
        => CommonPool(CommonVFXType.ShamanMinionSpawn)?.Get(null, Object.Position + .1f * Vector3.UnitY)?.Play();

    public override void AttackWarning(float duration)
    {
        base.AttackWarning(duration);
        chimes.Duration = duration;
        chimes.Play();
    }

    public override void Stagger()
    {
        base.Stagger();
        chimes.Stop();
    }

    public override void Dead()
    {
        base.Dead();
        chimes.Stop();
    }

    protected override void OnWake()
    {
        base.OnWake();
        chimes = new SceneObject("Chimes", Handles.MainHolder) { LocalPosition = new Vector3(0, 2.2f, -.2f) }
            .Add(new ParticleSystem(Swarms.Ring(0xFFE39A, 1.4f, .45f) with { Rate = 4 }));
    }
}

public sealed class SkeletonMinionAnimationDataProvider : NPCAnimationDataProvider;

/// <summary>Shows how a gravesinger's minion climbs out of the ground, while it cannot steer yet.</summary>
public sealed class SkeletonMinionEffectsController : NPCEffectsController
{
    /// <summary>In seconds; by then the view stands where the minion rises.</summary>
    private const float EffectDelay = 0.05f;

    public override void SetChampion(bool isChampion, ModifierType elementalType)
    {
        base.SetChampion(isChampion, elementalType);
        Object.GetFirstBelow<Animator>()!.SetTrigger("Spawn");
        Show.Tweens.After(EffectDelay, () =>
        {
            if (!IsDestroyed)
                CommonPool(CommonVFXType.ShamanMinionSpawn)?.Get(null, Object.Position + .1f * Vector3.UnitY)?.Play();
        });
    }
}
