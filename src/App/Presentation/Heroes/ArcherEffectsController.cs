using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The Hunter's effects: the bowstring snaps on every shot, and her spell sends one arrow to the sky.
public sealed class ArcherEffectsController : HeroEffectsController
{
    private static readonly ParticleLook toTheSky = new()
    {
        Shape = Bits.Spark, Burst = 1, StartDelay = 0.1f, Lifetime = (.5f, .5f), Speed = (30, 30), Size = (.7f, .7f), SizeAtDeath = 1,
        Spread = 0, Stretch = 2, StartColor = Color.Hex(0xCDF2FF),
    };

    public ParticleLook? WeaponParticles { get; init; }

    private ParticleSystem? particles, skyArrow;

    public override void AnimateWeapon(bool special)
    {
        if (WeaponParticles is null || Handles.Weapon is not { } weapon)
            return;
        particles ??= new SceneObject("WeaponParticles", weapon).Add(new ParticleSystem(WeaponParticles));
        particles.Play();
    }

    public override void AnimateSpell(SpellId spellId, Vector3 direction)
    {
        AnimateWeapon(false);
        AnimationController.AnimateSpell(direction);
        if (Handles.Overhead is not { } overhead)
            return;
        skyArrow ??= new SceneObject("SkyArrow", overhead).Add(new ParticleSystem(toTheSky));
        skyArrow.Play();
    }
}
