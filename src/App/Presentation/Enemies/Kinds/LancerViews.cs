/*
 * Shows the lancer's charge and the daze that follows it. The data provider copies two states from
 * the simulation to the animator on each update, while the effects controller answers calls for
 * warning, stagger, death and modifiers with steam or stars. The sound controller adds a sound for
 * the stun, whose clip is listed under the same key in `EnemyVoices.Lancer`.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Tells the lancer's body when he charges and when he stands dazed.</summary>
public sealed class LancerAnimationDataProvider : NPCAnimationDataProvider
{
    private Animator Animator => field ??= Object.GetFirstBelow<Animator>()!;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Once the entity or the frame is gone, the animator keeps the last values it was given.
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<LancerNpc>(EntityRef, out var lancer))
            return;
        Animator.SetBool("Charging", lancer.Value.isAttacking);
        Animator.SetBool("Stunned", EnemyStates.IsIn(frame, EntityRef, EnemyStates.Stunned));
    }
}

/// <summary>Steam from the ram's nose before the charge, and stars where a wall ends it.</summary>
public sealed class LancerEffectsController : NPCEffectsController
{
    /// <summary>
    /// The negative gravity makes the puffs rise, and the strong drag slows them soon after they
    /// leave the nose.
    /// </summary>
    private static readonly ParticleLook snort = new()
    {
        Shape = Bits.Puff, Rate = 26, Lifetime = (.25f, .45f), Speed = (1.6f, 2.8f), Size = (.09f, .17f),
        Spread = 70, Drag = 3, Gravity = -3,
        LiesAhead = true, SizeAtBirth = .3f,
    };

    private ParticleSystem steam = null!, impactParticles = null!;

    public override void AttackWarning(float duration)
    {
        base.AttackWarning(duration);
        // The duration is set before playing, so that the steam lasts as long as this warning.
        steam.Duration = duration;
        steam.Play();
    }

    /// <summary>
    /// A stagger or a death can cut the warning short, so both stop the steam before its duration
    /// is over.
    /// </summary>
    public override void Stagger()
    {
        base.Stagger();
        steam.Stop();
    }

    public override void Dead()
    {
        base.Dead();
        steam.Stop();
    }

    public override void ActivateModifier(ModifierType type)
    {
        base.ActivateModifier(type);
        // The method is called for other modifiers as well; the stars belong to the stun alone.
        if (type == ModifierType.Stun)
            impactParticles.Play();
    }

    protected override void OnWake()
    {
        base.OnWake();
        steam = Handles.Weapon!.Add(new ParticleSystem(snort));
        impactParticles = new SceneObject("Impact", Object) { LocalPosition = new Vector3(0, 1.3f, .6f) }
            .Add(new ParticleSystem(Swarms.Stars with { Speed = (3, 5), Size = (.18f, .3f), Over = 1 }));
    }
}

public sealed class LancerNpcSFXController : NPCSFXController
{
    /// <summary>
    /// A key of its own is needed because the event is raised for modifiers of other types too, and
    /// a clip tied to the event itself would sound for those.
    /// </summary>
    public static readonly SoundKey OnStun = new();

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventModifierActivated>(modifier =>
        {
            if (modifier.type == ModifierType.Stun)
                PlaySFX(OnStun);
        });
    }
}
