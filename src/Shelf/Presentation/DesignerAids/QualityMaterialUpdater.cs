using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Gives a renderer the material that belongs to the player's graphics quality, once, when it wakes.</summary>
public sealed class QualityMaterialUpdater(MeshRenderer meshRenderer, params QualityMaterialUpdater.Changeable[] changeables) : Behaviour
{
    public sealed record Changeable(GraphicsQuality[] Quality, Material Material);

    /// <summary>None outside a match, which leaves the material as it is.</summary>
    public GraphicsQuality Quality { get; init; } = GameplayAPI.GraphicsQuality;

    protected override void OnWake()
    {
        if (Quality == GraphicsQuality.None)
            return;
        if (changeables.FirstOrDefault(row => row.Quality.Contains(Quality)) is { } changeable)
            meshRenderer.Material = changeable.Material;
        AppLog.Log($"Updated material for {Object.Name}");
    }
}
