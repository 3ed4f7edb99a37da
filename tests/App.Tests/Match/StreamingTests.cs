using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Match;

/// <summary>The robot walks a drawn map; the player must not notice that modules come and go and that the world shifts.</summary>
public sealed class StreamingTests
{
    private const double Picture = 1 / 60.0;

    /// <summary>In units. Arrows, the fastest things, cover less in one picture; a shift is tens of units.</summary>
    private const float LongestStep = 2;

    [Fact]
    public void Nothing_jumps_or_stays_behind_when_the_world_shifts()
    {
        using var visit = Visit.ThatPlays("--robot", "--match", "waves", "--level", "14", "--seed", "2");
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        for (var shifts = 0; shifts < 3;)
        {
            Assert.False(KelSimulation.IsGameOver || KelSimulation.SimulationTime > 400);
            if (KelSimulation.Frame!.Global.reloadMapDelayTimer.IsStarted())
                shifts += WatchOnePicture() ? 1 : 0;
            else
                Show.Current.Frame(0.1);
        }
        visit.Wait(1);

        var frame = KelSimulation.Frame!;
        var meant = new List<Vector3>();
        foreach (var module in frame.JexResolveList(frame.Global.DynamicMapData.modules))
            meant.Add(module.offset.ToFixedVec3.ToStage());
        Assert.Equal(meant, Show.Scenes.FindAll<MapModule>().Select(module => module.Object.Position).OrderBy(place => place.Z));
        foreach (var (gate, _, transform) in frame.Each<Sim.Gate, SimTransform>())
            Assert.Equal(transform.Value.Position.ToStage(), KelEntityViewUpdater.ViewOf(gate)!.Object.Position);
        Assert.Empty(visit.Errors);
    }

    /// <summary>Compares what the camera sees nearby before and after a picture. True if the world has shifted.</summary>
    private static bool WatchOnePicture()
    {
        var origin = Show.Scenes.Origin;
        var before = Seen(leastLife: 0.1f).Where(thing => thing.Place.Length() < 15).ToList();

        // Watched from the next picture on: in its first one a number moves aside for others.
        HitpointsView.Create(CameraRig.Instance.Object.Position).SetText("1", Color.White);
        Show.Current.Frame(Picture);
        if (Show.Scenes.Origin == origin)
            return false;
        var after = Seen(leastLife: 0).ToLookup(thing => thing.Drawn, thing => thing.Place);
        Assert.Contains(before, thing => thing.Drawn is TextInWorld);
        Assert.Empty(
            from thing in before
            where after.Contains(thing.Drawn) && after[thing.Drawn].All(place => Across(place - thing.Place) > LongestStep)
            select $"{thing.Drawn.GetType().Name} {thing.Drawn.Object.Name} of {thing.Drawn.Object.Parent?.Name}");
        return true;

        static float Across(Vector3 way) => (way with { Y = 0 }).Length();
    }

    /// <summary>
    /// All that is drawn, and its place seen from the camera. Of a swarm only the particles that live for `leastLife` seconds more: the
    /// others are gone in the next picture.
    /// </summary>
    private static IEnumerable<(Drawn Drawn, Vector3 Place)> Seen(float leastLife)
    {
        var camera = CameraRig.Instance.Object.Position;
        return Show.Scenes.FindAll<Drawn>().Where(drawn => drawn.Enabled)
            .SelectMany(drawn => PlacesOf(drawn, leastLife), (drawn, place) => (drawn, place - camera));
    }

    private static IEnumerable<Vector3> PlacesOf(Drawn drawn, float leastLife) => drawn switch
    {
        ParticleSystem { Look.Follows: false } swarm => swarm.Live.ToArray().Where(particle => particle.Remaining > leastLife)
            .Select(particle => particle.Position),
        LineRenderer line => line.Points,
        _ => [drawn.Object.Position],
    };
}
