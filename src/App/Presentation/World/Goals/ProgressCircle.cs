using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// A friendly circle with a ring of beads that light up clockwise. It does not fill from the middle: only warnings do that.
/// Its diameter is the object's scale.
/// </summary>
public sealed class ProgressCircle : Behaviour
{
    private const int Count = 28;

    /// <summary>As shares of the diameter.</summary>
    private const float Inset = 0.44f, Unlit = 0.036f, Lit = 0.075f;

    private const float Opacity = 0.24f;

    private static readonly Color dull = Color.Hex(0x8A84A8);

    private readonly Material litLook = new(), unlitLook = new();
    private readonly MeshRenderer[] beads = new MeshRenderer[Count];
    private GroundMark background = null!;
    private Color color;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < Count; i++)
            {
                var isLit = i < (int)(value * Count);
                beads[i].Material = isLit ? litLook : unlitLook;
                beads[i].Object.LocalScale = new Vector3(isLit ? Lit : Unlit);
            }
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            color = value;
            background.OwnMaterial.Set("_Color", value.WithAlpha(Opacity));
            litLook.Set("_Color", value);
        }
    }

    public static ProgressCircle Lay(SceneObject root, Color color, float diameter)
    {
        var place = new SceneObject("Circle", root) { LocalScale = new Vector3(diameter) };
        var circle = place.Add(new ProgressCircle { background = place.Add(new GroundMark { Edge = MarkEdge.Dashed,
            Material = MarkLooks.Friend }) });
        for (var i = 0; i < Count; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Count);
            circle.beads[i] = place.AddMesh(GoalModels.Bead, new Vector3(sine, 0, cosine) * Inset);
        }
        circle.unlitLook.Set("_Color", dull);
        circle.Color = color;
        circle.Progress = 0;
        return circle;
    }

    /// <summary>Replaces the change that is under way.</summary>
    public void Change(Color to, float diameter, float seconds)
    {
        Object.KillTweens();
        Object.TweenScale(diameter, seconds).Ease(Eases.OutBack);
        Show.Tweens.Value(Object, () => Color, value => Color = value, to, seconds, Color.Lerp);
    }
}
