using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A body that turns white for a moment: whoever sees it knows who was hit.
public sealed class BodyFlash : Behaviour
{
    // Seconds, and how white.
    private const float Length = 0.12f, Strength = 0.5f;

    private Drawn[] bodies = [];
    private float left;

    public void Flash() => left = Length;

    /// Light along its edges until it is black again.
    public void SetGlow(Color color)
    {
        foreach (var body in bodies)
            (body.Values ??= new MaterialInputs()).Set("_Glow_color", color);
    }

    protected override void OnWake() => bodies = [.. Object.GetBelow<Drawn>().Where(body => body is SkinnedRenderer or MeshRenderer)];

    protected override void OnLateUpdate()
    {
        if (left <= 0)
            return;
        left -= Show.Clock.Delta;
        foreach (var body in bodies)
            (body.Values ??= new MaterialInputs()).Set("_Blend", Math.Max(0, left) / Length * Strength);
    }
}
