/*
 * Describes how each enemy projectile is assembled, as a table of paths and the functions that
 * build a scene under a given root. Straight shots share one recipe, `Shot`, which varies by
 * model, colours, sparks and spin; the lobbed pot has its own, with a ground marker and a blast.
 * Both use `Tail` for the trail and `Sound` for the noise of the impact. The recipes run when a
 * look is built, so every projectile gets its own scene objects while the clips are shared.
 */
using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// <summary>The looks of enemy projectiles: bright, so that a hero can dodge them.</summary>
public static class EnemyShots
{
    /// <summary>Seconds for which splinters and trail outlive the projectile.</summary>
    private const float Afterglow = 0.4f;

    /// <summary>
    /// Straight shots have two thuds of slightly different pitch to draw on; the pot has a single
    /// clip of breaking clay.
    /// </summary>
    private static readonly AudioClipData[]
        impact = [EnemyVoice.Thud(0.4f, 0.16f, 280, 150), EnemyVoice.Thud(0.4f, 0.16f, 240, 130)],
        shattering = [EnemyVoices.Shatter(0.5f)];

    /// <summary>
    /// The two colours of a shot tint its trail and its final burst alike. Its sparks are tinted
    /// separately, and shots without any pass none.
    /// </summary>
    public static readonly EntityLook[] All =
    [
        Shot("projectiles/mage-bolt", ShotModels.CandleFire, 0.42f, 0xFFB347, 0xFF5A2E, Embers),
        Shot("projectiles/sniper-bolt", ShotModels.Bolt, 0.2f, 0xFFF08A, 0xFFB02E),
        Shot("projectiles/shaman-bolt", ShotModels.Wail, 0.42f, 0xD8B8FF, 0x744891, Tinted(Embers, 0xF0E4FF, 0xA468F0)),
        Shot("projectiles/troll-axe", ShotModels.Axe, 0.7f, 0xFFF1DC, 0xFF8A5C, spin: 900),
        Shot("projectiles/frog-fire", ShotModels.FrogFire, 0.6f, 0xFFB347, 0xFF5A2E, Embers),
        Shot("projectiles/frog-ice", ShotModels.FrogIce, 0.5f, 0xE8FCFF, 0x5FC8F0, Tinted(Embers, 0xFFFFFF, 0x7FE3FF)),
        Shot("projectiles/frog-electric", ShotModels.FrogSpark, 0.5f, 0xFFF7B0, 0xFFD21E, Tinted(Embers, 0xFFFFFF, 0xFFE14D), spin: 1100),
        Shot("projectiles/frog-corruption", ShotModels.FrogSlime, 0.6f, 0xC88CFF, 0x54408E, Tinted(Embers, 0xC88CFF, 0x6A3CB0)),
        new("projectiles/lobbed-pot", StandPot) { ViewDestructionDelay = 1 },
        new("spells/effects/treant-roots", TreantRootsView.Stand),
    ];

    /// <summary>The trail fades from `young` to `old`. `spin` is in degrees a second about the upright axis.</summary>
    private static EntityLook Shot(string path, Model model, float width, uint young, uint old, ParticleLook? sparks = null, float spin = 0)
        => new(path, root =>
    {
        var body = new SceneObject("Projectile", root);
        body.Add(new MeshRenderer(model));
        if (sparks is not null)
            body.Add(new ParticleSystem(sparks) { PlaysOnWake = true });
        // A spin of 900 is two and a half turns a second. It turns the body alone, as the trail
        // and the final burst sit on the root.
        if (spin != 0)
            body.Add(new RotationAnimation { Speed = spin, Axis = Vector3.UnitY });
        root.Add(Tail(width, young, old));
        root.Add(new UniversalProjectileView { Projectile = body, EndParticles = root.Add(new ParticleSystem(Tinted(Hit, young, old))) });
        root.Add(Sound(model, impact));
    }) { ViewDestructionDelay = Afterglow };

    /// <summary>The impact is described for a pot that hurts half a unit far; the view scales it.</summary>
    private static void StandPot(SceneObject root)
    {
        var body = new SceneObject("Projectile", root);
        body.Add(new MeshRenderer(ShotModels.Pot));
        body.Add(new ParticleSystem(Embers) { PlaysOnWake = true });
        var shards =
            Tinted(Splinters, 0xE8874A, 0x9A4630) with { Speed = (1.4f, 2.6f), Size = (.05f, .1f), Gravity = 6, EmitterRadius = .1f };
        // The trail hangs on the body and so travels with the pot, whereas the marker and the
        // shards are children of the root and don't follow its arc.
        root.Add(new BallisticProjectileView
        {
            Projectile = body,
            Trail = body.Add(Tail(0.3f, 0xFFC23E, 0xFF5A2E)),
            Marker = new SceneObject("Marker", root).Add<CircleMarker>(),
            ImpactVFX = new SceneObject("Impact", root).Add(new ParticleSystem(shards)),
            Blast = CommonVFXType.FireballExplosion,
            Gravity = -30,
        });
        root.Add(Sound(ShotModels.Pot, shattering));
    }

    /// <summary>
    /// The older colour has no opacity, so the tail fades out instead of ending in an edge. Its
    /// lifetime of 0.2 seconds is shorter than `Afterglow`, so the trail of a straight shot is gone
    /// before its view is.
    /// </summary>
    private static Trail Tail(float width, uint young, uint old)
        => new() { Lifetime = 0.2f, Across = new Vector3(width, 0, 0), Colors = [Color.Hex(young, 0.9f), Color.Hex(old, 0)] };

    /// <summary>
    /// The same clips serve for hitting an enemy and for hitting the surroundings, and the sound is
    /// bound to the projectile's destruction.
    /// </summary>
    private static ProjectileSFXController Sound(Model model, AudioClipData[] clips) => new()
    {
        InstanceName = model.Name, EnemyImpactClips = clips, EnviroImpactClips = clips,
        SfxDatas = [new(SoundKey.Of<EventProjectileDestroyed>()) { LockOptions = new(0.04f) }],
    };
}
