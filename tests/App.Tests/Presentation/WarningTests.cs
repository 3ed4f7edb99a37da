using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// A ground warning covers exactly the area that its attack hits.
/// The seed is fixed: with some, the champion carries fire, whose burns would count as blows.
public sealed class WarningTests() : Arena(seed: "2")
{
    /// Spots a tenth of a unit off the edge, inside and outside: before the enemy, and at its side.
    [Theory]
    [InlineData(NpcId.Skeleton, true)]
    [InlineData(NpcId.Giant, false)]
    [InlineData(NpcId.Assassin, false)]
    public void A_mark_is_full_when_the_blow_lands_and_hurts_who_stands_on_it(NpcId kind, bool isChampion)
    {
        var home = HeroPlace + FixedVec3.Forward * 3;
        var fullness = new List<float>();
        HeroPlace = home;
        Meet(kind, isChampion, away: -1);
        Until(() => Show.Scenes.Find<ConeMarker>() is not null);
        var mark = Show.Scenes.Find<ConeMarker>()!;
        SimRunner.Events.Subscribe<EventObjectDealDamage>(this, hit => fullness.Add(mark.Fill));
        foreach (var (isBeside, beyond) in new[] { (false, -0.1f), (false, 0.1f), (true, -0.1f), (true, 0.1f) })
        {
            Until(() => mark.Object.Active);
            HeroPlace = Fixed3(Edge(mark.Object.Get<GroundMark>()!, isBeside, beyond));
            Until(() => !mark.Object.Active);
            Assert.Equal((isBeside, beyond, beyond < 0 ? 1 : 0), (isBeside, beyond, fullness.Count));
            Assert.All(fullness, share => Assert.InRange(share, 0.98f, 1));
            fullness.Clear();
            HeroPlace = home;
        }
        SimRunner.Events.Unsubscribe(this);
    }

    private static Vector3 Edge(GroundMark mark, bool isBeside, float beyond)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(mark.Angle) / 2);
        var place = isBeside
            ? new Vector3(sine, 0, cosine) * mark.Radius / 2 + new Vector3(cosine, 0, -sine) * beyond
            : new Vector3(0, 0, mark.Radius + beyond);
        return Vector3.Transform(place, mark.Object.World);
    }

    private static FixedVec3 Fixed3(Vector3 place) => new(Fixed.FromStage(place.X), 0, Fixed.FromStage(place.Z));
}
