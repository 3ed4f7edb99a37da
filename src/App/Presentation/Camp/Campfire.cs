using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A fire whose tongues and light flicker, with sparks rising from it.</summary>
public sealed class Campfire : Behaviour
{
    private const float Brightness = 1.25f;

    /// <summary>Place along x and z, and size.</summary>
    private static readonly (float X, float Z, float Size)[] tongues = [(0, 0.04f, 0.92f), (-0.19f, -0.06f, 0.56f), (0.2f, -0.04f, 0.62f)];

    private static readonly ParticleLook sparks = new()
    {
        Shape = Bits.Mote, Loops = true, Rate = 11, Lifetime = (1.2f, 2.6f), Speed = (0.6f, 1.3f), Size = (0.035f, 0.07f),
        EmitterRadius = 0.2f, Spread = 20, Drag = 0.3f, Spin = 200, StartColor = Color.Hex(0xFFD070), OtherColor = Color.Hex(0xFF8A3A),
    };

    private static readonly ParticleLook licks = new()
    {
        Shape = CampModels.Flame, Loops = true, Rate = 6, Lifetime = (0.35f, 0.55f), Speed = (1, 1.5f), Size = (0.2f, 0.34f),
        EmitterRadius = 0.14f, Spread = 10,
    };

    private readonly SceneObject[] flames;
    private readonly Lamp lamp;

    private Campfire(SceneObject fire)
    {
        fire.Add(new MeshRenderer(CampModels.Hearth));
        flames = Array.ConvertAll(tongues, tongue => new SceneObject("Flame", fire) { LocalPosition = new(tongue.X, 0.1f, tongue.Z) });
        foreach (var flame in flames)
            flame.Add(new MeshRenderer(CampModels.Flame));
        var heart = new SceneObject("Heart", fire) { LocalPosition = new(0, 0.7f, 0) };
        lamp = heart.Add(new Lamp { Color = Color.Hex(0xFFBE60), Reach = 4.6f });
        heart.Add(new ParticleSystem(sparks) { PlaysOnWake = true });
        heart.Add(new ParticleSystem(licks) { PlaysOnWake = true });
    }

    /// <summary>From 0 to 1; what glows with the fire follows it.</summary>
    public static float Flicker => Noise.At((float)(Show.Clock.Unscaled % 1000) * 5, 0.5f);

    public static SceneObject Create(SceneObject parent)
    {
        var fire = new SceneObject("Campfire", parent);
        fire.Add(new Campfire(fire));
        return fire;
    }

    protected override void OnUpdate()
    {
        var time = (float)(Show.Clock.Unscaled % 1000);
        lamp.Strength = Brightness * (0.75f + 0.5f * Flicker);
        for (var i = 0; i < flames.Length; i++)
        {
            var stretch = 0.6f + 0.8f * Noise.At(time * 5.5f, i * 3.3f + 0.5f);
            var lean = (Noise.At(i * 2.7f + 0.5f, time * 3) - 0.5f) * 36 - tongues[i].X * 70;
            flames[i].LocalScale = tongues[i].Size * new Vector3(1 / MathF.Sqrt(stretch), stretch, 1);
            flames[i].LocalRotation = Angles.Euler(0, 0, lean);
        }
    }
}
