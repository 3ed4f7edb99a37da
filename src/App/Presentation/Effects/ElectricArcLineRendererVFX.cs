using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A lightning arc from its own position to a target, with a random zigzag.</summary>
public sealed class ElectricArcLineRendererVFX : VFX
{
    private readonly MaterialInputs propertyBlock = new();
    private LineRenderer? lineRenderer;

    /// <summary>In seconds, give or take a tenth.</summary>
    public float FadeDuration { get; init; } = 0.3f;

    public void SetEnemyPosition(Vector3 enemyPosition, Random random)
    {
        var start = Object.Position;
        var way = enemyPosition + Vector3.UnitY - start;
        var hill = random.Next(100);
        var bend = MathF.Min(way.Length() / 3, 1) * 1.8f + 0.2f;
        var side = Vector3.Cross(way, Vector3.UnitY) * bend;
        lineRenderer!.Points =
        [
            start,
            start + way * 0.33f + side * (Noise.At(hill, 0) - 0.5f),
            start + way * 0.66f + side * (Noise.At(0, hill) - 0.5f),
            start + way,
        ];
        Lightning.Reshape(propertyBlock, random);
        propertyBlock.Set("_Alpha", 1f);
    }

    public void PlayFadeAnimation(Random random)
    {
        var (alpha, seconds) = (1f, FadeDuration + random.Next(-10, 10) / 100f);
        Show.Tweens.Value(Object, () => alpha, value => propertyBlock.Set("_Alpha", alpha = value), 0, seconds)
            .Ease(Eases.InSine).OnDone(new HeldVFX(this).Release);
    }

    protected override void OnWake()
    {
        base.OnWake();
        lineRenderer = Object.GetFirstBelow<LineRenderer>()!;
        lineRenderer.Values = propertyBlock;
    }
}
