using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct Spikes : IComponent
{
    public Fixed damage;

    /// <summary>Seconds from stepping on the spikes to the damage.</summary>
    public Fixed damageDelay;
    public Fixed cooldown;
    public Timer damageDelayTimer;
    public Timer cooldownTimer;
    public FrameBool markedAsObstacle;
}

/// <summary>A plate that a hero arms by stepping on it. A moment later it stings everything on it, enemies too, and then rests.</summary>
internal sealed class SpikesSystem : BaseEnviroMechanicSystem<Spikes>, IHeroTriggeredEnviroMechanicEnter
{
    /// <summary>The share of the delay after which enemies and bots see the sting coming.</summary>
    private static readonly Fixed NoticedAfter = Fixed.Ratio(1, 2);

    protected override void Initialize(Frame frame, EntityHandle entity, ref Spikes spikes, in EnviroMechanic mechanic)
    {
        var numbers = NumbersOf(frame, mechanic);
        spikes.cooldown = numbers[Cooldown];
        spikes.damage = numbers[Damage];
        spikes.damageDelay = numbers[DamageDelay];
    }

    public void HeroTriggeredEnviroMechanicEnter(Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef)
    {
        if (!frame.TryGet<Spikes>(enviroMechanicRef, out var found))
            return;
        ref var spikes = ref found.Value;

        // Contacts come before this rule's update: a delay that ends in this tick still has its sting to show.
        if (spikes.damageDelayTimer.IsStarted() || !spikes.cooldownTimer.NotStartedOrCompleted(frame))
            return;
        spikes.damageDelayTimer.SetAndStartTimer(frame, spikes.damageDelay);
        frame.Events.SpikesTriggered(enviroMechanicRef);
    }

    protected override void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref Spikes spikes)
    {
        if (!frame.TryGet<SimCollider>(entity, out var plate))
            return;
        if (!spikes.markedAsObstacle && spikes.damageDelayTimer.GetProgress(frame) > NoticedAfter)
            PrepareSting(frame, entity, ref spikes, plate.Value.Shape.Extents);
        if (spikes.damageDelayTimer.IsCountingCompleted(frame))
            Show(frame, entity, ref spikes);
        else if (spikes.cooldownTimer.IsCountingCompleted(frame))
            Hide(frame, entity, ref spikes);
    }

    private static void PrepareSting(Frame frame, EntityHandle entity, ref Spikes spikes, FixedVec3 extents)
    {
        spikes.markedAsObstacle = true;
        var sting = new InstantDamageAOEStruct
        {
            shape = SimShape.Box(extents),
            mask = TrapLayers.Everything,
            damage = spikes.damage,
            cooldown = spikes.damageDelayTimer.GetLeftTime(frame),
        };
        AOEFactory.CreateInstantDamageAOE(frame, entity, sting, DamageType.EnviroMechanic);
    }

    private static void Show(Frame frame, EntityHandle entity, ref Spikes spikes)
    {
        spikes.damageDelayTimer.StopTimer();
        spikes.cooldownTimer.SetAndStartTimer(frame, spikes.cooldown);
        frame.Events.SpikesShow(entity);
    }

    private static void Hide(Frame frame, EntityHandle entity, ref Spikes spikes)
    {
        spikes.cooldownTimer.StopTimer();
        spikes.markedAsObstacle = false;
        DangerMarker.RemoveDangerMarker(frame, entity);
        frame.Events.SpikesHide(entity);
    }
}
