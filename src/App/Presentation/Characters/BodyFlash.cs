using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Flashes a character's body white when it is hit.</summary>
public sealed class BodyFlash : Behaviour
{
    /// <summary>In seconds.</summary>
    private const float Length = 0.12f;

    private Drawn[] bodies = [];
    private float left;

    /// <summary>How white the body turns, from 0 to 1. Half white is already a blot without a face.</summary>
    public float Strength { get; set; } = 0.28f;

    public void Flash() => left = Length;

    /// <summary>Sets the rim light; black switches it off.</summary>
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
