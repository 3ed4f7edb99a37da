using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The looks of the bow's ordinary, charged and bursting arrows.</summary>
public static class Arrows
{
    /// <summary>Seconds for which splinters and trail outlive the arrow.</summary>
    private const float Afterglow = 0.4f;

    private static readonly Model plainModel = Shaft("Arrow", s => s.Ink(Steel, SteelShade), Red);
    private static readonly Model specialModel = Shaft("GlowingArrow", s => s.Glow(FlameCore), Gold);
    private static readonly Model burstingModel = Shaft("BurstingArrow",
        s => s.Ink(Red, DeepRed).At(0, 0, .16f).Size(1, 1, 1.3f).Ball(.13f, 8, 6).Glow(Flame), Gold);
    private static readonly AudioClipData[]
        thuds = [Thud(210), Thud(180)],
        clacks = [Clack(390), Clack(345)];

    public static readonly EntityLook
        Plain = Arrow("projectiles/arrow", plainModel, 0.2f, Color.Hex(0xFFF8E0, 0.95f), Color.Hex(0xFFE9B0, 0)),
        Special = Arrow("projectiles/arrow-special", specialModel, 0.3f, Color.Hex(0xFFE27A, 0.95f), Color.Hex(0xFF9A2E, 0));

    public static readonly EntityLook Bursting = new("projectiles/arrow-burst", root =>
    {
        // The view scales the projectile by its radius, 0.3; the arrow is to keep its size.
        var body = new SceneObject("Projectile", root);
        new SceneObject("Arrow", body) { LocalScale = new Vector3(1 / 0.3f) }.Add(new MeshRenderer(burstingModel));
        root.Add(new Trail { Lifetime = 0.2f, Across = new Vector3(0.3f, 0, 0), Colors = [Color.Hex(Flame), Color.Hex(0x9A8A98, 0)] });
        root.Add(new ExplodingProjectileView { Projectile = body });
        root.Add(new ProjectileSFXController
        {
            InstanceName = "BurstingArrow",
            SfxDatas = [new(SoundKey.ControlledDestruction, Blasts.Arrow) { PitchVariation = 0.1f, LockOptions = new(0.06f) }],
        });
    }) { ViewDestructionDelay = Afterglow };

    private static EntityLook Arrow(string path, Model model, float width, Color young, Color old) => new(path, root =>
    {
        var body = new SceneObject("Projectile", root);
        body.Add(new MeshRenderer(model));
        root.Add(new Trail { Lifetime = 0.2f, Across = new Vector3(width, 0, 0), Colors = [young, old] });
        root.Add(new UniversalProjectileView { Projectile = body, EndParticles = root.Add(new ParticleSystem(Swarms.Hit)) });
        root.Add(new ProjectileSFXController
        {
            InstanceName = "Arrow", EnemyImpactClips = thuds, EnviroImpactClips = clacks,
            SfxDatas = [new(SoundKey.Of<EventProjectileDestroyed>()) { LockOptions = new(0.04f) }],
        });
    }) { ViewDestructionDelay = Afterglow };

    /// <summary>An arrow's model, pointing forward.</summary>
    private static Model Shaft(string name, Action<Sculptor> head, uint feathers) => new(name, s =>
    {
        s.Ink(Wood, WoodShade).At(0, 0, -.1f).Turn(90, 0, 0).Lathe(6, (0, -.42f), (.028f, -.41f), (.028f, .38f), (0, .39f));
        head(s);
        s.At(0, 0, .28f).Turn(90, 0, 0).Lathe(5, (0, -.04f), (.085f, 0), (0, .24f));
        s.Ink(feathers).At(0, 0, -.42f).Box(.2f, .02f, .17f, .005f).Box(.02f, .2f, .17f, .005f);
    });

    /// <summary>An arrow hits something soft.</summary>
    private static AudioClipData Thud(float pitch) => Sounds.Sound(0.35f, Sounds.Thump(pitch) with { Seconds = 0.09f });

    /// <summary>An arrow sticks in wood, and its shaft trembles.</summary>
    private static AudioClipData Clack(float pitch) => Sounds.Sound(0.35f,
    [
        .. Timbre.Wood.Struck(pitch, 0.07f), Sounds.Click(0.4f),
        .. Enumerable.Range(1, 5).SelectMany(i => Timbre.Wood.Struck(pitch * 0.6f, 0.04f, 0.4f - 0.06f * i, at: i * 0.026f)),
    ]);
}
