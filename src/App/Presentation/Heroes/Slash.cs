using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The arc of a melee swing, sized to the attack's area.</summary>
public sealed class Slash : Behaviour
{
    /// <summary>Seconds of the swing and of its fade-out.</summary>
    private const float Cut = 0.11f, Fade = 0.22f;

    /// <summary>The inner radius as a share of the outer one, at first.</summary>
    private const float Width = 0.45f;

    private float time = Cut + Fade;

    /// <summary>In degrees; a negative angle swings from right to left.</summary>
    public required float Angle { get; init; }

    private Swoosh Swoosh => field ??= Object.Get<Swoosh>()!;

    /// <summary>Height in units; lean in degrees, so that no two cuts look alike.</summary>
    public static Slash Create(SceneObject figure, float radius, float angle, Color color, float height = 0.9f, float lean = 0)
    {
        var place = new SceneObject("Slash", figure)
        {
            LocalPosition = new Vector3(0, height, 0),
            LocalRotation = Angles.Euler(0, 0, lean),
        };
        var swoosh = place.Add(new Swoosh { Radius = radius, Enabled = false });
        swoosh.OwnMaterial.Set("_Color", color);
        return place.Add(new Slash { Angle = angle });
    }

    public void Play()
    {
        if (!IsDestroyed)
        {
            time = 0;
            Swoosh.Enabled = true;
        }
    }

    protected override void OnUpdate()
    {
        if (!Swoosh.Enabled)
            return;
        time += Show.Clock.Delta;
        var cut = Eases.OutQuad(Math.Min(1, time / Cut));
        var closed = Eases.InQuad(Math.Clamp(time / (Cut + Fade), 0, 1));
        (Swoosh.Head, Swoosh.Tail) = (Angle * (cut - 0.5f), Angle * (closed * 0.8f - 0.5f));
        // It thins out before it fades, so that it can be seen to its end.
        var gone = Math.Clamp((time - Cut) / Fade, 0, 1);
        Swoosh.InnerRadius = Swoosh.Radius * float.Lerp(Width, 1, gone * gone);
        Swoosh.OwnMaterial.Set("_Alpha", Math.Min(1, 3 * (1 - gone)));
        Swoosh.Enabled = time < Cut + Fade;
    }
}
