using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>What a fully charged weapon shows. Each model is in the space of its hero's "Weapon" handle.</summary>
public static class ChargeModels
{
    /// <summary>Five arrows between the Hunter's fingers.</summary>
    public static readonly Model Fan = Glowing("ChargedFan", s =>
    {
        for (var arrow = -2; arrow <= 2; arrow++)
        {
            s.Glow(Gold).At(0, .42f, 0).Turn(180, 0, arrow * 13).Lathe(5, (0, 0), (.022f, .02f), (.022f, .72f));
            s.Glow(FlameCore).Lathe(5, (0, .68f), (.07f, .72f), (0, .94f));
        }
    });

    /// <summary>A sheath of white fire around the Warrior's blade.</summary>
    public static readonly Model Blade = Glowing("ChargedBlade", s => s.Glow(0xFFF8E0).At(0, 0, -.62f).Turn(90, 0, 0).Size(.5f, 1, 1)
        .Lathe(4, (0, 0), (.15f, .02f), (.18f, .72f), (.15f, .9f), (0, 1.22f)));

    /// <summary>A small ghost that sits on the Shaman's wand.</summary>
    public static readonly Model Spirit = Glowing("ChargedSpirit", s =>
    {
        s.Glow(0xB8FFF0).At(0, 0, .06f).Ball(.2f, 11, 7).Turn(90, 0, 0).Spike(.17f, .42f, 8);
        s.Ink(DeepTurquoise, DeepTurquoise).Both(eye => eye.At(.075f, -.17f, .06f).Ball(.05f, 7, 5).At(.075f, .17f, .06f).Ball(.05f, 7, 5));
    });

    private static Model Glowing(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };
}
