using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The particles around a champion or a frog that carries an element. Each element has a shape and a motion of its own.
/// `radius` is in the units of the object that it surrounds.
/// </summary>
public sealed class ElementAura(SceneObject around, float radius = .62f)
{
    private static readonly ParticleLook aura = new() { Shape = Bits.Mote, Loops = true, Spread = 100, Over = .7f };

    private static readonly Dictionary<ModifierType, ParticleLook> looks = new()
    {
        [ModifierType.FireElemental] = Swarms.Tinted(aura, 0xFFA030, 0xE8381E) with
        {
            Rate = 30, Lifetime = (.45f, .75f), Speed = (0, .3f), Size = (.24f, .42f), Gravity = -4.5f, SizeAtBirth = .4f,
        },
        [ModifierType.IceElemental] = Swarms.Tinted(aura, 0xFFFFFF, 0x7FE3FF) with
        {
            Shape = Bits.Star, Rate = 13, Lifetime = (.9f, 1.4f), Speed = (.3f, .6f), Size = (.16f, .26f),
            Gravity = .9f, Spin = 120, SizeAtBirth = .2f,
        },
        [ModifierType.ElectricElemental] = Swarms.Tinted(aura, 0xFFF070, 0xF0C010) with
        {
            Shape = Bits.Spark, Rate = 36, Lifetime = (.08f, .18f), Speed = (1.5f, 3), Size = (.18f, .3f), Stretch = 2,
        },
        [ModifierType.CorruptionElemental] = Swarms.Tinted(aura, 0xC88CFF, 0x6A3CB0) with
        {
            Shape = Bits.Puff, Rate = 16, Lifetime = (.6f, .9f), Speed = (.5f, 1), Size = (.1f, .19f), Gravity = 4, SizeAtBirth = .3f,
        },
    };

    private SceneObject? shown;

    public void SetVisible(bool isVisible) => shown?.Active = isVisible;

    /// <summary>Replaces the aura; anything but an element leaves none.</summary>
    public void Show(ModifierType element)
    {
        shown?.Destroy();
        shown = null;
        if (!looks.TryGetValue(element, out var look))
            return;
        shown = new SceneObject("Element", around);
        shown.Add(new ParticleSystem(look) { PlaysOnWake = true, EmitterRadius = radius });
    }
}
