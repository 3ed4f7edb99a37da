using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>Circles, lanes and the troll's cone against the hits that follow. WarningTests has the cones of ordinary enemies.</summary>
public sealed class MarkTruthTests() : Arena(seed: "1")
{
    /// <summary>Units between the hero's feet and the edge of the mark.</summary>
    private const float Margin = 0.15f;

    /// <summary>Longer than any run lasts after its lane is full, in seconds.</summary>
    private const double RunTime = 1.2;

    /// <summary>A pile that lands nearer to the troll's middle than this, in units, breaks on him before it can hurt.</summary>
    private const float Trampled = 2.5f;

    /// <summary>The seed decides where pots and piles land and which element a champion carries; every row has another.</summary>
    public static IEnumerable<TheoryDataRow<string, bool, int>> Attacks => attacks.Keys
        .SelectMany(attack => new[] { (attack, isInside: true), (attack, isInside: false) })
        .Select((row, seed) => new TheoryDataRow<string, bool, int>(row.attack, row.isInside, seed));

    private static readonly Dictionary<string, (NpcId Kind, bool IsChampion, Func<GroundWarning, bool> IsItsMark)> attacks = new()
    {
        ["lunge"] = (NpcId.SpearMan, false, mark => mark is NpcDirectionMarker),
        ["champion's lunge"] = (NpcId.SpearMan, true, mark => mark is NpcDirectionMarker),
        ["ram"] = (NpcId.Lancer, false, mark => mark is NpcDirectionMarker),
        ["blast"] = (NpcId.Kamikaze, false, mark => mark is CircleMarker),
        ["champion's blast"] = (NpcId.Kamikaze, true, mark => mark is CircleMarker),
        ["pots"] = (NpcId.BallisticMan, false, mark => mark is CircleMarker),
        ["roots"] = (NpcId.Treant, false, Of<TreantRootsView>),
        ["club"] = (NpcId.TrollBoss, false, mark => mark is ConeMarker),
        ["club's turn"] = (NpcId.TrollBoss, false, mark => mark is CircleMarker && Of<TrollBossMarkerDataProvider>(mark)),
        ["charge"] = (NpcId.TrollBoss, false, mark => mark is NpcDirectionMarker),
        ["piles"] = (NpcId.TrollBoss, false, Of<TrollPileView>),
        ["landing"] = (NpcId.FrogBossContainer, false, Of<FrogBossJumpView>),
    };

    [Theory, MemberData(nameof(Attacks))]
    public void A_mark_hurts_inside_and_not_outside_and_is_full_by_then(string attack, bool isInside, int seed)
    {
        Frame.RuntimeConfig.Seed = seed;
        var (kind, isChampion, isItsMark) = attacks[attack];
        Frame.RuntimeConfig.bossUnfoldDatas = [new(NpcId.TrollBoss, 2), new(NpcId.FrogBossContainer, 0)];
        var home = HeroPlace += FixedVec3.Forward * 3;
        var enemy = Meet(kind, isChampion, away: 5, isAwake: false);
        // A boss keeps to the ground of its hall, which this meadow lacks.
        Frame.Get<Npc>(enemy).navMeshMask = -1;
        Wake(enemy);

        // The troll throws and charges only at a distance.
        var isFar = kind == NpcId.TrollBoss && !attack.StartsWith("club");
        (EntityHandle, FixedVec3)[] apart = isFar ? [(enemy, Frame.Get<SimTransform>(enemy).Position)] : [];
        UntilHeld(() => Warnings().Any(isItsMark), [(Hero, home), .. apart]);

        // Of several pots or piles, the outermost has an edge that no other covers.
        var troll = Frame.Get<SimTransform>(enemy).Position.ToStage();
        var marks = Warnings().Where(isItsMark)
            .OrderBy(mark => attack == "piles" && Vector3.Distance(mark.Object.Position, troll) < Trampled)
            .ThenByDescending(mark => Vector3.Distance(mark.Object.Position, home.ToStage())).ToList();
        var (warning, beyond) = (marks[0], isInside ? -Margin : Margin);
        var place = Edge(warning, marks, beyond);
        var hits = new List<(double Time, float Fill)>();
        SimRunner.Events.Subscribe<EventObjectDealDamage>(this, hit =>
        {
            if (hit.objectRef == Hero && hit.details.damageType.HasFlag(DamageType.Character))
                hits.Add((Show.Clock.Now, warning.Fill));
        });
        UntilHeld(() => warning.Fill >= 1 || warning is not { IsDestroyed: false, Object.Active: true }, (Hero, place));
        var (fullAt, isRun) = (Show.Clock.Now, warning is NpcDirectionMarker);
        UntilHeld(() => Show.Clock.Now > fullAt + (isRun ? RunTime : 0.3), (Hero, place));
        SimRunner.Events.Unsubscribe(this);

        Assert.Equal(isInside, hits.Count > 0);
        Assert.All(hits, hit => Assert.InRange(hit.Fill, 0.95f, 1));
        Assert.All(hits.Take(1), hit => Assert.InRange(hit.Time - fullAt, -0.05, isRun ? RunTime : 0.07));
    }

    private static bool Of<TView>(GroundWarning mark) where TView : Behaviour => mark.Object.GetAbove<TView>() is not null;

    private static IEnumerable<GroundWarning> Warnings()
        => Show.Scenes.Active.Roots.SelectMany(root => root.GetBelow<GroundWarning>()).Where(mark => mark.Object.ActiveInHierarchy);

    /// <summary>Before every tick, heals the hero and puts the bodies back in their places.</summary>
    private static void UntilHeld(Func<bool> condition, params (EntityHandle Body, FixedVec3 Place)[] held)
    {
        SimRunner.Callbacks.Subscribe<PollInput>(held, _ =>
        {
            foreach (var (body, place) in held)
                Frame.Get<SimTransform>(body).Position = place;
            Frame.Get<LivingObject>(Hero).SetCurrentHealth(Frame, Frame.Get<LivingObject>(Hero).MaxHealth);
        });
        Until(condition);
        SimRunner.Callbacks.Unsubscribe(held);
    }

    /// <summary>A place at the mark's edge that is free of obstacles and of the other marks of the same attack.</summary>
    private static FixedVec3 Edge(GroundWarning warning, List<GroundWarning> all, float beyond)
    {
        var mark = warning.Object.Get<GroundMark>()!;
        var aside = mark.Width / 2 + beyond;
        Vector3[] places = mark.Shape switch
        {
            MarkShape.Lane => [new(aside, 0, 3.5f), new(-aside, 0, 3.5f)],
            MarkShape.Cone => [new(0, 0, mark.Radius + beyond), Around(30, mark.Radius + beyond), Around(-30, mark.Radius + beyond)],
            _ => [.. Enumerable.Range(0, 24).Select(step => Around(step * 15, mark.Radius + beyond))],
        };
        return places.Select(place => Vector3.Transform(place, mark.Object.World) with { Y = 0 })
            .Where(place => all.Skip(1).All(other => Vector3.Distance(other.Object.Position, place) > mark.Radius + Margin))
            .Select(place => new FixedVec3(Fixed.FromStage(place.X), 0, Fixed.FromStage(place.Z)))
            .First(IsFree);

        static Vector3 Around(float degrees, float radius) => Vector3.Transform(Vector3.UnitZ * radius, Angles.Euler(0, degrees, 0));
    }

    private static bool IsFree(FixedVec3 place) => Frame.Physics.Overlap(
        SimShape.Sphere(Fixed.Ratio(3, 5)), place + FixedVec3.Up, FixedQuat.Identity, LayerUtils.GetNotTeleportableMask(Frame)).Count == 0;
}
