using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// <summary>The weight of the troll: swings through the air, leaves from his club, dust, and shakes of the camera.</summary>
public sealed class TrollBossNpcEffectsController : BossEffectsController
{
    /// <summary>Seconds from the first swing to the beginning of the turn that follows it.</summary>
    private const float TurnDelay = 0.72f;

    private static readonly Color air = Color.Hex(0xFFE9C4, 0.85f);

    private static readonly CameraShakeData<TrollBossAttackType>[] shakeDatas =
    [
        new(TrollBossAttackType.Melee, 0.55f, 1), new(TrollBossAttackType.Melee, 1.38f, 1),
        new(TrollBossAttackType.Traps, 1.35f, 0.6f, Global: true), new(TrollBossAttackType.Charge, 0.55f, 0.5f),
    ];

    private static readonly ParticleLook autumn =
        Tinted(Leaves, 0xFFDA5C, 0xE8702E) with { Burst = 16, Size = (.1f, .17f), Speed = (1, 3) };

    private Slash meleeVFX = null!, turnVFX = null!;
    private ParticleSystem clubLeaves = null!, shakenLeaves = null!, stamps = null!, stars = null!;
    private TrollFall fall = null!;
    private Tween? turn;
    private double stampedAt;

    /// <summary>Call it when the swing begins; its blow lands half a second later.</summary>
    public void Attack(TrollBossAttackType type) => Shake(shakeDatas, type);

    public void Strike(TrollBossAttackType type)
    {
        if (type != TrollBossAttackType.Melee)
            return;
        Swing(meleeVFX);
        turn = Show.Tweens.After(TurnDelay, () => Swing(turnVFX));
    }

    /// <summary>Called for each axe; the eight of one ring make one stamp.</summary>
    public void Stamp()
    {
        if (stampedAt == Show.Clock.Now)
            return;
        stampedAt = Show.Clock.Now;
        stamps.Play();
        Shake(delay: 0, strength: 0.7f, global: true);
    }

    public void FinishAttack() => turn?.Kill();

    /// <summary>His yawn shakes leaves down all around.</summary>
    public override void WakeUp()
    {
        base.WakeUp();
        shakenLeaves.Play();
    }

    /// <summary>Call it when his charge ends at something that he cannot break.</summary>
    public void Bump()
    {
        stars.Play();
        clubLeaves.Play();
        Shake(delay: 0, strength: 1, global: true);
    }

    /// <summary>The entity goes back to its pool soon after its death; a copy of the figure sleeps on in its place.</summary>
    public void LeaveSleeper() => fall.LeaveCopy();

    public override void Dead()
    {
        FinishAttack();
        stars.Stop();
        clubLeaves.Play();
        fall.Begin();
        DrawCamera();
        base.Dead();
    }

    protected override void OnWake()
    {
        base.OnWake();
        meleeVFX = Slash.Create(Object, radius: 4.6f, angle: -130, air, height: 1.3f);
        turnVFX = Slash.Create(Object, radius: 4.6f, angle: 360, air, height: 1.3f);
        clubLeaves = Handles.Weapon!.Add(new ParticleSystem(autumn));
        shakenLeaves = new SceneObject("Leaves", Object) { LocalPosition = new Vector3(0, 7, 0) }.Add(new ParticleSystem(autumn with
        {
            Burst = 0, Rate = 70, StartDelay = .5f, Duration = .9f, MaxCount = 70, EmitterRadius = 8, Spread = 90, Lifetime = (2, 3),
            Size = (.18f, .3f), Gravity = 4.5f, SizeAtBirth = 0,
        }));
        stamps = DustRing.Add(Object, radius: 1.9f);
        stars = new SceneObject("Stars", Handles.Overhead).Add(new ParticleSystem(Dizzy with { Loops = false, Burst = 5, Duration = 1 }));
        fall = Object.GetFirstBelow<Animator>()!.Object.Add<TrollFall>();
    }

    private void Swing(Slash slash)
    {
        if (IsDestroyed)
            return;
        slash.Play();
        clubLeaves.Play();
    }
}
