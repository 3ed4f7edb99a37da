using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A bent line through its points, smooth or as a bolt of lightning.
/// Takes _Color, _Alpha and, for bolts, _XOffset, _ImageIndex (another zigzag for each) and _FadeValue (how ragged, 0.4 to 0.6).
/// </summary>
public sealed class LineRenderer : Drawn
{
    /// <summary>In world space.</summary>
    public Vector3[] Points { get; set; } = new Vector3[4];
    public float Width { get; set; } = 0.12f;

    /// <summary>The share of the width at each share of the way; null is the same width throughout.</summary>
    public Func<float, float>? Profile { get; set; }
    public bool IsBolt { get; set; }

    protected internal override void OnWorldShifted(Vector3 shift)
    {
        foreach (ref var point in Points.AsSpan())
            point += shift;
    }
}
