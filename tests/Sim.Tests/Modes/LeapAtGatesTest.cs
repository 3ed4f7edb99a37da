namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Warriors stand on both sides of each gate and altar of a module, all along its row, and leap at it. Gates are shut.</summary>
public class LeapAtGatesTest
{
    private static readonly int[] Angles = [-60, -30, 0, 30, 60];
    private static readonly SimShape WarriorBody = SimShape.Cylinder(Fixed.Ratio(45, 100), Fixed.Ratio(18, 10));

    public static TheoryData<string> Modules =>
    [
        .. GameFolder.Assets.All.OfType<MapModuleConfig>().Select(module => module.Plan!)
            .Where(plan => plan.Things.Any(IsGateOrAltar)).Select(plan => plan.Name),
    ];

    [Theory, MemberData(nameof(Modules))]
    public void No_leap_gets_round_a_shut_gate_or_an_altar(string module)
    {
        using var match = new HeadlessMatch(module);
        var offset = match.Frame.Global.DynamicMapData.GetModuleByGlobalIndex(match.Frame, 0).offset;
        match.Do(frame =>
        {
            foreach (var gate in frame.Each<Gate>())
                gate.Value.Lock(frame);
        });
        foreach (var thing in GameFolder.Assets.Find<MapModuleConfig>($"modules/{module}")!.Plan!.Things.Where(IsGateOrAltar))
        {
            var middle = thing.Place + offset;
            var leaps = match.Do(frame => Leapers(frame, middle));
            Assert.NotEmpty(leaps);

            // The second leap starts wherever the first one came down, which is often hard against the obstacle.
            for (var round = 0; round < 2; round++)
            {
                var from = leaps.ConvertAll(leap => leap.Place(match.Frame));
                match.Do(frame => leaps.ForEach(leap => leap.Release(frame)));
                match.Wait(22);
                foreach (var (leap, start) in leaps.Zip(from))
                    Check(thing, start - middle, leap.Place(match.Frame) - middle);
            }
            match.Do(frame => leaps.ForEach(leap => leap.Remove(frame)));
        }
    }

    private static void Check(MapThing thing, FixedVec3 from, FixedVec3 to)
    {
        var story = $"{thing.Template} at {thing.Place}: from {from} to {to}";
        Assert.True(to.Y < Fixed.Ratio(1, 10), $"stands on an obstacle; {story}");
        if (from.Z * to.Z >= 0)
            return;
        var crossing = from.X + (to.X - from.X) * from.Z / (from.Z - to.Z);
        Assert.True(thing.Template == "things/altar" && Fixed.Abs(crossing) <= 2, $"gets round; {story}");
    }

    private static bool IsGateOrAltar(MapThing thing) => thing.Template is "things/gate" or "things/altar";

    /// <summary>The walkable ground does not know of crates and barrels.</summary>
    private static bool IsFree(Frame frame, FixedVec3 place) =>
        frame.GetNavMesh()!.Contains(place, NavMeshHelper.AllMask)
        && frame.Physics.Overlap(WarriorBody, place, FixedQuat.Identity, LayerUtils.GetNotTeleportableMask(frame)).Count == 0;

    /// <summary>Each place gets one leaper for every angle, half of them with a short aim.</summary>
    private static List<Leaper> Leapers(Frame frame, FixedVec3 middle) =>
    [
        .. from x in Enumerable.Range(-4, 9)
           from z in (int[])[-3, -2, 2, 3]
           let place = middle + new FixedVec3(x * Fixed.Ratio(3, 2), 0, z)
           where IsFree(frame, place)
           from angle in Angles
           let share = (x + z + angle / 30) % 2 == 0 ? 1 : Fixed.Ratio(6, 10)
           select Leaper.Create(frame, place, InputData.AngleWithSignToDirection(z < 0 ? angle : angle + 180).OnGround * share),
    ];

    /// <summary>The body and the spell of a Warrior. It is no Hero, so that gates and altars do not react to the crowd.</summary>
    private sealed record Leaper(EntityHandle Body, EntityHandle Scroll, FixedVec3 Aim)
    {
        public static Leaper Create(Frame frame, FixedVec3 place, FixedVec3 aim)
        {
            var body = frame.Create();
            frame.Set(body, new SimTransform { Position = place, Rotation = FixedQuat.Identity });
            frame.Set(body, new SimCollider { Shape = WarriorBody });
            frame.Set(body, new MovingObject());
            return new(body, HeroFactory.CreateSpellScroll(frame, body, frame.Find<SpellConfig>(AssetId.Of("spells/jump"))!, 1), aim);
        }

        public FixedVec3 Place(Frame frame) => frame.Get<SimTransform>(Body).Position;

        /// <summary>Files the request of an aimed release; the scroll does the rest.</summary>
        public void Release(Frame frame)
        {
            var range = frame.Get<SpellScroll>(Scroll).spellRange;
            frame.Set(Scroll, new TS_SafePositionValidation(
                frame, Place(frame) + FixedVec3.Up / 4, Place(frame) + Aim * range, range, 1, LayerUtils.GetNotTeleportableMask(frame)));
        }

        public void Remove(Frame frame)
        {
            frame.Destroy(Body);
            frame.Destroy(Scroll);
        }
    }
}
