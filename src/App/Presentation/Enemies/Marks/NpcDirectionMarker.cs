using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The lane along which an enemy will charge or lunge. It follows its owner until it is full, and then stays behind.</summary>
public sealed class NpcDirectionMarker : GroundWarning
{
    private Vector3 start;

    // In units.
    public float DefaultWidth { get; set; } = 1;
    public float Range { get; set; }
    public Vector3 Dir3D { get; set; }

    protected override MarkShape Shape => MarkShape.Lane;

    /// <summary>Fills over the seconds until the charge begins.</summary>
    public void ShowPointer(float seconds)
    {
        FillFor(seconds);
        SetPointerLength(Range);
        Place();
    }

    public void HidePointer() => SetActive(false);

    public void SetPointerLength(float length)
    {
        Mark.Width = DefaultWidth;
        Mark.Length = length;
    }

    protected override void OnWorldShifted(Vector3 shift) => start += shift;

    protected override void OnLateUpdate() => Place();

    private void Place()
    {
        if (Fill < 1)
            start = Object.Parent!.Position;
        SetPosition(start);
        Object.LookAlong(Dir3D);
    }
}
