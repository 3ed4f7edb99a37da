using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Scrolls the pattern of one renderer of its object. Other renderers that share the material stand still.</summary>
public sealed class UVscroll : Behaviour
{
    private Drawn rend = null!;

    /// <summary>Which of the object's renderers; each has one material.</summary>
    public int MaterialId { get; init; }

    // Repeats of the pattern a second.
    public float ScrollSpeedX { get; init; } = 0.5f;
    public float ScrollSpeedY { get; init; } = 0.5f;

    protected override void OnStart() => rend = Object.Behaviours.OfType<Drawn>().ElementAt(MaterialId);

    protected override void OnUpdate()
        => rend.OwnMaterial.Set("_MainTexture", new Vector2(ScrollSpeedX, ScrollSpeedY) * (float)Show.Clock.Now);
}
