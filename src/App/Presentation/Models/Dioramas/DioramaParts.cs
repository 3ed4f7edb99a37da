using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The parts of dioramas. The camera looks along +z, so the front is at -z; the lawn is at y = 0.</summary>
internal static class DioramaParts
{
    extension(SceneObject set)
    {
        public SceneObject Put(Model model, float x = 0, float y = 0, float z = 0, float size = 1, float turn = 0)
        {
            set.Place(x, y, z, size, turn).Add(new MeshRenderer(model));
            return set;
        }

        /// <summary>Many of one model on the lawn, each turned differently.</summary>
        public SceneObject Sow(Model model, float size, params ReadOnlySpan<(float X, float Z)> places)
        {
            foreach (var (x, z) in places)
                set.Put(model, x, 0, z, size, x * 170 + z * 90);
            return set;
        }

        /// <summary>A figure in one moment of a motion. It faces the camera at a turn of 180.</summary>
        public SceneObject Pose(Figure figure, Vector3 at, float size, float turn, string motion = "Idle", float seconds = 0)
        {
            figure.Stand(set.Place(at.X, at.Y, at.Z, size, turn)).Get<Animator>()!.JumpTo(motion, seconds);
            return set;
        }

        public SceneObject Light(uint rgb, float x, float y, float z, float reach = 3.5f, float strength = .9f)
        {
            set.Place(x, y, z, 1, 0).Add(new Lamp { Color = Color.Hex(rgb), Reach = reach, Strength = strength });
            return set;
        }

        public SceneObject Place(float x, float y, float z, float size, float turn) => new("Part", set)
        {
            LocalPosition = new Vector3(x, y, z), LocalScale = new Vector3(size), LocalRotation = Angles.Euler(0, turn, 0),
        };
    }

    extension(Sculptor s)
    {
        /// <summary>A flat spot of colour on the ground. Later layers need a greater height.</summary>
        public Sculptor Patch(uint rgb, float x, float z, float wide, float deep, float y = .02f) => s.Painted(spot
            => spot.Ink(rgb, rgb).At(x, y, z).Size(wide, 1, deep).Lathe(40, (1, 0), (.98f, .001f), (0, .002f)));

        /// <summary>A path or a stream painted on the ground: x, z and half its width at each point.</summary>
        public Sculptor Trail(uint rgb, float y, params (float X, float Z, float Radius)[] path) => s.Painted(trail
            => trail.Ink(rgb, rgb).At(0, y, 0).Size(1, .02f, 1).Tube(10, [.. path.Select(at => (at.X, 0f, at.Z, at.Radius))]));

        public Sculptor Pole(float radius, Vector3 from, Vector3 to)
            => s.At(0, 0, 0).Tube(7, (from.X, from.Y, from.Z, radius), (to.X, to.Y, to.Z, radius));

        /// <summary>A cut stone that stands on y.</summary>
        public Sculptor Block(float x, float y, float z, Vector3 size, float turn = 0, float taper = .92f, float lean = 0) => s.Carved(block
            => block.At(x, y + size.Y / 2, z).Turn(0, turn, lean).Box(size.X, size.Y, size.Z, MathF.Min(.14f, size.Y * .2f), taper));

        public Sculptor Stone(float x, float y, float z, float radius, float flat = .7f)
            => s.Carved(stone => stone.At(x, y, z).Turn(x * 9 % 12, x * 130 + z * 70, z * 7 % 12).Size(1, flat, .88f).Ball(radius, 7, 5));

        /// <summary>A flattened ball: moss, a bush, a part of a crown.</summary>
        public Sculptor Clump(float x, float y, float z, float radius, float flat = .8f)
            => s.At(x, y, z).Size(1, flat, 1).Ball(radius, 14, 9);

        /// <summary>A cloud of five balls, about four times as wide as `size`.</summary>
        public Sculptor Cloud(float x, float y, float z, float size) => s
            .Clump(x, y + .15f * size, z, size).Clump(x - .95f * size, y - .08f * size, z - .1f * size, .72f * size)
            .Clump(x + .95f * size, y - .05f * size, z - .15f * size, .78f * size)
            .Clump(x - 1.6f * size, y - .2f * size, z, .46f * size).Clump(x + 1.65f * size, y - .2f * size, z, .48f * size);

        /// <summary>Calls `part` with x, z and degrees for `count` places on a circle. 0 degrees is at the back, 90 to the right.</summary>
        public Sculptor Around(int count, float radius, Action<float, float, float> part, float from = 0, float sweep = 360)
        {
            for (var i = 0; i < count; i++)
            {
                var angle = from + sweep * i / count;
                var (sine, cosine) = MathF.SinCos(Angles.Radians(angle));
                part(sine * radius, cosine * radius, angle);
            }
            return s;
        }
    }
}
