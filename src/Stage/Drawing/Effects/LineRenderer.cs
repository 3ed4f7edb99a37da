using System.Numerics;

namespace Cairnfall.Stage;

/// A bent line through its points, smooth or as a bolt of lightning.
/// Takes _Color, _Alpha and, for bolts, _XOffset, _ImageIndex (another zigzag for each) and _FadeValue (how ragged, 0.4 to 0.6).
public sealed class LineRenderer : Drawn
{
    /// In world space.
    public Vector3[] Points { get; set; } = new Vector3[4];
    public float Width { get; set; } = 0.12f;

    /// The share of the width at each share of the way; null is the same width throughout.
    public Func<float, float>? Profile { get; set; }
    public bool IsBolt { get; set; }

    protected internal override void OnWorldShifted(Vector3 shift)
    {
        foreach (ref var point in Points.AsSpan())
            point += shift;
    }
}
