using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The Hunter's effects: the bowstring snaps on every shot, and her spell sends one arrow to the sky.</summary>
public sealed class ArcherEffectsController : HeroEffectsController
{
    /// <summary>Streaks of light that form one long arrow. They fade before they part or a running hero leaves them behind.</summary>
    private static readonly ParticleLook toTheSky = new()
    {
        Shape = Bits.Spark, Burst = 9, StartDelay = 0.1f, Lifetime = (.2f, .26f), Speed = (14, 26), Size = (.6f, .9f), SizeAtDeath = .5f,
        Spread = 0, Stretch = 1.3f, StartColor = Color.White, OtherColor = Color.Hex(0x7CD8FF),
    };

    /// <summary>Golden light that bursts from the bow with a full charge.</summary>
    private static readonly ParticleLook[] release =
    [
        Swarms.HitStar with { Size = (.5f, .6f), Over = 0, OtherColor = Color.Hex(0xFFD65A) },
        Swarms.Stream(0xFFF3C0, 0xFFB02E) with { Burst = 16, Speed = (7, 12), Spread = 34, Stretch = 2.2f, Shape = Bits.Spark },
    ];

    /// <summary>Where `release` bursts, in units from the body's middle: before the bow, so that it covers nothing of the Hunter.</summary>
    private static readonly Vector3 bow = new(0, 0.15f, 1.35f);

    public ParticleLook? WeaponParticles { get; init; }

    private ParticleSystem? particles, skyArrow;
    private ParticleSystem[]? releases;

    public override void AnimateWeapon(bool special)
    {
        if (WeaponParticles is null || Handles.Weapon is not { } weapon)
            return;
        particles ??= new SceneObject("WeaponParticles", weapon).Add(new ParticleSystem(WeaponParticles));
        particles.Play();
        if (!special || Handles.Center is not { } center)
            return;
        releases ??= [.. release.Select(look => new SceneObject("Release", center) { LocalPosition = bow }.Add(new ParticleSystem(look)))];
        foreach (var burst in releases)
            burst.Play();
    }

    public override void AnimateSpell(SpellId spellId, Vector3 direction)
    {
        AnimateWeapon(false);
        base.AnimateSpell(spellId, direction);
        if (Handles.Overhead is not { } overhead)
            return;
        skyArrow ??= new SceneObject("SkyArrow", overhead).Add(new ParticleSystem(toTheSky));
        skyArrow.Play();
    }
}
