/*
 * Builds flat pictures of lost things, tracks and marks for open ground, each as one static model
 * with its own drawing callback. Shapes go on numbered layers: the object is on the upper ones,
 * and in most pictures a slightly larger or shifted copy in a ground colour lies beneath it as an
 * edge or shadow. Outlines used for both are kept in a local array, so that they change together.
 * Vector2 holds x and z here, which is why Y is passed as the third coordinate of At.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Inlay;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Flat details that tell of people and animals, such as lost things and tracks, for wide open ground. Like patches they stay close to the
/// ground's own brightness.
/// </summary>
internal static class Stories
{
    public static readonly Model Picnic = Of("Picnic", s =>
    {
        s.At(.34f, 0, .12f).Ink(0xC48C50, 0xA87040).Size(1.5f, 1, .8f).Disc(7, .1f, 8).At(.34f, 0, .12f).Ink(0xF0ECDC, 0xD8D4CC)
            .Disc(6, .24f, 12)
            .Ink(0xA89C7C, 0xA89C7C).Disc(5, .27f, 12);
        s.At(-.5f, 0, -.3f).Ink(0xC8645C, 0xA84C4C).Disc(6, .09f, 8).At(-.34f, 0, -.36f).Ink(0xD8B454, 0xB89040).Disc(6, .08f, 8);
        // Three rows of four squares, each .5 wide, cover 1 by .75 to each side of the middle.
        // Adding the row i / 4 shifts the pattern: squares 0 and 4 lie above each other and get 0
        // and 5, so one is light and one dark.
        for (var i = 0; i < 12; i++)
            s.At((i % 4 - 1.5f) * .5f, 0, (i / 4 - 1) * .5f).Ink((i + i / 4) % 2 == 0 ? 0xE6DCB8u : 0xBCA868u, 0xB8A46Cu)
                .Lay(3, new(-.25f, -.25f), new(-.25f, .25f), new(.25f, .25f), new(.25f, -.25f));
        // The hem stands out .07 beyond the squares on all sides, so it must grow with them.
        s.At(0, 0, 0).Ink(0xECE4C8, 0xD8CCA8).Lay(2, Rectangle(1.07f, .82f)).At(.04f, 0, -.06f).Ink(0x4E8C48, 0x4E8C48)
            .Lay(0, Rectangle(1.1f, .84f));
    });

    public static readonly Model Kite = Of("Kite", s =>
    {
        // The sail is four triangles around the point where the sticks cross. Opposite triangles
        // share their inks.
        Vector2 top = new(0, .85f), low = new(0, -.75f), left = new(-.58f, .2f), right = new(.58f, .2f), middle = new(0, .2f);
        s.Ink(0xF0E4C8, 0xF0E4C8).Lay(4, new(-.025f, -.75f), new(-.025f, .85f), new(.025f, .85f), new(.025f, -.75f))
            .Ink(0xD8B8D8, 0xC0A0C8).Lay(3, middle, left, top).Lay(3, middle, right, low)
            .Ink(0x9C84BC, 0x8874A8).Lay(3, middle, top, right).Lay(3, middle, low, left)
            .Ink(0x54885C, 0x54885C).Lay(0, top * 1.06f, right * 1.1f, low * 1.08f, left * 1.1f);
        Vector2[] tail = [new(0, -.75f), new(.22f, -1.05f), new(.02f, -1.35f), new(.3f, -1.6f)];
        s.Ink(0xECE0D0, 0xECE0D0).Streak(1, .07f, tail);
        // The first point of the tail is the kite's low corner, so it gets no bow.
        foreach (var at in tail[1..])
            s.At(at.X, 0, at.Y).Ink(0xD8A860, 0xC89048).Lay(2, default, new(-.15f, .1f), new(-.15f, -.1f))
                .Lay(2, default, new(.15f, .1f), new(.15f, -.1f));
    });

    /// <summary>A spiral of pebbles, laid from the middle outward.</summary>
    public static readonly Model Spiral = Of("Spiral", s =>
    {
        for (var i = 0; i < 19; i++)
        {
            // The turn from one pebble to the next shrinks from 43 degrees to 25 as the radius
            // grows, which keeps the outer pebbles from drifting far apart. With more than about
            // 40 pebbles the turn would become negative and the spiral would run back.
            var at = Polar(.1f + i * .052f, i * 44 - i * i * .55f);
            s.At(at.X, 0, at.Y).Ink(i % 3 == 0 ? 0xD4D0C8u : 0xB8BCB8u, 0xA8ACB0).Disc(1, .085f + i * .003f, 7, .2f, i)
                .At(at.X + .01f, 0, at.Y - .03f).Ink(0x607868, 0x607868).Disc(0, .1f + i * .003f, 7, .2f, i);
        }
    });

    public static readonly Model Molehills = Of("Molehills", s =>
    {
        Vector2[] run = [new(-1.2f, -.3f), new(-.45f, .25f), new(.4f, -.05f), new(1.15f, .4f)];
        foreach (var (i, at) in run.Index())
        {
            var size = .2f + i * .055f;
            // The hill and the grass around it share the number i + 5 and so differ only in size
            // and place; the fresh earth on top has its own.
            s.At(at.X - .04f, 0, at.Y + .05f).Ink(0xB49064, 0xA48058).Disc(3, size * .55f, 7, .25f, i)
                .At(at.X, 0, at.Y).Ink(0x9C7850, 0x8C6844).Disc(2, size, 9, .2f, i + 5)
                .At(at.X + .05f, 0, at.Y - .05f).Ink(0x5C7444, 0x5C7444).Disc(1, size * 1.12f, 9, .2f, i + 5);
        }
        // Reverse is called through Enumerable because run.Reverse() on an array can bind to the
        // span method, which reverses in place and returns nothing.
        s.At(0, 0, 0).Ink(0x7C8C4C, 0x7C8C4C).Streak(0, .12f, [.. Enumerable.Reverse(run)]);
    });

    /// <summary>A round shield and a spear, lost in a siege long ago.</summary>
    public static readonly Model LostShield = Of("LostShield", s =>
    {
        s.At(.1f, 0, .08f).Ink(0xB4B8C4, 0x8C90A0).Disc(7, .15f, 8).At(0, 0, 0).Ink(0x4C5064, 0x4C5064)
            .Streak(6, .08f, new(.62f, .3f), new(.3f, .16f), new(.2f, -.2f));
        // Each quarter has points every 30 degrees. With only its two ends, its edge would come as
        // near as .42 to the middle; so it stays beyond .57.
        for (var quarter = 0; quarter < 4; quarter++)
            s.Ink(quarter % 2 == 0 ? 0x8A70A4u : 0xD0BC98u, quarter % 2 == 0 ? 0x7A6494u : 0xBCA884u)
                .Lay(5, default, Polar(.6f, quarter * 90), Polar(.6f, quarter * 90 + 30), Polar(.6f, quarter * 90 + 60),
                Polar(.6f, quarter * 90 + 90));
        s.Ink(0x9498A8, 0x747888).Disc(4, .71f, 18).At(.04f, 0, -.05f).Ink(0x446C50, 0x446C50).Disc(3, .75f, 18);
        // The shaft ends at .55 and the head starts at .5 on the layer above, so no gap shows
        // between them.
        s.At(-1.05f, 0, -.35f).Turn(0, 64, 0).Ink(0xC4A06C, 0xA88454).Lay(1, Rectangle(.035f, .55f))
            .Ink(0xB4BCC8, 0xB4BCC8).Lay(2, new(-.09f, .5f), new(0, .76f), new(.09f, .5f));
    });

    public static readonly Model FairyRing = Of("FairyRing", s =>
    {
        foreach (var at in Strew.Ring(13, 1.05f))
        {
            // One luck sets both distance and size, so the larger caps stand further out: a luck
            // of 0 gives .97 and .09, a luck of 1 gives 1.13 and .16.
            var (x, z, size) = (at.X * (.92f + .16f * at.Luck), at.Z * (.92f + .16f * at.Luck), .09f + .07f * at.Luck);
            s.At(x - size * .3f, 0, z + size * .3f).Ink(0xF4E8D4, 0xF4E8D4).Disc(3, size * .3f, 5)
                .At(x, 0, z).Ink(at.Index % 4 == 0 ? 0xE0C090u : 0xD0907Cu, 0xB87868).Disc(2, size, 9).At(x + .02f, 0, z - .04f)
                .Ink(0x2E6650, 0x2E6650).Disc(1, size * 1.12f, 9);
        }
    });

    /// <summary>A wizard's hat with a bent tip.</summary>
    public static readonly Model Hat = Of("Hat", s =>
    {
        Vector2[] cone = [new(0, -.1f), new(-.52f, -.1f), new(-.34f, .5f), new(-.1f, .92f), new(.16f, .84f), new(.36f, .42f),
            new(.52f, -.1f)];
        // Overlaps the top of the cone on the same layer and in the same inks, so no seam shows.
        // Joined into one outline, the two would have an inward corner, while each alone is
        // convex.
        Vector2[] tip = [new(-.1f, .92f), new(.56f, 1.1f), new(.16f, .76f)];
        foreach (var (x, z, size) in new[] { (-.12f, .3f, .1f), (.2f, .52f, .07f), (-.02f, .74f, .05f) })
            s.At(x, 0, z).Ink(0xE4CC74, 0xD0B45C).Disc(7, size, 5);
        s.At(0, 0, 0).Ink(0xC8A050, 0xB08C48).Lay(6, new(-.5f, -.16f), new(-.46f, .1f), new(.46f, .1f), new(.5f, -.16f))
            .Ink(0x9488C0, 0x7468A4).Lay(5, cone).Lay(5, tip);
        // The flattened brim reaches .28 to each side in z. It lies under the cone, which hides
        // its far edge.
        s.At(0, 0, -.16f).Size(1, 1, .3f).Ink(0x7C70AC, 0x685C98).Disc(4, .94f, 18);
        s.At(.05f, 0, -.05f).Ink(0x2C5C4C, 0x2C5C4C).Lay(3, cone).Lay(3, tip).At(.05f, 0, -.22f).Size(1, 1, .3f).Disc(3, .96f, 18);
    });

    /// <summary>Somebody very heavy went this way.</summary>
    public static readonly Model TrollTracks = Of("TrollTracks", s =>
    {
        foreach (var side in (int[])[-1, 1])
        {
            var (x, z) = (side * .48f, side * .62f);
            for (var toe = 0; toe < 4; toe++)
            {
                // The toes point to -42, -14, 14 and 42 degrees, evenly about the foot's own line.
                // Another number of toes needs another first angle.
                var at = Polar(.56f, toe * 28 - 42);
                s.At(x + at.X, 0, z + at.Y).Ink(0x5E7848, 0x6C8850).Disc(1, .13f, 8).Ink(0x88A060, 0x88A060).Disc(0, .16f, 8);
            }
            s.At(x, 0, z - .02f).Size(.8f, 1, 1.1f).Ink(0x5E7848, 0x6C8850).Disc(1, .4f, 12, .1f, side + 2).Ink(0x88A060, 0x88A060)
                .Disc(0, .44f, 12, .1f, side + 2);
        }
    });

    public static readonly Model FrogTracks = Of("FrogTracks", s =>
    {
        for (var i = 0; i < 6; i++)
        {
            s.At((i % 2 - .5f) * .5f + MathF.Sin(i * .9f) * .2f, 0, i * .42f - 1.1f).Ink(0x407C4C, 0x407C4C);
            // The toes are 38 degrees apart, and the whole foot is turned by 12 degrees, to one
            // side for even steps and to the other for odd ones.
            foreach (var toe in (int[])[-38, 0, 38])
                s.Turn(0, toe + (i % 2 * 2 - 1) * 12, 0).Leaf(0, .32f, .1f);
        }
    });

    public static readonly Model Sundial = Of("Sundial", s =>
    {
        s.Ink(0x6C7080, 0x6C7080).Lay(6, new(-.04f, 0), new(.44f, .46f), new(.04f, -.02f)).Ink(0xD8B868, 0xB89850).Disc(7, .1f, 8);
        // Every third mark is wider, which gives four among the twelve.
        foreach (var at in Strew.Ring(12, .7f))
            s.At(at.X, 0, at.Z).Turn(0, at.Turn, 0).Ink(0x7C7C88, 0x7C7C88).Lay(6, Rectangle(at.Index % 3 == 0 ? .045f : .025f, .1f));
        s.At(0, 0, 0).Ink(0xCCC4B4, 0xB8B0A8).Disc(5, .86f, 16).Ink(0x94909C, 0x848090).Disc(4, 1.02f, 16, .06f).Ink(0x547858, 0x547858)
            .Disc(3, 1.07f, 16, .06f);
    });

    /// <summary>An old sea shell in a slab.</summary>
    public static readonly Model Fossil = Of("Fossil", s =>
    {
        var size = .3f;
        for (var i = 0; i < 12; i++)
        {
            // The distance from the middle is a fixed multiple of the size, so the coil winds
            // inward as size shrinks: from .525 at the first disc to about .08 at the last. Size
            // may only shrink after both discs have used it. Later discs lie higher, so the small
            // ones cover the large.
            var at = Polar(size * 1.75f, i * 38);
            s.At(at.X, 0, at.Y).Ink(i % 2 == 0 ? 0xD0C4B0u : 0xB8AC9Cu, 0x9C9088).Disc(3 + i, size, 10).Ink(0x6C6474, 0x6C6474)
                .Disc(2 + i, size * 1.14f, 10);
            size *= .84f;
        }
        s.At(0, 0, 0).Ink(0x9C98A0, 0x8C8894).Disc(1, 1.12f, 8, .18f, 3).Ink(0x58685C, 0x58685C).Disc(0, 1.18f, 8, .18f, 3);
    });

    /// <summary>Three scratches in the rock, of claws larger than a troll's.</summary>
    public static readonly Model Claws = Of("Claws", s =>
    {
        // i * i is 1 for both outer scratches, so they sit .18 lower in z than the middle one. The
        // lighter streak is wider, longer and a little shifted, so it shows as an edge around the
        // dark one.
        for (var i = -1; i <= 1; i++)
            s.At(i * .42f, 0, i * i * -.18f).Ink(0x443A50, 0x443A50).Streak(1, .2f, new(.2f, 1), new(.02f, .4f), new(-.06f, -.2f),
                new(0, -.85f))
                .At(i * .42f - .05f, 0, i * i * -.18f + .03f).Ink(0xA08C88, 0xA08C88)
                .Streak(0, .26f, new(.2f, 1.04f), new(.02f, .4f), new(-.06f, -.2f), new(0, -.9f));
    });
}
