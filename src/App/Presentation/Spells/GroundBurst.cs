using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// <summary>A blow on the ground: a ring and debris as wide as the blow, and stones or ice that stand up for a moment.</summary>
public sealed class GroundBurst
{
    private readonly VFX debris;
    private readonly Outcrop outcrop;
    private readonly float stay;

    /// <summary>The swarms are described for a radius of 1; `height` is the share of their usual height that they reach.</summary>
    private GroundBurst(SceneObject parent, Outcrop outcrop, float stay, float height, params ParticleLook[] swarms)
    {
        Object = new SceneObject("Burst", parent);
        debris = new EffectLook(swarms).ToTemplate().Copy(new SceneObject("Debris", Object) { LocalScale = new(1, height, 1) }).Get<VFX>()!;
        this.outcrop = Object.Add(outcrop);
        this.stay = stay;
    }

    public SceneObject Object { get; }

    /// <summary>The burst where the Warrior lands. He stands in the middle, so everything stays low.</summary>
    public static GroundBurst Landing(SceneObject parent) => new(parent,
        new Outcrop(SpellModels.Slab, 14) { Band = (.42f, .78f), Size = (.34f, .66f), Lean = 38 }, stay: .4f, height: .35f,
        Ring(0xFFFFFF, 1, .26f), Ring(0x9FE4FF, .8f, .4f), Dust(0xFFF0D8, 0xD9B48A), Chips(Bits.Stone, 0xD0D3DF, 0x9A7A5A));

    /// <summary>The ring of stones in which the golem stands up.</summary>
    public static GroundBurst Stones(SceneObject parent) => new(parent,
        new Outcrop(SpellModels.Slab, 8) { Band = (.96f, 1), Size = (.6f, .95f), Lean = 10 }, stay: .6f, height: 1,
        Ring(0x7CFFE4, 1.3f, .35f), Dust(0xFFF0D8, 0xD9B48A), Chips(Bits.Stone, 0xD0D3DF, 0x9A7A5A),
        Beams(0x5FE0D0) with { Size = (.2f, .3f), Speed = (2, 4) });

    /// <summary>The burst of a Winter Seed.</summary>
    public static GroundBurst Ice(SceneObject parent) => new(parent,
        new Outcrop(SpellModels.Icicles, 22) { Band = (.1f, .92f), Size = (.6f, 1.3f), Lean = 30 }, stay: .45f, height: 1,
        Ball(0xFFFFFF, .45f, .12f), Ring(0xEAFBFF, 1, .3f), Dust(0xFFFFFF, 0xB8ECFF), Chips(SpellModels.Snowflake, 0xFFFFFF, 0x9FEBFF));

    public void Play(float radius)
    {
        debris.PlayWithRadius(radius);
        outcrop.Play(radius, spreadSeconds: .12f, stay);
    }

    public void Clear() => debris.Silence();

    /// <summary>Dust that rolls outward along the ground, and soon leaves the figure in the middle in sight.</summary>
    private static ParticleLook Dust(uint one, uint other) => Tinted(Puff, one, other) with
    {
        Burst = 22, Spread = 92, EmitterRadius = .3f, Speed = (2.4f, 4), Drag = 4, Size = (.055f, .11f),
    };

    private static ParticleLook Chips(Model shape, uint one, uint other) => Tinted(BoneChips, one, other) with
    {
        Shape = shape, Burst = 14, Spread = 50, EmitterRadius = .4f, Speed = (1.8f, 3.2f), Gravity = 7, Size = (.06f, .12f),
    };
}
