using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Marks the troll's club, first as a cone and then as a circle, and each ring of axes as eight arrows.</summary>
public sealed class TrollBossMarkerDataProvider : SimulationView<TrollBossNpc>
{
    /// <summary>Where the arrows begin and how long they are, in units.</summary>
    private const float ArrowsFrom = 1.9f, ArrowLength = 4.2f;

    private ConeMarker coneMarker = null!;
    private CircleMarker circleMarker = null!;
    private ArrowMarker[] arrows = [];
    private Fixed markedWave;

    protected override void OnWake()
    {
        base.OnWake();
        coneMarker = GroundWarning.Add<ConeMarker>(Object);
        circleMarker = GroundWarning.Add<CircleMarker>(Object);
        circleMarker.Object.Add<WallShadows>();
        arrows = ArrowMarker.Ring(Object, TrollBossNpcSystem.AxesPerRing);
    }

    protected override void Initialize(TrollBossNpc component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventNpcAttackWarning>(HandleWarning);
        Listen<EventTrollSecondMeleeWarning>(HandleSecondWarning);
        Listen<EventNpcFinishedAttack>(_ => Hide());
    }

    protected override void HandleControlledDestruction() => Hide();

    /// <summary>Each ring restarts the timer of the next one, which comes only if the attack lasts that long.</summary>
    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<TrollBossNpc>(EntityRef, out var found))
            return;
        ref readonly var troll = ref found.Value;
        var next = troll.castingDelayTimer;
        if (!troll.isAttacking || troll.attackType != TrollBossAttackType.ProjectileWaves || next.startCountTime == markedWave
            || next.GetProgress(frame) < Fixed.Ratio(1, 5) || next.GetLeftTime(frame) > troll.castingTimer.GetLeftTime(frame))
            return;
        markedWave = next.startCountTime;
        var seconds = GroundWarning.Until(next);
        var turnSpeed = troll.projectileWaveRotationDirection * TrollBossNpcSystem.RingTurnSpeed;
        ShowArrows(frame, troll, turnSpeed * (seconds - GroundWarning.BlowDelay), seconds);
    }

    private void HandleWarning(EventNpcAttackWarning warning)
    {
        var (attack, seconds) = (TrollAttack.Of(EntityRef), warning.time.ToStage() + GroundWarning.BlowDelay);
        if (attack.Type == TrollBossAttackType.Melee)
        {
            coneMarker.Setup(attack[ParameterType.AttackAngle].ToStage(), attack[ParameterType.AttackRange].ToStage());
            coneMarker.FillFor(seconds);
        }
        else if (attack.Type == TrollBossAttackType.ProjectileWaves && KelSimulation.Frame is { } frame)
            ShowArrows(frame, frame.Get<TrollBossNpc>(EntityRef), 0, seconds);
    }

    private void HandleSecondWarning(EventTrollSecondMeleeWarning warning)
    {
        var attack = TrollAttack.Of(EntityRef);
        circleMarker.SetRadius(HurtReach.Of(attack[ParameterType.AttackRange]));
        circleMarker.FillFor(attack[ParameterType.DelayBetweenAttacks].ToStage() + GroundWarning.BlowDelay);
    }

    private void ShowArrows(Frame frame, in TrollBossNpc troll, float turn, float seconds)
    {
        var width = 2 * HurtReach.Of(frame.Find<ProjectileConfig>(troll.projectile)?.projectileSize.X ?? 0);
        ArrowMarker.Spread(arrows, troll.projectilesAngle.ToStage() + turn, ArrowsFrom, ArrowLength, width, seconds);
    }

    private void Hide()
    {
        coneMarker.SetActive(false);
        circleMarker.SetActive(false);
        foreach (var arrow in arrows)
            arrow.SetActive(false);
    }
}
