using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// <summary>The looks of the Shaman's shard and of the two spells that fly: the Ember Ball and the Winter Seed.</summary>
public static class HeroShots
{
    /// <summary>Seconds in which trail, splinters and ice can still be seen after the shot has ended.</summary>
    private const float Afterglow = 1;

    private static readonly AudioClipData[] cracks = [Crack(420), Crack(360)];

    /// <summary>The motes behind a shot, emitted per unit of its way and not per second, so that they end with the flight.</summary>
    private static readonly ParticleLook wake = new()
    {
        Shape = Bits.Mote, Loops = true, PerUnit = 4, Lifetime = (.25f, .5f), Speed = (.3f, 1.2f), Size = (.1f, .2f), EmitterRadius = .2f,
    };

    public static readonly EntityLook[] All =
    [
        new("projectiles/shard", Shard) { ViewDestructionDelay = Afterglow },
        new("projectiles/fire-ball", FireBall) { ViewDestructionDelay = Afterglow },
        new("projectiles/ice-bomb", IceBomb) { ViewDestructionDelay = Afterglow },
    ];

    private static void Shard(SceneObject root)
    {
        var body = Body(root, SpellModels.Shard);
        root.Add(Tail(0.34f, 0xF0FFFC, 0x5FE0D0));
        var spirits = Tinted(wake, 0xEAFFFA, 0x5FE0D0) with
        {
            Shape = Bits.Flash, PerUnit = 7, Size = (.1f, .26f), Gravity = -5, Lifetime = (.35f, .7f), SizeAtBirth = .6f,
        };
        root.Add(new ShardProjectileView
        {
            Projectile = body, Shard = body, Special = root.Add(new ParticleSystem(spirits)),
            EndParticles = root.Add(new ParticleSystem(Tinted(Hit, 0xFFFFFF, 0x4FE8CC))),
        });
        root.Add(new ProjectileSFXController
        {
            InstanceName = "Shard", EnemyImpactClips = cracks, EnviroImpactClips = cracks,
            SfxDatas = [new(SoundKey.Of<EventProjectileDestroyed>()) { LockOptions = new(0.04f) }],
        });
    }

    private static void FireBall(SceneObject root)
    {
        var body = Body(root, SpellModels.EmberBall);
        body.Add(new Lamp { Color = Color.Hex(0xFFB347), Reach = 3.4f, Strength = 0.7f });
        root.Add(Tail(0.8f, 0xFFE38A, 0xFF5A8A));
        root.Add(new ParticleSystem(Tinted(wake, 0xFFE14D, 0xFF7A2E) with { PerUnit = 7, EmitterRadius = .4f }) { PlaysOnWake = true });
        root.Add(new ExplodingProjectileView { Projectile = body });
        root.Add(Voice("FireBall", SpellSounds.Flare, Blasts.Fire));
    }

    private static void IceBomb(SceneObject root)
    {
        var body = Body(root, SpellModels.WinterSeed);
        body.Add(new ParticleSystem(Tinted(wake, 0xFFFFFF, 0x9FEBFF) with { Shape = SpellModels.Snowflake }) { PlaysOnWake = true });
        var splinters = Tinted(Hit, 0xFFFFFF, 0x7FE3FF) with { Burst = 16, Size = (.04f, .07f), Speed = (1.5f, 2.6f), Spread = 85 };
        root.Add(new IceBombView
        {
            Projectile = body, Marker = SpellLooks.Mark(root, MarkLooks.Frost), Burst = GroundBurst.Ice(root),
            ImpactVFX = new SceneObject("Impact", root).Add(new ParticleSystem(splinters)),
        });
        root.Add(Voice("IceBomb", SpellSounds.Lob, SpellSounds.Shatter));
    }

    private static SceneObject Body(SceneObject root, Model model)
    {
        var body = new SceneObject("Projectile", root);
        body.Add(new MeshRenderer(model));
        return body;
    }

    private static Trail Tail(float width, uint young, uint old)
        => new() { Lifetime = 0.2f, Across = new Vector3(width, 0, 0), Colors = [Color.Hex(young, 0.95f), Color.Hex(old, 0)] };

    private static ProjectileSFXController Voice(string name, AudioClipData launch, AudioClipData burst)
        => new()
        {
            InstanceName = name,
            SfxDatas = [new(SoundKey.OnInit, launch), new(SoundKey.ControlledDestruction, burst) { PitchVariation = 0.06f }],
        };

    private static AudioClipData Crack(float pitch) => Sounds.Sound(0.35f,
        [.. Timbre.Bone.Struck(pitch, 0.09f), Sounds.Thump(pitch / 2) with { Tone = 0.5f }, Sounds.Click(0.7f)]);
}
