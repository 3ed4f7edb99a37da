using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public abstract class HeroEffectsController : CharacterEffectsController, IHeroEffectsController
{
    /// <summary>How white a hit turns a hero, from 0 to 1.</summary>
    private const float FlashStrength = 0.15f;

    private ParticleSystem? stars;
    private Trail[] streaks = [];

    protected HeroAnimationController AnimationController => field ??= Object.GetFirstBelow<HeroAnimationController>()!;

    /// <summary>Heroes are hit by many at once, and have to stay recognisable.</summary>
    protected override float HitShare => 0.6f;

    public virtual void AnimateWeapon(bool special) { }
    public virtual void AnimateSpell(SpellId spellId, Vector3 direction) => AnimationController.AnimateSpell(direction);

    /// <summary>Called when the hero's weapon has hit something that stands at `victim`.</summary>
    public virtual void Strike(Vector3 victim) { }

    /// <summary>A dash leaves streaks of wind.</summary>
    public override void SetMovementState(MovementState state)
    {
        base.SetMovementState(state);
        foreach (var streak in streaks)
            streak.IsEmitting = state == MovementState.Dash;
    }

    /// <summary>Shows stars over a fallen hero until it is revived.</summary>
    public void Beaten()
    {
        if (Handles.Root is not { } root)
            return;
        stars ??= new SceneObject("Stars", root) { LocalPosition = new Vector3(0, 1.7f, 0) }.Add(new ParticleSystem(Swarms.Dizzy));
        stars.Play();
    }

    public void Respawn()
    {
        stars?.Stop();
        PlayAt(CommonPool(CommonVFXType.HeroRespawn), CharacterHandleType.Root);
    }

    public void Resurrect() => PlayAt(CommonPool(CommonVFXType.HeroResurrect), CharacterHandleType.Overhead);

    protected override void OnWake()
    {
        base.OnWake();
        Object.GetFirstBelow<BodyFlash>()?.Strength = FlashStrength;
        streaks = [Streak(-0.45f, 0.5f), Streak(0.1f, 1.1f), Streak(0.45f, 0.35f)];
    }

    private Trail Streak(float x, float y) => new SceneObject("Streak", Object) { LocalPosition = new Vector3(x, y, 0) }.Add(new Trail
    {
        Lifetime = 0.22f, Across = new Vector3(0.13f, 0, 0), IsEmitting = false,
        Colors = [Color.Hex(0xFFFFFF, 0.9f), Color.Hex(0xE8F6FF, 0.6f), Color.Hex(0xD0ECFF, 0)],
    });
}
