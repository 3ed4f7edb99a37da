/*
 * Throws random overlaps, sweeps and lines at a random arena and compares the hits with TrueShape,
 * which works in floating point. The test builds map pieces and entities as Things, files all
 * Questions in one tick, then asks them again directly and expects the same hits. Compare walks
 * the Things in the order physics lists them and decides for each whether a hit was required,
 * allowed or wrong; Question.Check then examines the point, normal, depth and share. Everything
 * random comes from the seed, so a failing seed can be repeated.
 */
using System.Numerics;

namespace Cairnfall.Engine.Tests;

/// <summary>Physics compared with a brute-force reference that tests every collider in floating point.</summary>
public class QueriesTest
{
    /// <summary>
    /// Width of the band in which either answer passes, as fixed and floating point round
    /// differently. Smaller shrinks by the same hundredth, so the two must change together.
    /// </summary>
    private const float Slack = 0.01f;

    private sealed record Thing(EntityHandle Entity, SimShape Shape, FixedVec3 Position, double Yaw, int Layer, QueryFlags Kind)
    {
        public TrueShape True => new(Shape, Position, Yaw);
        public TrueShape Shrunk => new(Smaller(Shape), Position, Yaw);
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Queries_find_what_asking_everybody_finds(int seed)
    {
        var random = new Random(seed);
        // Map hits carry no entity, so Compare can tell pieces apart by layer only. Hence exactly
        // one piece for each layer.
        var pieces = Enumerable.Range(0, PhysicsLayers.Capacity).Select(layer => AnyThing(random, QueryFlags.Statics, layer)).ToList();
        using var arena = new Arena([.. pieces.Select(piece =>
            new StaticCollider(piece.Shape, piece.Position, piece.Layer) { Rotation = Turn(piece.Yaw) })]);
        var things = Enumerable.Range(0, 80)
            .Select(i => Enter(arena, AnyThing(random, Any(random, QueryFlags.Solids, QueryFlags.Triggers), i % PhysicsLayers.Capacity)))
            .ToList();
        // The pieces go last because physics lists the map after the entities, and Compare relies
        // on that order.
        things.AddRange(pieces);

        var questions = Enumerable.Range(0, 150).Select(_ => new Question(random)).ToList();
        var indexes = new List<int>();
        arena.Tick(() => indexes.AddRange(questions.Select(question => question.File(arena.Physics))));

        foreach (var (question, index) in questions.Zip(indexes))
        {
            var hits = arena.Physics.Hits(index).AsSpan().ToArray();
            Assert.Equal(hits, question.Ask(arena.Physics, QueryFlags.Details).AsSpan().ToArray());
            Compare(question, things, hits);

            var nearest = question.Ask(arena.Physics, QueryFlags.Details | QueryFlags.FirstOnly).AsSpan().ToArray();
            // OrderBy is stable, so among equal shares the first in the list is expected, as
            // FirstOnly promises. Without hits both sides are empty.
            Assert.Equal(hits.OrderBy(hit => hit.Share).Take(1), nearest);
        }
    }

    private static void Compare(Question question, List<Thing> things, PhysicsHit[] hits)
    {
        var next = 0;
        foreach (var thing in things)
        {
            var isWanted = (question.Flags & thing.Kind) != 0 && (question.Mask >> thing.Layer & 1) != 0;
            // A hit is required only if even the shrunk shape is met and the cast does not start
            // in the shape; it is allowed if the shape is met within Slack. In between, both
            // answers pass.
            var must = isWanted && question.Meets(thing.Shrunk, 0) && !question.StartsIn(thing.True);
            var may = isWanted && question.Meets(thing.True, Slack);
            // Next moves on only when a hit fits the current thing. A hit that is foreign, doubled
            // or out of order blocks it, and the count at the end fails.
            var isHit = next < hits.Length && hits[next].Entity == thing.Entity && hits[next].Layer == thing.Layer;
            Assert.True(isHit ? may : !must, $"{question} {(isHit ? "meets" : "misses")} {thing.True}");
            if (isHit)
                question.Check(thing.True, hits[next++]);
        }
        Assert.True(next == hits.Length, $"{question} met {hits.Length - next} too many");
    }

    /// <summary>An overlap, a sweep or a line somewhere in the arena.</summary>
    private sealed class Question(Random random)
    {
        /// <summary>
        /// 0 is an overlap, 1 a sweep, 2 a line. The fields are drawn in the order they are
        /// written, so reordering them changes what each seed tests.
        /// </summary>
        private readonly int kind = random.Next(3);
        private readonly SimShape shape = AnyShape(random);
        /// <summary>
        /// X and z are always 8 or -8, so a move is never shorter than 11.3 and TrueShape.Meets can
        /// divide by its length.
        /// </summary>
        private readonly FixedVec3 position = AnyPlace(random),
            move = new(Any(random, -8, 8), Any(random, 0, 0, -2, 2), Any(random, -8, 8));
        private readonly double yaw = random.NextDouble() * 7;
        private readonly Fixed ball = Fixed.Ratio(random.Next(5, 100), 100);

        public int Mask { get; } = random.Next(3) == 0 ? -1 : random.Next();
        public QueryFlags Flags { get; } = (QueryFlags)random.Next(1, 8);

        private Vector3 Start => TrueShape.Real(position);
        private Vector3 Move => TrueShape.Real(move);
        private float Ball => kind == 1 ? TrueShape.Real(ball) : 0;

        public int File(FramePhysics physics) => kind switch
        {
            0 => physics.FileOverlap(shape, position, Turn(yaw), Mask, Flags | QueryFlags.Details),
            1 => physics.FileSweep(ball, position, move, Mask, Flags | QueryFlags.Details),
            _ => physics.FileLine(position, position + move, Mask, Flags | QueryFlags.Details),
        };

        public PhysicsHitCollection Ask(FramePhysics physics, QueryFlags more) => kind switch
        {
            0 => physics.Overlap(shape, position, Turn(yaw), Mask, Flags | more),
            1 => physics.Sweep(ball, position, move, Mask, Flags | more),
            _ => physics.Line(position, position + move, Mask, Flags | more),
        };

        /// <summary>
        /// For an overlap with no slack, the question's own shape is shrunk as well as the thing.
        /// The 0.0005 is there because Gap comes close to 0 without having to reach it.
        /// </summary>
        public bool Meets(TrueShape thing, float slack) => kind == 0
            ? TrueShape.Gap(new TrueShape(slack > 0 ? shape : Smaller(shape), position, yaw), thing) <= slack + 0.0005f
            : thing.Meets(Start, Move, Ball + slack) <= 1;

        /// <summary>Casts that start inside a shape have rules of their own, which WaysTest covers.</summary>
        public bool StartsIn(TrueShape thing) => kind != 0 && thing.Distance(Start) < Ball + Slack;

        public void Check(TrueShape thing, PhysicsHit hit)
        {
            Assert.InRange(thing.Distance(TrueShape.Real(hit.Point)), 0, Slack / 4);
            Assert.InRange(TrueShape.Real(hit.Normal).Length(), 0.999f, 1.001f);
            if (kind == 0)
            {
                // Free after the depth, and not much before.
                var depth = TrueShape.Real(hit.Depth);
                // Moved along the normal by the depth plus 0.01, the shape must be clear of the
                // thing; moved by 0.04 less than the depth, it must still be within 0.01 of it.
                // Depths under 0.04 skip the second check, which would move the shape backwards.
                Assert.True(GapAfter(depth + Slack) > Slack / 4, $"{this} is not free of {thing}: {hit}");
                Assert.True(depth < 4 * Slack || GapAfter(depth - 4 * Slack) < Slack,
                    $"{this} was free of {thing} before {TrueShape.Real(hit.Depth)} {TrueShape.Real(hit.Normal)}");
            }
            else if (thing.Meets(Start, Move, Ball) is > 0 and <= 1 and var share)
            {
                // Multiplying by the length turns shares into distance: on a move of 11.3, a tenth
                // of a unit is a share of about 0.009.
                Assert.InRange((TrueShape.Real(hit.Share) - share) * Move.Length(), -0.1f, 0.1f);
                Assert.True(Vector3.Dot(TrueShape.Real(hit.Normal), Move) <= 0, $"{this} met {thing} from behind: {hit}");
            }

            float GapAfter(float way) =>
                TrueShape.Gap(new TrueShape(shape, position + hit.Normal * Fixed.FromRaw((long)(way * 65536)), yaw), thing);
        }

        public override string ToString()
            => $"{(kind == 0 ? $"{new TrueShape(shape, position, yaw)}" : $"ball {Ball} along {Move}")} at {Start}";
    }

    private static Thing Enter(Arena arena, Thing thing)
    {
        var entity = arena.Put(thing.Shape, thing.Position, thing.Layer, thing.Kind == QueryFlags.Triggers);
        arena.Frame.Get<SimTransform>(entity).Rotation = Turn(thing.Yaw);
        return thing with { Entity = entity };
    }

    private static Thing AnyThing(Random random, QueryFlags kind, int layer) =>
        new(default, AnyShape(random), AnyPlace(random), Any(random, 0, Math.PI / 2, random.NextDouble() * 7), layer, kind);

    private static FixedVec3 AnyPlace(Random random) =>
        new(Fixed.Ratio(random.Next(-800, 800), 100), Fixed.Ratio(random.Next(0, 200), 100), Fixed.Ratio(random.Next(-800, 800), 100));

    private static SimShape AnyShape(Random random)
    {
        var offset = new FixedVec3(0, Any(random, 0, 1), Any(random, 0, 0, 1));
        return random.Next(3) switch
        {
            0 => SimShape.Sphere(Size(), offset),
            1 => SimShape.Cylinder(Size(), Size(), offset),
            _ => SimShape.Box(new FixedVec3(Size(), Size(), Size()), offset),
        };

        // From 0.2 to 1.99, so a size stays positive after Smaller has taken its hundredth.
        Fixed Size() => Fixed.Ratio(random.Next(20, 200), 100);
    }

    private static SimShape Smaller(SimShape shape)
    {
        var slack = Fixed.Ratio(1, 100);
        shape.Radius -= slack;
        shape.Extents -= new FixedVec3(slack, slack, slack);
        // A cylinder's offset marks its foot, not its middle. Height 1 at offset 0 becomes 0.98
        // from 0.01 up, which takes a hundredth off both ends.
        if (shape.Kind == ShapeKind.Cylinder)
            (shape.Height, shape.Offset.Y) = (shape.Height - 2 * slack, shape.Offset.Y + slack);
        return shape;
    }

    /// <summary>
    /// A turn about the y axis as a quaternion, built from half the angle; 65536 is 1 in Fixed's
    /// raw form.
    /// </summary>
    private static FixedQuat Turn(double yaw) =>
        new(0, Fixed.FromRaw((long)(Math.Sin(yaw / 2) * 65536)), 0, Fixed.FromRaw((long)(Math.Cos(yaw / 2) * 65536)));

    /// <summary>
    /// Naming a choice twice doubles its chance: of 0, 0, 1 a zero comes two times in three.
    /// </summary>
    private static T Any<T>(Random random, params T[] choices) => choices[random.Next(choices.Length)];
}
