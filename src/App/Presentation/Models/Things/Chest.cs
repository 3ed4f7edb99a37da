/*
 * Sculpts a treasure chest as separate body, lid and hoard models, and stands body and lid up as
 * scene objects. The front faces -z. The lid is modelled from its hinge forwards, so that turning
 * its object swings it open, and Hinge and Opening tie the parts to the body's measures.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The chest's models. The lid's origin is its hinge, the hoard's the middle of the opening.</summary>
public static class Chest
{
    /// <summary>
    /// Hinge's z is half the body's depth of .92. Opening's height is the top of the dark slab, .62
    /// + .02.
    /// </summary>
    public static readonly Vector3 Hinge = new(0, .66f, .46f), Opening = new(0, .64f, 0);

    private const uint Lacquer = 0xC8444C, Velvet = 0x5A3A86;

    public static readonly Model Body = new("Chest", s =>
    {
        s.Ink(Lacquer, DeepRed).At(0, .32f, 0).Box(1.36f, .6f, .92f, .05f);
        // The body is a solid box; this slab stands in for its hollow. Its edges run under the
        // gold rails, so no gap shows.
        s.Ink(0x44285A, 0x44285A).At(0, .62f, 0).Box(1.24f, .04f, .8f, .01f);
        s.Ink(Gold, GoldShade).At(0, .08f, 0).Box(1.42f, .14f, .98f, .04f).At(0, .46f, -.48f).Box(.3f, .3f, .08f, .04f);
        s.Both(side => side.At(.52f, .3f, 0).Box(.15f, .58f, .98f, .04f).At(.66f, .62f, 0).Box(.11f, .12f, .98f, .03f));
        s.At(0, .62f, -.44f).Box(1.42f, .12f, .11f, .03f).At(0, .62f, .44f).Box(1.42f, .12f, .11f, .03f);
        s.Painted(hole => hole.Ink(Eye, Eye).At(0, .44f, -.52f).Size(.8f, 1.4f, .4f).Ball(.055f, 7, 5));
    }) { StandsOut = true };

    public static readonly Model Lid = new("ChestLid", s =>
    {
        // Squeezes a whole lying cylinder into a vault: height .46 becomes .391, while everything
        // that would end below .04 is pressed flat there.
        s.Bent(vault =>
        {
            vault.Ink(Lacquer, Lacquer).At(0, 0, -.46f).Turn(0, 0, 90)
                .Lathe(20, (0, -.68f), (.42f, -.68f), (.46f, -.64f), (.46f, .64f), (.42f, .68f), (0, .68f));
            foreach (var x in new[] { -.52f, 0, .52f })
                vault.Ink(Gold, Gold).At(x, 0, -.46f).Turn(0, 0, 90).Lathe(20, (.45f, -.08f), (.5f, -.06f), (.5f, .06f), (.45f, .08f));
        }, at => at with { Y = MathF.Max(at.Y * .85f, .04f) });
        s.Ink(Gold, Gold).At(0, .05f, -.46f).Box(1.42f, .1f, .98f, .03f).At(0, .1f, -.94f).Box(.24f, .24f, .1f, .04f);
        // Reaches down to -.015, just below the gold rim's underside at 0, so it shows when the
        // lid is open.
        s.Painted(lining => lining.Ink(Velvet, Velvet).At(0, 0, -.46f).Box(1.18f, .03f, .74f, .01f));
    }) { StandsOut = true, HasSpot = false };

    /// <summary>Coins and two gems, low enough to fit under the lid.</summary>
    public static readonly Model Hoard = new("Hoard", s =>
    {
        // The mound is .58 by .368 from its middle, which keeps it within the slab's .62 by .4.
        s.Glow(0xF0A030, .3f).Size(1.45f, .6f, .92f).Ball(.4f, 12, 6, .5f);
        foreach (var at in Strew.Disc(13, 1))
            s.Glow(at.Index % 3 == 0 ? 0xFFF0A0u : 0xFFD040u, .35f).At(at.X * .48f, .27f - at.Index * .014f, at.Z * .27f)
                .Turn(at.Luck * 50 - 35, at.Turn, 0).Lathe(9, (0, -.02f), (.12f, -.02f), (.12f, .02f), (0, .02f));
        foreach (var (x, ink) in new[] { (-.26f, 0x5BBEF6u), (.3f, 0xFF6A9Au) })
            s.Glow(ink, .4f).Carved(gem => gem.At(x, .24f, x * -.3f).Lathe(5, (0, -.1f), (.13f, .03f), (0, .12f)));
    }) { CastsShadow = false, StandsOut = true };

    public static SceneObject Stand(SceneObject parent)
    {
        var body = new SceneObject("Chest", parent);
        body.Add(new MeshRenderer(Body));
        // Placed at the hinge as a child of the body, so it follows the chest and turns about its
        // back edge.
        new SceneObject("Lid", body) { LocalPosition = Hinge }.Add(new MeshRenderer(Lid));
        return body;
    }
}
