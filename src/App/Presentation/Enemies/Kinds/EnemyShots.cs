using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The looks of enemy projectiles: bright, so that a hero can dodge them.
public static class EnemyShots
{
    /// Seconds for which splinters and trail outlive the projectile.
    private const float Afterglow = 0.4f;

    private static readonly Model candleFire = new("CandleFire", s =>
    {
        s.Glow(0xFF7A2E).Ball(.26f, 13, 8).At(0, 0, -.1f).Turn(-90, 0, 0).Spike(.2f, .56f, 9);
        s.Painted(core => core.Glow(FlameCore).At(0, .06f, .05f).Ball(.19f, 11, 7));
    });

    private static readonly Model bolt = new("Bolt", s => s
        .Ink(0x6E4327, DarkWood).Turn(90, 0, 0).Lathe(6, (0, -.4f), (.05f, -.38f), (.05f, .3f), (0, .31f))
        .Glow(0xFFE14D).At(0, 0, .28f).Turn(90, 0, 0).Spike(.12f, .34f, 4));

    public static readonly EntityLook[] All =
    [
        Shot("projectiles/mage-bolt", candleFire, 0.42f, Color.Hex(0xFFB347, 0.9f), Color.Hex(0xFF5A2E, 0), Swarms.Embers),
        Shot("projectiles/sniper-bolt", bolt, 0.2f, Color.Hex(0xFFF08A, 0.95f), Color.Hex(0xFFB02E, 0)),
    ];

    private static readonly AudioClipData[] impact = [EnemyVoice.Thud(0.4f, 0.16f, 280, 150), EnemyVoice.Thud(0.4f, 0.16f, 240, 130)];

    private static EntityLook Shot(
        string path, Model model, float width, Color young, Color old, ParticleLook? sparks = null) => new(path, root =>
    {
        var body = new SceneObject("Projectile", root);
        body.Add(new MeshRenderer(model));
        if (sparks is not null)
            body.Add(new ParticleSystem(sparks) { PlaysOnWake = true });
        root.Add(new Trail { Lifetime = 0.2f, Across = new Vector3(width, 0, 0), Colors = [young, old] });
        var end = root.Add(new ParticleSystem(Swarms.Tinted(Swarms.Hit, 0xFFF0A0, 0xFF7A2E)));
        root.Add(new UniversalProjectileView { Projectile = body, EndParticles = end });
        root.Add(new ProjectileSFXController
        {
            InstanceName = model.Name, EnemyImpactClips = impact, EnviroImpactClips = impact,
            SfxDatas = [new(SoundKey.Of<EventProjectileDestroyed>()) { LockOptions = new(0.04f) }],
        });
    }) { ViewDestructionDelay = Afterglow };
}
