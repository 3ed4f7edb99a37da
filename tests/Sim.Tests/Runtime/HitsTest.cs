/*
 * Checks which bodies an attack finds: along rays, inside a cone, sorted by distance, and by
 * friend or foe. Places come from maps drawn as text, where a cell is 2 units wide and the first
 * line lies farthest along z. The nested Swing system files its rays before the physics step and
 * collects the hits afterwards, so its test has to set Hero and Rays and then wait a tick.
 */
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests;

public class HitsTest
{
    [Fact]
    public void A_swing_reaches_past_crates_and_not_through_walls()
    {
        var swing = new Swing();
        // The ray to f meets the crate at 4 units, e at 6 and the wall at 8, so it never gets to f
        // at 12. The ray to d is free.
        using var arena = new Arena("....d....\n.........\nh.ce#.f..", swing);
        var names = "cedf".ToDictionary(letter => arena.Enter(letter, letter == 'c' ? "Destructible" : "NPC"), letter => letter);
        swing.Hero = arena.Enter('h', "Hero");
        // Rays are set last, because Swing does nothing while there are none and reads the hero's
        // place as soon as there are some.
        swing.Rays = [arena['f'] - arena['h'], arena['d'] - arena['h']];
        arena.Wait(1);
        Assert.Equal("ced", string.Concat(swing.Reached.Select(entity => names[entity])));
    }

    [Theory]
    [InlineData('a', true)]
    [InlineData('b', false)]
    public void A_cone_is_as_wide_as_its_angle(char place, bool isInside)
    {
        using var arena = new Arena("..b..\n.....\n....a\nh....");
        var enemy = arena.Enter(place);
        // A cone of 90 degrees reaches 45 to each side. Seen from h, a lies 4 cells ahead and 1
        // aside, about 14 degrees; b lies 2 ahead and 3 aside, about 56.
        Assert.Equal(isInside, PhysicUtils.VerifyHitInConeSimple(arena.Frame, enemy, arena['h'].XZ, new(1, 0), 90));
    }

    [Fact]
    public void The_nearest_comes_first_and_the_map_last()
    {
        using var arena = new Arena("#.a.h..b.");
        var (near, far) = (arena.Enter('a'), arena.Enter('b'));
        arena.Do(frame => frame.Set(near, new NonTargetableObject()));
        arena.Do(frame =>
        {
            // The middle of a body is a unit above its feet.
            var from = arena['h'] + FixedVec3.Up;
            var hits = frame.Physics.Overlap(SimShape.Sphere(20), from, FixedQuat.Identity, LayerUtils.GetNpcLancerMask(frame));
            using var sorted = PhysicUtils.SortHitsOverDistance(frame, from, hits, false);
            Assert.Equal((near, far, true), (sorted[0].Entity, sorted[1].Entity, sorted[2].IsStatic));
            // The limit of 4 includes its end: a is exactly 4 units away and stays, b is 6 away
            // and drops out.
            using var inRange = PhysicUtils.GetHitCentersSortedOverDistance(frame, hits.AsSpan(), from, true, 4);
            Assert.Equal([new(near, arena['a'] + FixedVec3.Up)], inRange.Items.ToArray());
            using var targets = PhysicUtils.GetOnlyTargetableObjects(frame, hits);
            // Only the body marked as not targetable is missing; hits on the map remain in the
            // list.
            Assert.Equal(hits.Count - 1, targets.Count);
        });
    }

    [Theory]
    [InlineData("Hero", "Hero", false)]
    [InlineData("Npc", "Npc", false)]
    [InlineData("Npc", "Hero", true)]
    [InlineData("Hero", "Npc", true)]
    [InlineData("", "Hero", true)]
    public void Nobody_hurts_his_own(string invoker, string target, bool isFair)
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        Assert.Equal(isFair, SkillUtils.IsNotFriendlyFire(frame, Somebody(frame, invoker), Somebody(frame, target)));
    }

    private static EntityHandle Somebody(Frame frame, string kind)
    {
        var entity = frame.Create();
        if (kind == "Hero")
            frame.Set(entity, new Hero());
        if (kind == "Npc")
            frame.Set(entity, new Npc());
        return entity;
    }

    private sealed class Swing : TickSystem, IPrePhysicsUpdate
    {
        private static readonly FixedVec3 Shoulder = new(0, 1, 0);
        /// <summary>
        /// Carries the queries from PrePhysicsUpdate to Update, one per ray and in the same order.
        /// </summary>
        private ConeQueries queries;

        public EntityHandle Hero { get; set; }
        public FixedVec3[] Rays { get; set; } = [];
        public EntityHandle[] Reached { get; private set; } = [];

        public void PrePhysicsUpdate(Frame frame)
        {
            for (var i = 0; i < Rays.Length; i++)
            {
                var from = frame.Get<SimTransform>(Hero).Position + Shoulder;
                queries[i].SetIndex(frame, frame.Physics.FileLine(from, from + Rays[i], LayerUtils.GetMeleeHeroTargetsMask(frame)));
            }
        }

        public override void Update(Frame frame)
        {
            if (Rays.Length == 0)
                return;
            var from = frame.Get<SimTransform>(Hero).Position + Shoulder;
            using var reached = PhysicUtils.VerifyHitInCone(frame, Hero, queries, from, Rays.Length);
            // The list is disposed at the end of the method, so the entities are copied into an
            // array that the test can read later.
            Reached = [.. reached.Items];
        }
    }
}
