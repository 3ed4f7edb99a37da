using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>An effect tinted by its caller, for example with an item's rarity or an element.</summary>
public sealed class CustomColorVFX : VFX
{
    public void SetParticlesStartColor(Color color)
    {
        foreach (var system in Particles)
            (system.StartColor, system.OtherColor) = (color, null);
    }
}
