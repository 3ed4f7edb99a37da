/*
 * Builds small flat plants, leaves and stones to be scattered over open ground, as static models.
 * Trefoils, Blossoms, Fallen and Plates are patterns that the fields fill with a name and colours;
 * Ivy is drawn by itself. The patterns for plants take places from Strew.Disc and use the index of
 * a place to vary size and colour, so changing a count also changes the smallest size.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Inlay;

namespace Cairnfall.App.Presentation;

/// <summary>Flat details for open ground, up to three units across. They stay close to the ground's own brightness.</summary>
internal static class Patches
{
    public static readonly Model
        Clover = Trefoils("Clover", 0x52A048, 0x9CD860), Sorrel = Trefoils("Sorrel", 0x3F8858, 0x84C870),
        Daisies = Blossoms("Daisies", 0xF4F8DC, 0xF5CC48, 0x62AC48), Buttercups = Blossoms("Buttercups", 0xEEE060, 0xD0A83C, 0x62AC48),
        Violets = Blossoms("Violets", 0x9CA8E8, 0xE8E8C8, 0x3F8858), Heath = Blossoms("Heath", 0xC8A0D0, 0x9670B0, 0x527C58),
        Autumn = Fallen("Autumn", 0xC8A848, 0xB4843E, 0x94B050), Gold = Fallen("GoldLeaves", 0xE0BC50, 0xD49444, 0xC0B454),
        Cinders = Fallen("Cinders", 0x8E7E88, 0x5C5064, 0xC08468),
        Petals = Fallen("Petals", 0xE8C4D8, 0xD8A8C8, 0xE8DCD8),
        Bedrock = Plates("Bedrock", new Tones(0x98AC88, 0x849C80, 0x5C8860)),
        Crust = Plates("Crust", new Tones(0x7C7488, 0x6C667C, 0x484258)),
        OldStones = Plates("OldStones", new Tones(0x8CA490, 0x7A9488, 0x3C6C50));

    public static readonly Model Ivy = Of("Ivy", s =>
    {
        Vector2[] stem = [new(-1.2f, -.3f), new(-.7f, .05f), new(-.15f, -.12f), new(.35f, .1f), new(.8f, .45f), new(1.3f, .35f)];
        // Leaves shrink along the stem, from .58 to .38 on the upper layer, so the order of the
        // joints decides which end looks young.
        foreach (var (i, joint) in stem.Index())
        {
            s.Ink(i % 2 == 0 ? 0x84C864u : 0x6CB85Cu, 0x4C9854).At(joint.X, 0, joint.Y);
            s.Turn(0, 10 + i * 9, 0).Leaf(2, .58f - i * .04f, .4f - i * .03f);
            s.Turn(0, 150 - i * 7, 0).Leaf(1, .54f - i * .04f, .36f - i * .03f);
        }
        s.At(0, 0, 0).Ink(0x3A7448, 0x3A7448).Streak(0, .13f, stem);
    });

    private static Model Trefoils(string name, uint dark, uint light) => Of(name, s =>
    {
        foreach (var at in Strew.Disc(11, 1.15f))
        {
            var (ink, size) = (at.Index % 3 == 1 ? light : dark, .135f - at.Index * .005f);
            // The leaves' middles lie one leaf radius from the centre, so the three discs meet
            // there. They overlap on one layer, which doesn't show as they share an ink. Only the
            // centre's z is squeezed by .8, so the patch is oval but the leaves stay round.
            foreach (var leaf in Strew.Ring(3, size, at.Turn))
                s.Ink(ink, ink).At(at.X + leaf.X, 0, at.Z * .8f + leaf.Z).Disc(0, size, 6);
        }
    });

    private static Model Blossoms(string name, uint petals, uint heart, uint leaves) => Of(name, s =>
    {
        foreach (var at in Strew.Disc(10, 1.2f))
        {
            var size = .125f - at.Index * .006f;
            s.At(at.X + at.Luck * .3f, 0, at.Z * .75f).Turn(0, at.Turn, 0)
                .Ink(heart, heart).Disc(2, size * .4f, 4).Ink(petals, petals).Disc(1, size, 5)
                .Ink(leaves, leaves).Leaf(0, .36f, .17f).Turn(0, at.Turn + 130, 0).Leaf(0, .3f, .15f);
        }
    });

    private static Model Fallen(string name, params uint[] inks) => Of(name, s =>
    {
        foreach (var at in Strew.Disc(22, 1))
        {
            // Needs at least one ink, as the index is divided by their number. With three inks, as
            // the fields above give, ink and layer change in step: the first ink lies lowest and
            // the third on top.
            var (ink, spread) = (inks[at.Index % inks.Length], .6f + at.Index * .035f);
            s.Ink(ink, ink).At(at.X * spread, 0, at.Z * spread * .8f).Turn(0, at.Luck * 900, 0)
                .Leaf(at.Index % 3, .34f - at.Index * .006f, .19f);
        }
    });

    /// <summary>Flat stones that have sunk into the turf.</summary>
    private static Model Plates(string name, Tones stone) => Of(name, s =>
    {
        (float X, float Z, float Radius)[] plates =
            [(-.3f, .1f, .72f), (.72f, .42f, .44f), (.52f, -.52f, .4f), (-.5f, -.85f, .24f), (1.2f, -.15f, .17f)];
        // The stone and its darker edge get the same last two arguments and differ only in radius,
        // by .05. Change them together, or the edge may no longer follow the stone.
        foreach (var (i, (x, z, radius)) in plates.Index())
            s.At(x, 0, z).Turn(0, i * 50, 0).Ink(i % 2 == 0 ? stone.Light : stone.Base, stone.Base).Disc(1, radius, 7, .2f, i)
                .Ink(stone.Shade, stone.Shade).Disc(0, radius + .05f, 7, .2f, i);
        // A crack over the first and largest plate: its points lie within .72 of that plate's
        // middle.
        s.At(0, 0, 0).Streak(2, .07f, new(-.85f, .35f), new(-.5f, .1f), new(-.25f, .18f), new(0, -.05f));
    });
}
