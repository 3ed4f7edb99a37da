using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The parts that several reward chests share. They take the sculptor's current colour unless they name their own.</summary>
internal static class ChestParts
{
    public const float W = ChestModel.Width, H = ChestModel.Height, D = ChestModel.Depth;
    public const float Front = -D / 2;

    extension(Sculptor s)
    {
        /// <summary>The upper half of a lying barrel, along x.</summary>
        public Sculptor Vault(float x, float width, float depth, float height, int sides = 20)
        {
            var (half, edge) = (width / 2, MathF.Min(.04f, width / 3));
            return s.Bent(
                barrel => barrel.At(x, 0, 0).Turn(0, 0, 90).Size(height, 1, depth / 2)
                    .Lathe(sides, (0, -half), (.9f, -half), (.93f, -half), (1, edge - half), (1, half - edge), (.93f, half), (.9f, half),
                        (0, half)),
                at => at with { Y = MathF.Max(at.Y, .02f) });
        }

        /// <summary>Four bars around the body's outline.</summary>
        public Sculptor Frame(float y, float height, float thickness = .14f, float beyond = .04f)
        {
            var (width, depth) = (W + 2 * beyond, D + 2 * beyond);
            foreach (var side in (float[])[-1, 1])
            {
                s.At(0, y, side * (depth - thickness) / 2).Box(width, height, thickness, .04f, steps: 2);
                s.At(side * (width - thickness) / 2, y, 0).Box(thickness, height, depth, .04f, steps: 2);
            }
            return s;
        }

        /// <summary>Calls `part` at each corner of the body.</summary>
        public Sculptor AtCorners(float y, float inset, Action<Sculptor> part)
        {
            foreach (var z in (float[])[-1, 1])
                s.Both(right => part(right.At(W / 2 - inset, y, z * (D / 2 - inset))));
            return s;
        }

        /// <summary>The dark inside of a body (at its rim) or of a lid (at 0).</summary>
        public Sculptor Hollow(float y, uint color = 0x3A2218)
            => s.Painted(inside => inside.Ink(color, color).At(0, y, 0).Box(W - .16f, .02f, D - .16f, .01f));

        public Sculptor Stud(float x, float y, float z, float radius = .04f) => s.At(x, y, z).Ball(radius, 8, 5);

        public Sculptor Keyhole(float y, float z) => s.Painted(hole => hole
            .Ink(Eye, Eye).At(0, y + .03f, z).Size(1, 1, .3f).Ball(.055f, 10, 6).At(0, y - .045f, z).Box(.07f, .12f, .03f, .01f, .5f));

        /// <summary>A cut stone that faces -z.</summary>
        public Sculptor Jewel(float x, float y, float z, float radius, int sides = 6)
            => s.Carved(gem => gem.At(x, y, z).Turn(-90, 0, 0)
                .Lathe(sides, (radius, 0), (radius * .6f, radius * .5f), (0, radius * .55f)));

        /// <summary>A ring on each side to carry the chest by.</summary>
        public Sculptor Handles(float y)
            => s.Both(side => side.Stud(W / 2 + .02f, y + .12f, 0, .07f).At(W / 2 + .07f, y, 0).Turn(0, 0, 100).Ring(.14f, .032f));
    }

    /// <summary>A point on a vault, from 0 degrees at its front edge to 180 at its back.</summary>
    public static Vector3 OnVault(float x, float degrees, float height, float depth = D)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
        return new Vector3(x, sine * height, -cosine * depth / 2);
    }
}
