using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Takes the colour of what it is about: the rarity of a found thing, an element.
public sealed class CustomColorVFX : VFX
{
    public void SetParticlesStartColor(Color color)
    {
        foreach (var system in Particles)
            (system.StartColor, system.OtherColor) = (color, null);
    }
}
