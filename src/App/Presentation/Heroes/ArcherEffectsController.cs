using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The Hunter's effects: the bowstring snaps on every shot.
public sealed class ArcherEffectsController : HeroEffectsController
{
    public ParticleLook? WeaponParticles { get; init; }

    private ParticleSystem? particles;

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
        AnimationController.AnimateWeapon(direction, false);
    }
}
