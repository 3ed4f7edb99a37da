using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>
/// A ground warning covers exactly the area that its attack hits.
/// The seed is fixed: with some, the champion carries fire, whose burns would count as blows.
/// </summary>
public sealed class WarningTests() : Arena(seed: "2")
{
    /// <summary>Spots a tenth of a unit off the edge, inside and outside: before the enemy, and at its side.</summary>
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

    /// <summary>Enemies vanish, come out of the ground, aim and warn; whatever shows it has to wait for them.</summary>
    [Theory]
    [InlineData(NpcId.Assassin)]
    [InlineData(NpcId.Treant)]
    [InlineData(NpcId.Sniper)]
    [InlineData(NpcId.Giant)]
    public void In_a_pause_no_enemy_mark_or_warning_comes_or_goes(NpcId kind)
    {
        Meet(kind, isChampion: false, away: 4);
        for (var pause = 0; pause < 20; pause++)
        {
            Wait(0.35);
            KelSimulation.PauseGame();
            Wait(0.1);
            var shown = Shown();
            Wait(3);
            Assert.Equal(shown, Shown());
            KelSimulation.UnpauseGame();
        }
    }

    [Fact]
    public void Whoever_leaves_in_a_pause_takes_no_effect_along()
    {
        Meet(NpcId.Giant, isChampion: false, away: 2);
        Until(() => Show.Scenes.Find<AttackWarningVFX>() is not null);
        InTick(() => Frame.Events.PreSpawn(HeroPlace, 1, NpcId.Giant, false));
        KelSimulation.PauseGame();
        Wait(1);
        Visit.Get<ExitGameSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
        Until(() => !KelSimulation.GameExist);
        Wait(3);
        Assert.Empty(Show.Scenes.FindAll<VFX>(inactive: true));
    }

    private static void Wait(double seconds)
    {
        var end = Show.Clock.Unscaled + seconds;
        Until(() => Show.Clock.Unscaled >= end);
    }

    private static List<string> Shown()
    {
        var parts = Show.Scenes.FindAll<SkinnedRenderer>().Cast<Behaviour>().Concat(Show.Scenes.FindAll<GroundMark>())
            .Concat(Show.Scenes.FindAll<AttackWarningVFX>()).Concat(Show.Scenes.FindAll<HealthBarView>());
        return [.. parts.Where(part => part is { Enabled: true, Object.ActiveInHierarchy: true })
            .Select(part => $"{part.GetType().Name} {part.Object.Name} {part.Object.Number}")];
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
