using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The blast of a barrel, bomb or meteor, and the ragged scorch that it leaves for a few seconds.</summary>
internal static class PowderBlast
{
    private const float ScorchSeconds = 5;

    private static readonly Color soot = Color.Hex(0x3A2430, 0.3f);

    /// <summary>`height` is that of the blast's middle above the place.</summary>
    public static void Play(Vector3 place, float height, float radius)
    {
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.BarrelExplosion)?.Get(null, place + height * Vector3.UnitY)
            ?.PlayWithRadius(radius);
        var scorch = new SceneObject("Scorch") { Position = place }
            .Add(new GroundMark { Radius = radius, Reaches = Rays(radius), Fill = 1 });
        scorch.OwnMaterial.Set("_ColorB", Color.Clear);
        scorch.OwnMaterial.Set("_Color", soot);
        scorch.TweenColor("_Color", soot.WithAlpha(0), ScorchSeconds).Ease(Eases.InCubic).OnDone(scorch.Object.Destroy);
    }

    /// <summary>Every fourth ray is a spike. The first and the last one point the same way, and both are short.</summary>
    private static float[] Rays(float radius) =>
    [
        .. Enumerable.Range(0, GroundMark.Rays).Select(ray => radius * (ray % 4 == 2 ? Show.Chance.Integer(44, 70) / 100f : 0.36f)),
    ];
}
