using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The troll's sounds: a warning and a blow for each type of attack, his yawn, and his steps, which every player hears.</summary>
public sealed class TrollBossSFXController : SFXController<TrollBossNpc>
{
    public static readonly SoundKey
        OnWarningMelee = new(), OnWarningProjectileWaves = new(), OnWarningTraps = new(), OnWarningCharge = new(),
        OnAttackMelee = new(), OnAttackProjectileWaves = new(), OnAttackTraps = new(), OnAttackCharge = new(), OnBump = new();

    /// <summary>In the order of the attack types, from Melee on.</summary>
    private static readonly (SoundKey Warning, SoundKey Attack)[] keys =
    [
        (OnWarningMelee, OnAttackMelee), (OnWarningProjectileWaves, OnAttackProjectileWaves),
        (OnWarningTraps, OnAttackTraps), (OnWarningCharge, OnAttackCharge),
    ];

    private readonly Footsteps footsteps = new() { WalkPeriod = 0.5f, RefVelocity = 3.2f };

    public AudioClipData[] WalkClips { get; init; } = [];

    private (SoundKey Warning, SoundKey Attack) Keys => keys[Math.Max(0, (int)TrollAttack.Of(EntityRef).Type - 1)];

    public void Bump() => PlaySFX(OnBump);

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventNpcBossWakeUp>(PlaySFXOnEvent);
        Listen<EventNpcAttackWarning>(_ => PlaySFX(Keys.Warning));
        Listen<EventNpcPrepareAttack>(_ => PlaySFX(Keys.Attack));
        Listen<EventTrollSecondMeleeWarning>(PlaySFXOnEvent);
        Listen<EventProjectileCreated>(PlaySFXOnEvent);
    }

    protected override void OnUpdate()
    {
        if (IsInitialized && KelSimulation.Frame is { } frame && frame.TryGet<MovingObject>(EntityRef, out var mover)
            && !frame.Has<DeadObject>(EntityRef))
            footsteps.Walk(Object, WalkClips, mover.Value.standardMovement.visibleMovementSpeed.ToStage());
    }
}
