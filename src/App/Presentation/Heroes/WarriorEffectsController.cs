using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The Warrior's effects: slashes from alternating sides, and the leap.</summary>
public sealed class WarriorEffectsController : HeroEffectsController
{
    private const float SpecialShake = 0.5f;

    /// <summary>Sparks that fly on with the blade from whatever it hits.</summary>
    private static readonly ParticleLook sparkLook = Swarms.Stream(0xFFFFFF, 0xFFD65A) with
    {
        Shape = Bits.Spark, Speed = (7, 13), Size = (.2f, .32f), Spread = 42, Stretch = 2.4f, Over = 1.5f,
    };

    /// <summary>From the middle of a victim to where the blade leaves it, in units.</summary>
    private const float FarSide = 0.3f;

    private int currentSlashIndex;
    private ParticleSystem? sparks;

    public Slash[] AttackSlashes { get; set; } = [];
    public Slash? SpecialAttack { get; set; }

    // Seconds from the cast to the slash.
    public float AttackDelay { get; init; } = 0.5f;
    public float SpecialDelay { get; init; } = 0.15f;

    /// <summary>In seconds.</summary>
    public float JumpDuration { get; init; } = 0.5f;

    public override void AnimateWeapon(bool special)
    {
        if (special)
        {
            AnimationController.TriggerCustomAnimation("CustomSpecial", 0);
            Show.Tweens.After(SpecialDelay, PlaySpecial);
        }
        else if (AttackSlashes.Length > 0)
            Show.Tweens.After(AttackDelay, PlaySlash);
    }

    public override void AnimateSpell(SpellId spellId, Vector3 direction)
        => AnimationController.TriggerCustomAnimation("Jump", JumpDuration);

    public override void Strike(Vector3 victim)
    {
        sparks ??= new SceneObject("BladeSparks", Object).Add(new ParticleSystem(sparkLook));
        sparks.Object.Rotation = Angles.Look(victim - Object.Position);
        sparks.Object.Position = victim + Vector3.UnitY + FarSide * sparks.Object.Forward;
        sparks.Play();
    }

    private void PlaySlash() => AttackSlashes[currentSlashIndex++ % AttackSlashes.Length].Play();

    private void PlaySpecial()
    {
        SpecialAttack?.Play();
        if (!IsDestroyed && CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, SpecialShake);
    }
}
