using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The barrow neither walks nor turns, so it has no animation controller; its effects controller moves the lid.</summary>
public sealed class KurhanSpawnerAnimationDataProvider : CharacterAnimationDataProvider<Npc>, IPoolObjectView
{
    private KurhanSpawnerEffectsController? Barrow => EffectsController as KurhanSpawnerEffectsController;

    public void ResetView()
    {
        Barrow?.Reset();
        if (KelSimulation.Frame is { } frame && frame.TryGet<Npc>(EntityRef, out var npc))
            Barrow?.SetChampion(npc.Value.isChampion, npc.Value.elementalType);
    }

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventNpcPerformedAttack>(HandleSpawn);
    }

    protected override void HandleControlledDestruction() => EffectsController.Dead();

    private void HandleSpawn(EventNpcPerformedAttack spawn)
    {
        Barrow?.Attack();
        if (KelSimulation.Frame is { } frame && frame.TryGet<KurhanSpawnerNpc>(EntityRef, out var own)
            && frame.TryGet<SimTransform>(own.Value.lastSpawnedRef, out var minion))
            Barrow?.SpawnVfx(minion.Value.Position.ToStage());
    }
}

public sealed class KurhanSpawnerEffectsController : NPCEffectsController
{
    /// <summary>In seconds after the blow.</summary>
    private const float LatestRattle = 0.1f;

    private ParticleSystem attackVfx = null!, destroyVfx = null!;

    private Animator Animator => field ??= Object.GetFirstBelow<Animator>()!;

    public void Reset()
    {
        attackVfx.Stop();
        destroyVfx.Stop();
        destroyVfx.Clear();
    }

    public void SpawnVfx(Vector3 position) => CommonPool(CommonVFXType.NpcInstantSpawn)?.Get(null, position)?.Play();

    public override void Attack()
    {
        base.Attack();
        Animator.SetTrigger("Attack");
        attackVfx.Play();
    }

    /// <summary>A blow makes the lid rattle. While it is open, the trigger would wait until it has closed, so it is taken back.</summary>
    public override void DealDamage(bool isMine, DamageDetails damageDetails, Vector3 away)
    {
        base.DealDamage(isMine, damageDetails, away);
        Animator.SetTrigger("Hit");
        Show.Tweens.After(LatestRattle, () => Animator.ResetTrigger("Hit"));
    }

    public override void Dead()
    {
        Animator.SetTrigger("Death");
        destroyVfx.Play();
        base.Dead();
    }

    /// <summary>However the map has turned the barrow, its lid opens towards the camera.</summary>
    protected override void OnLateUpdate() => Animator.Object.Rotation = Angles.Euler(0, 180, 0);

    protected override void OnWake()
    {
        base.OnWake();
        attackVfx = Handles.Weapon!.Add(new ParticleSystem(Swarms.Beams(0xB98CFF) with { Duration = .9f, EmitterRadius = .4f }));
        destroyVfx = new SceneObject("Petals", Handles.Center).Add(new ParticleSystem(Swarms.Petals with { StartDelay = .5f }));
    }
}
