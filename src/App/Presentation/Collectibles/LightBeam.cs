using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A pointed beam of light that stands on its object and breathes: a coloured veil around a white core.</summary>
public sealed class LightBeam : Behaviour
{
    private const float Height = 5.5f;

    private LineRenderer veil = null!, core = null!;

    public Color Color
    {
        set => veil.OwnMaterial.Set("_Color", value.WithAlpha(0.55f));
    }

    public static LightBeam Raise(SceneObject parent, float height)
    {
        var place = new SceneObject("Beam", parent) { LocalPosition = new Vector3(0, height, 0) };
        var beam = place.Add(new LightBeam { veil = Line(place, 1.1f), core = Line(place, 0.36f) });
        beam.core.OwnMaterial.Set("_Color", Color.White.WithAlpha(0.8f));
        return beam;
    }

    protected override void OnLateUpdate()
    {
        var top = Height * Object.WorldScale * (1 + 0.08f * (float)Math.Sin(Show.Clock.Now * 4));
        Stretch(veil, top);
        Stretch(core, top * 0.8f);
    }

    private static LineRenderer Line(SceneObject place, float width)
        => new SceneObject("Line", place).Add(new LineRenderer { Width = width, Profile = share => MathF.Min(share * 12, 1 - share) });

    private void Stretch(LineRenderer line, float top)
    {
        for (var i = 0; i < line.Points.Length; i++)
            line.Points[i] = Object.Position + Vector3.UnitY * (top * i / (line.Points.Length - 1));
    }
}
