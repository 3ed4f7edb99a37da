using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Feeds a hero's animation controller: movement and aim every frame, casts as events.</summary>
public sealed class HeroAnimationDataProvider : CharacterAnimationDataProvider<Hero>
{
    /// <summary>The vibration of an ordinary attack; a special one has its own.</summary>
    private const float PulseAmplitude = 0.6f, PulseSeconds = 0.01f;

    private HeroAnimationController? animationController;
    private Vector3 lastAttackDirection;
    private bool isShownDead;

    private IHeroEffectsController? HeroEffectsController => EffectsController as IHeroEffectsController;

    protected override void OnWake()
    {
        base.OnWake();
        animationController = Object.GetFirstBelow<HeroAnimationController>();
    }

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        if (!EntityRef.IsValid)
            return;
        Listen<EventWeaponCast>(HandleWeaponCast);
        Listen<EventSpellCast>(HandleSpellCast);
        Listen<EventDashCast>(_ => animationController?.TriggerDash());
        Listen<EventObjectDealDamage>(hit =>
        {
            if (hit.damageAmount > 0 && HitHold.IsBlow(hit.details))
                animationController?.Flinch();
        });
        Listen<EventHeroRespawned>(_ => ShowDead(false));
        Listen<EventHeroResurrection>(_ => HeroEffectsController?.Resurrect());
        SimRunner.Events.Subscribe<EventGameOver>(this, HandleGameOver);
        SimRunner.Events.Subscribe<EventObjectDealDamage>(this, HandleOwnBlow);
    }

    protected override void UnsubscribeSimulationListeners()
    {
        base.UnsubscribeSimulationListeners();
        SimRunner.Events.Unsubscribe(this);
    }

    /// <summary>A dead hero's view stays.</summary>
    protected override void HandleControlledDestruction() => ShowDead(true);

    protected override void OnUpdate()
    {
        if (animationController is null || KelSimulation.Frame is not { } frame
            || !frame.Has<Hero>(EntityRef) || !frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers)
            || !frame.TryGet<MovingObject>(EntityRef, out var movement))
            return;
        ReadAim(Hero.GetInput(frame, EntityRef), modifiers.Value.IsModifierActive(frame, ModifierType.AimSlowDown));
        ReadMovement(movement.Value);

        // In a shared match events are not enough: a rollback may undo a predicted death, and the event of a respawn comes only when its
        // tick is verified.
        if (KelSimulation.Game!.IsShared)
            ShowDead(frame.Get<LivingObject>(EntityRef).IsDead);
    }

    private void ShowDead(bool isDead)
    {
        if (isDead == isShownDead)
            return;
        isShownDead = isDead;
        if (isDead)
        {
            animationController?.Dead();
            HeroEffectsController?.Beaten();
            return;
        }
        animationController?.Revive();
        HeroEffectsController?.Respawn();
    }

    /// <summary>A hero that is not aiming faces its movement.</summary>
    private void ReadAim(in InputData input, bool aiming)
    {
        if (input.attackDragged)
            lastAttackDirection = OnGround(input.AttackDirection);
        if (aiming)
        {
            animationController!.SetAiming(lastAttackDirection);
            return;
        }
        animationController!.SetAiming(false);
        lastAttackDirection = OnGround(input.MovementDirection);
    }

    private void ReadMovement(in MovingObject movement)
    {
        var (moving, velocity) = movement.movementState switch
        {
            MovementState.Standard => ((bool)movement.standardMovement.isMoving, movement.standardMovement.visibleMovementSpeed),
            MovementState.Dash => (false, movement.dashMovement.visibleMovementSpeed),
            _ => (false, 0),
        };
        EffectsController.SetMovementState(movement.movementState);
        animationController!.SetMoving(moving);
        animationController.SetVelocity(velocity.ToStage());
    }

    private void HandleWeaponCast(EventWeaponCast cast)
    {
        if (cast.objectRef.IsLocalHeroEntity)
            Pulse(cast.special);
        lastAttackDirection = cast.direction.ToStage();
        // The effects start at the weapon, so the body turns first.
        animationController?.AnimateWeapon(lastAttackDirection, cast.special);
        HeroEffectsController?.AnimateWeapon(cast.special);
    }

    private void HandleOwnBlow(EventObjectDealDamage hit)
    {
        if (hit.aggressor == EntityRef && HitHold.IsBlow(hit.details) && KelEntityViewUpdater.ViewOf(hit.objectRef) is { } victim)
            HeroEffectsController?.Strike(victim.Object.Position);
    }

    private void HandleSpellCast(EventSpellCast cast)
    {
        lastAttackDirection = cast.direction.ToStage();
        HeroEffectsController?.AnimateSpell(cast.spellId, lastAttackDirection);
    }

    private void HandleGameOver(EventGameOver over)
    {
        if (over.isWin)
            animationController?.Celebrate();
    }

    private static void Pulse(bool special)
    {
        if (special)
            GameplayAPI.Haptics?.LightImpact();
        else
            GameplayAPI.Haptics?.Pulse(PulseAmplitude, frequency: 0, PulseSeconds);
    }

    private static Vector3 OnGround(FixedVec2 way) => new(way.X.ToStage(), 0, way.Y.ToStage());
}
