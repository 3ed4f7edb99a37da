using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// A body's answer to a blow: in the same frame it is thrown back and squashed, stays so for a moment, and swings back softly.
/// It belongs to the figure, which it squashes, and moves the figure's holder.
/// </summary>
public sealed class Recoil : Behaviour
{
    /// <summary>Seconds for which the body stays thrown back, and in which it swings back.</summary>
    private const float Contact = 0.05f, Return = 0.26f;

    /// <summary>The share of its height that a body loses for each unit that it is thrown.</summary>
    private const float Squash = 0.6f;

    private float time = Contact + Return, flattened;
    private Vector3 push, size;

    /// <summary>`direction` is a unit vector in the world; zero, for a blow from nowhere, only squashes. `reach` is in units.</summary>
    public void Throw(Vector3 direction, float reach)
    {
        if (time >= Contact + Return)
            size = Object.LocalScale;
        (time, push, flattened) = (0, direction * reach, Squash * reach);
    }

    protected override void OnLateUpdate()
    {
        if (time >= Contact + Return)
            return;
        var swing = SwingAt(time += Show.Clock.Delta);
        Object.LocalScale = size * (Vector3.One + flattened * swing * new Vector3(0.6f, -1, 0.6f));
        var holder = Object.Parent!;
        holder.LocalPosition = Vector3.Transform(push * swing, Quaternion.Inverse(holder.Parent!.Rotation));
    }

    /// <summary>The share of the push that is left: 1 during the contact; then it swings once past 0 and back.</summary>
    private static float SwingAt(float time)
    {
        var left = 1 - Math.Clamp((time - Contact) / Return, 0, 1);
        return left * left * MathF.Cos((1 - left) * 1.5f * MathF.PI);
    }
}
