using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Shows where an enemy is about to charge: it lies on the ground under its owner and is full when the charge begins.
public sealed class NpcDirectionMarker : Behaviour
{
    /// Lerp rate of the turn, per second.
    private const float TurnSpeed = 10;

    private readonly GroundMark mark = new() { Shape = MarkShape.Lane, Material = MarkLooks.Danger, Enabled = false };
    private SceneObject? owner;

    public float DefaultWidth { get; set; } = 1;
    public float Range { get; set; }
    public Vector3 Dir3D { get; set; }

    /// From 0 to 1.
    public float Fill { get => mark.Fill; set => mark.Fill = value; }

    /// Detaches the marker, so that it does not turn with its owner.
    public void ShowPointer()
    {
        mark.Enabled = true;
        Object.SetParent(null);
        Object.LookAlong(Dir3D);
        SetPointerLength(Range);
    }

    public void HidePointer()
    {
        Fill = 0;
        mark.Enabled = false;
        Object.SetParent(owner);
    }

    public void SetPointerLength(float length) => (mark.Width, mark.Length) = (DefaultWidth, length);

    protected override void OnWake()
    {
        owner = Object.Parent;
        Object.Add(mark);
    }

    protected override void OnLateUpdate()
    {
        if (owner is not { IsDestroyed: false })
        {
            Object.Destroy();
            return;
        }
        if (!mark.Enabled)
            return;
        var now = Object.Rotation;
        Object.LookAlong(Dir3D);
        Object.Rotation = Quaternion.Slerp(now, Object.Rotation, MathF.Min(1, Show.Clock.Delta * TurnSpeed));
        Object.Position = owner.Position;
        SetPointerLength(Range);
    }
}
