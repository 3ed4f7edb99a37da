using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Scrolls the pattern of one renderer of its object. Other renderers that share the material stand still.
public sealed class UVscroll : Behaviour
{
    private Drawn rend = null!;

    /// Which of the object's renderers; each has one material.
    public int MaterialId { get; init; }

    // Repeats of the pattern a second.
    public float ScrollSpeedX { get; init; } = 0.5f;
    public float ScrollSpeedY { get; init; } = 0.5f;

    protected override void OnStart() => rend = Object.Behaviours.OfType<Drawn>().ElementAt(MaterialId);

    protected override void OnUpdate()
        => rend.OwnMaterial.Set("_MainTexture", new Vector2(ScrollSpeedX, ScrollSpeedY) * (float)Show.Clock.Now);
}
