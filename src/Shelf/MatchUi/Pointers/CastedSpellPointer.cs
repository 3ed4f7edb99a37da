/*
 * Draws a dashed circle on the ground and fades it in and out. OnWake creates the mark disabled,
 * so it must run before any other method here. Showing enables the mark and fades it from 0 to 1;
 * hiding fades it to 0 from the alpha it has reached.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A circle that appears where a spell was cast, and fades when it is over.</summary>
public sealed class CastedSpellPointer : Behaviour
{
    /// <summary>In seconds.</summary>
    private const float AREA_POINTER_FADE_DURATION = 0.3f;

    private GroundMark areaPointer = null!;
    private float alpha;

    /// <summary>Detaches the circle, so that it does not follow its owner.</summary>
    public void ShowPointerOnPlace(Vector3 endPosition, float radius)
    {
        areaPointer.Object.SetParent(null);
        areaPointer.Object.Position = endPosition;
        ShowPointer(radius);
    }

    public void ShowPointer(float radius)
    {
        ChangeRadius(radius);
        areaPointer.Enabled = true;
        SetAlpha(0);
        FadeTo(1);
    }

    public void ChangeRadius(float radius) => areaPointer.Radius = radius;

    public void HidePointer() => FadeTo(0);

    protected override void OnWake() => areaPointer = new SceneObject("Area", Object).Add(new GroundMark
    {
        Edge = MarkEdge.Dashed, Material = MarkLooks.Friend, Enabled = false,
    });

    /// <summary>
    /// A detached circle is no longer this object's child, so it has to be destroyed explicitly.
    /// </summary>
    protected override void OnDestroyed() => areaPointer.Object.Destroy();

    private void FadeTo(float target)
    {
        // Ends a running fade first, or two tweens would write the alpha at once.
        Show.Tweens.Kill(areaPointer);
        Show.Tweens.Value(areaPointer, () => alpha, SetAlpha, target, AREA_POINTER_FADE_DURATION);
    }

    /// <summary>
    /// Keeps the value in the field as well, because the next fade starts from it.
    /// </summary>
    private void SetAlpha(float value) => areaPointer.OwnMaterial.Set("_Alpha", alpha = value);
}
