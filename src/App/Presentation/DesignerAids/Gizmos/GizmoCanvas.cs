using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Draws all gizmos of the loaded scenes. F4 switches them on and off.</summary>
public sealed class GizmoCanvas : Graphic
{
    /// <summary>Below the controls and bars.</summary>
    private const int SortingOrder = -1;

    private readonly List<Label> labels = [];

    public GizmoPen Pen { get; } = new();
    public bool IsShown { get; set; }

    /// <summary>Creates the canvas, and the gizmos that belong to the match as a whole.</summary>
    public static GizmoCanvas Create()
    {
        var gizmos = Canvas.Create("Gizmos", SortingOrder).Rect.AddRect("Shapes").Object;
        gizmos.Add<RuntimeNavMeshGizmos>();
        gizmos.Add<RuntimeCollidersGizmos>();
        gizmos.Add(new DangerMarkerGizmos { OnlyWhenSelected = false, Color = Palette.Wound.Full });
        gizmos.Add<JexAIDebugger>();
        return gizmos.Add<GizmoCanvas>();
    }

    protected override void OnUpdate() => IsShown ^= Show.Devices.WentDown(Key.F4);

    protected override void OnLateUpdate()
    {
        if (CameraView.Main is not { } camera || (!IsShown && Pen.Triangles.Count == 0))
            return;
        Pen.Begin(camera);
        foreach (var gizmo in IsShown ? Show.Scenes.FindAll<Gizmo>() : [])
            gizmo.Draw(Pen);
        ShowTexts();
    }

    protected override void Draw(Brush brush, Area area)
    {
        Vector2 Place(Vector2 share) => area.Center + (share - new Vector2(0.5f)) * new Vector2(area.Width, area.Height);
        foreach (var (a, b, c, color) in Pen.Triangles)
            brush.Triangle(Place(a), Place(b), Place(c), color, color, color);
    }

    private void ShowTexts()
    {
        while (labels.Count < Pen.Texts.Count)
            labels.Add(Rect.AddLabel("Text", "", 24));
        for (var i = 0; i < labels.Count; i++)
        {
            labels[i].Object.Active = i < Pen.Texts.Count;
            if (i >= Pen.Texts.Count)
                continue;
            labels[i].Text = Pen.Texts[i].Text;
            labels[i].Rect.PinCenter(Pen.Texts[i].Place, 0, 0, 600, 30);
        }
    }
}
